
namespace Orvane.Game.Home.Items;

/// <summary>What an item has brought, as entries of a reward.</summary>
public static class ItemGains
{
    public static OvResourceGroup Of(OvMainItem item) => new(CurrencyType.Item, item.Quantity)
    {
        databaseId = item.ItemId,
        resourceId = item.ItemDesignId,
        enhancementString = item.BonusEnhancementType == EnhancementType.None ? "" : $"{item.BonusEnhancementType}",
        enhancementValue = item.BonusEnhancementValue,
        OvItem = item,
    };

    /// <summary>
    /// A record takes the place of the text that announced it, and of
    /// an older copy of itself. Two pieces of one design both stay.
    /// </summary>
    public static List<OvResourceGroup> Merge(IEnumerable<OvResourceGroup> told, IEnumerable<OvResourceGroup> received)
    {
        List<OvResourceGroup> all = [.. told];
        foreach (OvResourceGroup entry in received)
        {
            int older = all.FindIndex(other => other.resourceType == entry.resourceType && other.resourceId == entry.resourceId
                && (other.rewardString.Length > 0 || other.databaseId != 0 && other.databaseId == entry.databaseId));
            if (older >= 0) all.RemoveAt(older);
            all.Add(entry);
        }
        return all;
    }

    /// <summary>How much of it is new aboard.</summary>
    public static int TakeAboard(OvResourceGroup gain)
    {
        if (gain.resourceType == CurrencyType.Ridudiv) My.Purse.Ridudiv += gain.quantity;
        if (gain.resourceType != CurrencyType.Item) return gain.quantity;
        if (gain is { databaseId: not 0, OvItem: OvMainItem record })
        {
            int before = My.Ship.GetItemByItemId(record.ItemId)?.Quantity ?? 0;
            int now = record.Quantity;
            My.Ship.AddItemToShip(record);
            return now - before;
        }
        if (My.Ship.GetItemByItemDesignId(gain.resourceId) is not { } stack)
        {
            My.Ship.AddItemToShip(new OvMainItem
            {
                ItemId = gain.databaseId,
                ItemDesignId = gain.resourceId,
                Quantity = gain.quantity,
                ShipId = My.Ship.ShipId,
            });
            return gain.quantity;
        }
        int space = stack.ItemDesign?.ItemSpace ?? 0;
        int free = Math.Max(0, My.Ship.ItemCapacity - My.Ship.TotalItemSpaceUsed);
        int fitting = space > 0 ? Math.Min(gain.quantity, free / space) : gain.quantity;
        stack.Quantity += fitting;
        return fitting;
    }
}
