using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>
/// What was paid for what a room is to make. Research may have improved them since, but what comes back is what was paid. Both methods are
/// told of a change before the room's queue has changed.
/// </summary>
public static class AmmoBill
{
    public static void Add(OvMainRoom room, ItemDesign design, int quantity) => Change(room, design, line =>
    {
        if (line.LastOrDefault() is { } last && last.resourceId == design.ItemDesignId) last.quantity += quantity;
        else line.Add(EntryOf(design, quantity));
        return [];
    });

    /// <summary>Gives back the items whose price returns: the last that were queued.</summary>
    public static List<(ItemDesign Design, int Quantity)> CallOff(OvMainRoom room, ItemDesign design, int quantity) =>
        Change(room, design, line => Drop(line, ^1, quantity));

    private static List<(ItemDesign, int)> Change(OvMainRoom room, ItemDesign design,
        Func<List<OvResourceGroup>, List<(ItemDesign, int)>> change)
    {
        List<OvResourceGroup> entries = [.. OvResourceGroup.ParseRewardStrings(room.ManufactureBill)];
        List<OvResourceGroup> line = entries.FindAll(IsOfLine);
        int queued = room.ManufactureItemQueue.Where(IsOfLine).Sum(entry => entry.quantity);
        int billed = line.Sum(entry => entry.quantity);
        // The oldest have been made meanwhile.
        if (billed > queued) Drop(line, 0, billed - queued);
        // Some servers send no bill.
        if (billed < queued) line.Insert(0, EntryOf(design, queued - billed));
        List<(ItemDesign, int)> told = change(line);
        // The same for game and server, whether they learn of changes one by one or all together.
        room.ManufactureBill = string.Join('|',
            entries.Where(entry => !IsOfLine(entry)).Concat(line).OrderBy(static entry => DesignOf(entry)?.RootItemDesignId)
                .Select(entry => entry.ConvertCurrencyTypeToStringFormat(returnTypeString: false, showQuantity: true)));
        return told;

        bool IsOfLine(OvResourceGroup entry) => DesignOf(entry)?.RootItemDesignId == design.RootItemDesignId;
    }

    private static List<(ItemDesign, int)> Drop(List<OvResourceGroup> line, Index end, int quantity)
    {
        List<(ItemDesign, int)> dropped = [];
        while (quantity > 0 && line.Count > 0)
        {
            OvResourceGroup entry = line[end];
            int part = Math.Min(entry.quantity, quantity);
            dropped.Add((DesignOf(entry)!, part));
            quantity -= part;
            entry.quantity -= part;
            if (entry.quantity == 0) line.RemoveAt(end.GetOffset(line.Count));
        }
        return dropped;
    }

    private static ItemDesign? DesignOf(OvResourceGroup entry) => Lookups.Current.Find<ItemDesign>(entry.resourceId);

    private static OvResourceGroup EntryOf(ItemDesign design, int quantity) =>
        new(CurrencyType.Item, quantity, design.ItemDesignId);
}
