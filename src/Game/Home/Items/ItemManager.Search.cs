using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Items;

/// <summary>Finding items in the tables by what they are.</summary>
public sealed partial class ItemManager
{
    public ItemDesign? GetItemDesignByKey(string itemDesignKey) => designs.Rows.Find(design => design.ItemDesignKey == itemDesignKey);

    public ItemDesign? GetItemDesignByCraftDesignId(int craftDesignId) =>
        designs.Rows.Find(design => design.CraftDesignId == craftDesignId);

    public List<ItemDesign> GetItemDesignsOfItemSubType(ItemSubType subType) =>
        designs.Rows.FindAll(design => design.ItemSubType == subType);

    public List<ItemDesign> GetItemDesignListSortedByRarity() => [.. designs.Rows.OrderBy(static design => design.Rarity)];

    /// <summary>Where the upgrades of a root end.</summary>
    public ItemDesign? GetTopLevelItemDesign(int rootItemDesignId) =>
        designs.Rows.Where(design => design.RootItemDesignId == rootItemDesignId).MaxBy(static design => design.Level);

    /// <summary>The space that the smallest thing takes which a room can make; 0 when it makes nothing.</summary>
    public int GetLowestAmountOfSpaceRequiredForRoom(RoomDesign roomDesign)
    {
        int lowest = 0;
        foreach (ItemDesign design in designs.Rows)
            if (ManufactureQueue.CanMake(roomDesign, design) && (lowest == 0 || design.ItemSpace < lowest))
                lowest = design.ItemSpace;
        return lowest;
    }

    /// <summary>Finds what can be traded under a name, the best match first. The id tells the caller which search was answered.</summary>
    public void SearchForItemDesignByName(string query, int max, int searchId, Action<List<ItemDesign>, int>? callback)
    {
        ItemDesign[] all = [.. designs.Rows];
        SharedManager.Instance.RunActionAsync(() =>
        {
            List<ItemDesign> found = [.. all.Where(static design => design.IsTradable)
                .Select(design => (Design: design, Name: MatchOf(design)))
                .Where(static match => match.Name != null)
                .OrderBy(static match => match.Name!.Length).Take(max).Select(static match => match.Design)];
            SharedManager.Instance.SendTaskToMainThread(() => callback?.Invoke(found, searchId), overridePrefs: true);
        }, overridePrefs: true);

        string? MatchOf(ItemDesign design) => new[] { design.ItemDesignName, design.ItemDesignNameEN }
            .FirstOrDefault(name => name.Contains(query, StringComparison.CurrentCultureIgnoreCase));
    }
}
