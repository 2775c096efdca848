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

    /// <summary>A record takes the place of the text that announced it, and of an older copy of itself. Two pieces of one design both stay.</summary>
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
}
