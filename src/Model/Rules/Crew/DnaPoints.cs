using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>What retired crew leaves behind, and what can be made of it.</summary>
public static class DnaPoints
{
    // By rarity, from Common on.
    private static readonly int[] sacrifice = [5, 20, 60, 200, 800, 2500, 6000];
    private static readonly int[] required = [10, 40, 120, 400, 1600, 5000, 12000];

    /// <summary>Their level, training and gear don't count.</summary>
    public static int Of(Rarity crew) => At(sacrifice, crew);

    /// <summary>An item's price, and what a room must hold for that rarity to be open.</summary>
    public static int For(Rarity item) => At(required, item);

    /// <summary>The highest rarity that so many points open.</summary>
    public static Rarity Open(int points)
    {
        Rarity open = Rarity.None;
        for (Rarity rarity = Rarity.Common; rarity <= Rarity.Legendary && points >= For(rarity); rarity++) open = rarity;
        return open;
    }

    private static int At(int[] points, Rarity rarity) => rarity < Rarity.Common ? 0 : points[Math.Min((int)rarity, points.Length - 1)];
}
