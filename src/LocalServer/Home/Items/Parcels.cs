using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What comes out of parcels and from under scratched fields. The less a thing is worth, the more often it is there.</summary>
internal static class Parcels
{
    /// <summary>How many scratch cards of a hundred win nothing.</summary>
    public const int Blanks = 30;

    public static List<OvResourceGroup> Open(World world, ItemDesign parcel)
    {
        List<OvResourceGroup> inside = [.. parcel.Content];
        List<OvResourceGroup> drawn = [];
        if (parcel.ModuleArgument < 1 || parcel.ModuleArgument > inside.Count) return inside;
        if (parcel.ItemSubType == ItemSubType.Scratchy && Random.Shared.Next(100) < Blanks) return drawn;
        bool isUnique = parcel.HasFlag(ItemDesignFlagType.UniqueContentReward);
        while (drawn.Count < parcel.ModuleArgument)
        {
            OvResourceGroup next = inside.Draw(entry => 1.0 / Worth(world, entry), Random.Shared.NextDouble());
            drawn.Add(next);
            if (isUnique) inside.Remove(next);
        }
        return drawn;
    }

    /// <summary>The worth of an entry, in ridudiv.</summary>
    private static double Worth(World world, OvResourceGroup entry) => Math.Max(1, entry.resourceType switch
    {
        CurrencyType.Item => Price(world.Get<ItemDesign>(entry.resourceId)) * entry.quantity,
        CurrencyType.Character => 100 * ((int)world.Get<CharacterDesign>(entry.resourceId).Rarity + 1),
        _ => entry.quantity,
    });

    private static int Price(ItemDesign item) => Math.Max(item.MarketPrice, item.FairPrice);
}
