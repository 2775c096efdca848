using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What comes out of parcels and from under scratched fields. The less a thing is worth, the more often it is there.</summary>
internal static class Parcels
{
    /// <summary>How many scratch cards of a hundred win nothing.</summary>
    private const int Blanks = 30;

    public static List<OvResourceGroup> Open(World world, ItemDesign parcel)
    {
        List<OvResourceGroup> inside = [.. parcel.Content];
        List<OvResourceGroup> drawn = [];
        if (parcel.ModuleArgument < 1 || parcel.ModuleArgument > inside.Count) return inside;
        if (parcel.ItemSubType == ItemSubType.Scratchy && Random.Shared.Next(100) < Blanks) return drawn;
        bool isUnique = (parcel.Flags & (int)ItemDesignFlagType.UniqueContentReward) != 0;
        while (drawn.Count < parcel.ModuleArgument)
        {
            OvResourceGroup next = Draw(world, inside);
            drawn.Add(next);
            if (isUnique) inside.Remove(next);
        }
        return drawn;
    }

    private static OvResourceGroup Draw(World world, List<OvResourceGroup> inside)
    {
        double[] chances = [.. inside.Select(entry => 1.0 / Worth(world, entry))];
        double at = Random.Shared.NextDouble() * chances.Sum();
        int index = 0;
        while (index < chances.Length - 1 && (at -= chances[index]) >= 0) index++;
        return inside[index];
    }

    /// <summary>In ridudiv.</summary>
    private static double Worth(World world, OvResourceGroup entry) => Math.Max(1, entry.resourceType switch
    {
        CurrencyType.Item =>
            world.Get<ItemDesign>(entry.resourceId) is var design ? Math.Max(design.MarketPrice, design.FairPrice) * entry.quantity : 0,
        CurrencyType.Character => 100 * ((int)world.Get<CharacterDesign>(entry.resourceId).Rarity + 1),
        _ => entry.quantity,
    });
}
