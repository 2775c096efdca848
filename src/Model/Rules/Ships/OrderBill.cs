using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>
/// What was paid for a room's orders. Research may have improved them since, but what comes back is what was paid. Both methods are
/// told of a change before the room's queue has changed.
/// </summary>
public static class OrderBill
{
    public static void Order(OvMainRoom room, ItemDesign design, int quantity) => Change(room, design, line =>
    {
        if (line.LastOrDefault() is { } last && last.resourceId == design.ItemDesignId) last.quantity += quantity;
        else line.Add(EntryOf(design, quantity));
        return [];
    });

    /// <summary>Gives back the items whose price returns: the last that were ordered.</summary>
    public static List<(ItemDesign Design, int Quantity)> CallOff(OvMainRoom room, ItemDesign design, int quantity) =>
        Change(room, design, line => Drop(line, ^1, quantity));

    private static List<(ItemDesign, int)> Change(OvMainRoom room, ItemDesign design,
        Func<List<OvResourceGroup>, List<(ItemDesign, int)>> change)
    {
        List<OvResourceGroup> orders = [.. OvResourceGroup.ParseRewardStrings(room.ManufactureBill)];
        List<OvResourceGroup> line = orders.FindAll(IsOfLine);
        int queued = room.ManufactureItemQueue.Where(IsOfLine).Sum(entry => entry.quantity);
        int billed = line.Sum(order => order.quantity);
        // The oldest have been made meanwhile.
        if (billed > queued) Drop(line, 0, billed - queued);
        // Some servers send no bill.
        if (billed < queued) line.Insert(0, EntryOf(design, queued - billed));
        List<(ItemDesign, int)> told = change(line);
        // The same for game and server, whether they learn of changes one by one or all together.
        room.ManufactureBill = string.Join('|',
            orders.Where(order => !IsOfLine(order)).Concat(line).OrderBy(static order => DesignOf(order)?.RootItemDesignId)
                .Select(order => order.ConvertCurrencyTypeToStringFormat(returnTypeString: false, showQuantity: true)));
        return told;

        bool IsOfLine(OvResourceGroup order) => DesignOf(order)?.RootItemDesignId == design.RootItemDesignId;
    }

    private static List<(ItemDesign, int)> Drop(List<OvResourceGroup> line, Index end, int quantity)
    {
        List<(ItemDesign, int)> dropped = [];
        while (quantity > 0 && line.Count > 0)
        {
            OvResourceGroup order = line[end];
            int part = Math.Min(order.quantity, quantity);
            dropped.Add((DesignOf(order)!, part));
            quantity -= part;
            order.quantity -= part;
            if (order.quantity == 0) line.RemoveAt(end.GetOffset(line.Count));
        }
        return dropped;
    }

    private static ItemDesign? DesignOf(OvResourceGroup order) => Lookups.Current.Find<ItemDesign>(order.resourceId);

    private static OvResourceGroup EntryOf(ItemDesign design, int quantity) =>
        new(CurrencyType.Item, quantity) { resourceId = design.ItemDesignId };
}
