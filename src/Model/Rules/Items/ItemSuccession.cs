using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Rules.Items;

/// <summary>A research improves an item: all that the player has of it become the next step of its line.</summary>
public static class ItemSuccession
{
    /// <summary>
    /// Exchanges the stack, and what rooms are making, shall always have or have to hand out. Without a stack nothing changes.
    /// </summary>
    public static void Improve(OvItem? stack, IEnumerable<OvMainRoom> rooms, ItemDesign next)
    {
        if (stack == null) return;
        foreach (OvMainRoom room in rooms)
        {
            if (Renamed(room.ManufactureItemQueue, stack.ItemDesignId, next) is { } queue) room.ManufactureItemQueue = queue;
            if (Renamed(room.TargetManufactureItemQueue, stack.ItemDesignId, next) is { } targets)
                room.TargetManufactureItemQueue = targets;
            if (Renamed(room.SalvageItems, stack.ItemDesignId, next) is { } salvage) room.SalvageItems = salvage;
        }
        stack.ItemDesignId = next.ItemDesignId;
    }

    private static List<OvResourceGroup>? Renamed(List<OvResourceGroup> entries, int old, ItemDesign next)
    {
        List<OvResourceGroup> affected = entries.FindAll(entry => entry.resourceId == old);
        affected.ForEach(entry => entry.resourceId = next.ItemDesignId);
        return affected.Count > 0 ? entries : null;
    }
}
