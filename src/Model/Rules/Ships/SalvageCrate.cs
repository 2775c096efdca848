using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Rules.Ships;

/// <summary>What is left of spent ammunition, at the room that made it.</summary>
public static class SalvageCrate
{
    /// <summary>Takes out what the ship can store. The rest stays in it.</summary>
    public static List<OvResourceGroup> Take(OvMainRoom room, OvShip ship)
    {
        List<OvResourceGroup> taken = [], left = [];
        int filled = 0;
        foreach (OvResourceGroup entry in room.SalvageItems)
        {
            if (Lookups.Current.Find<ItemDesign>(entry.resourceId) is not { } design) continue;
            int free = ship.GetMaxStorageSpaceForAmmo(design) - ship.GetTotalStorageSpaceUsedForAmmo(design) - filled;
            int fits = design.ItemSpace < 1 ? entry.quantity : Math.Clamp(free / design.ItemSpace, 0, entry.quantity);
            filled += fits * design.ItemSpace;
            if (fits > 0) taken.Add(new(entry) { quantity = fits });
            if (fits < entry.quantity) left.Add(new(entry) { quantity = entry.quantity - fits });
        }
        room.SalvageItems = left;
        return taken;
    }
}
