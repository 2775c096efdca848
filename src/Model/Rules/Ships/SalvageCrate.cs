using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>What is left at a room after a battle: spent ammunition as a rule, but anything can lie in it.</summary>
public static class SalvageCrate
{
    /// <summary>Takes out what the ship can store, each kind into its own store. The rest stays in it.</summary>
    public static List<OvResourceGroup> Take(OvMainRoom room, OvShip ship)
    {
        List<OvResourceGroup> taken = [], left = [];
        Dictionary<ItemType, int> filled = [];
        foreach (OvResourceGroup entry in room.SalvageItems)
        {
            int fits = entry.quantity;
            if (Lookups.Current.Find<ItemDesign>(entry.resourceId) is { ItemSpace: > 0 } design)
            {
                int used = filled.GetValueOrDefault(design.ItemType);
                fits = Math.Clamp((StoreRooms.SpaceFor(ship, design) - used) / design.ItemSpace, 0, entry.quantity);
                filled[design.ItemType] = used + (fits * design.ItemSpace);
            }
            if (fits > 0) taken.Add(new(entry) { quantity = fits });
            if (fits < entry.quantity) left.Add(new(entry) { quantity = entry.quantity - fits });
        }
        room.SalvageItems = left;
        return taken;
    }
}
