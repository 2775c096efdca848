using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Rules.Items;

/// <summary>A research improves an item: all that the player has of it become the next step of its line.</summary>
public static class ItemSuccession
{
    /// <summary>
    /// Exchanges what rooms are making, shall always have or have to hand out, and the stack. What the player had of the better kind
    /// before comes to it: that stack is given back, and has to go.
    /// </summary>
    /// <param name="stack">None when a reply has told of the better one already. The rooms still have to follow.</param>
    /// <param name="date">The end of the research. What was done by then took the time of the old kind.</param>
    public static OvItem? Improve(OvItem? stack, IEnumerable<OvItem> items, IReadOnlyCollection<OvMainRoom> rooms, ItemDesign next,
        DateTime date)
    {
        int old = next.ParentItemDesignId;
        foreach (OvMainRoom room in rooms) room.UpdateManufactureQueue(date);
        foreach (OvMainRoom room in rooms)
        {
            if (Renamed(room.ManufactureItemQueue, old, next) is { } queue) room.ManufactureItemQueue = queue;
            if (Renamed(room.TargetManufactureItemQueue, old, next) is { } targets) room.TargetManufactureItemQueue = targets;
            if (Renamed(room.SalvageItems, old, next) is { } salvage) room.SalvageItems = salvage;
        }
        if (stack == null) return null;
        OvItem? better = items.FirstOrDefault(item => item.ItemDesignId == next.ItemDesignId && item.ShipId == stack.ShipId);
        stack.Quantity += better?.Quantity ?? 0;
        stack.ItemDesignId = next.ItemDesignId;
        return better;
    }

    private static List<OvResourceGroup>? Renamed(List<OvResourceGroup> entries, int old, ItemDesign next)
    {
        List<OvResourceGroup> affected = entries.FindAll(entry => entry.resourceId == old);
        affected.ForEach(entry => entry.resourceId = next.ItemDesignId);
        return affected.Count > 0 ? entries : null;
    }
}
