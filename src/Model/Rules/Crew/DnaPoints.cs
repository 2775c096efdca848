using Orvane.Model.Designs.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>What retired crew leaves behind, and what can be made of it.</summary>
public static class DnaPoints
{
    /// <summary>The value of a crew member. Level, training and gear don't count.</summary>
    public static int Of(Rarity crew) => At(RarityTables.CrewSacrificePoints, crew);

    /// <summary>Not everything can be made of it.</summary>
    public static bool CanMake(ItemDesign item) => item.HasFlag(ItemDesignFlagType.RecyclingBuild);

    /// <summary>The price of an item, and what a room must hold for that rarity to be open.</summary>
    public static int For(Rarity item) => At(RarityTables.ItemRequiredPoints, item);

    /// <summary>The highest rarity that so many points open.</summary>
    public static Rarity Open(int points)
    {
        Rarity open = Rarity.None;
        for (Rarity rarity = Rarity.Common; rarity <= Rarity.Legendary && points >= For(rarity); rarity++) open = rarity;
        return open;
    }

    private static int At(int[] points, Rarity rarity) => points[Math.Clamp((int)rarity + 1, 0, points.Length - 1)];
}
