using Orvane.Game.Home.Menus;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Ships;
using static Orvane.Model.Shared.Enums.ItemSubType;

namespace Orvane.Game.Home.Items;

public sealed partial class ItemManager
{
    /// <summary>The kinds in their order, without the gaps between their numbers.</summary>
    private static ItemSubType[] Sequence => [None, EquipmentHead, EquipmentBody, EquipmentLeg, EquipmentWeapon,
        EquipmentAccessory, EquipmentPet,
        .. Enumerable.Range((int)GasPack, SkipBattlePassTiers - GasPack + 1).Select(static value => (ItemSubType)value)];

    /// <summary>How far the player's research has brought the items of a root. What needs none doesn't count.</summary>
    public ItemDesign? GetHighestResearchedItemDesign(int rootItemDesignId) =>
        designs.Rows.Where(design => design.RootItemDesignId == rootItemDesignId
            && design.RequiredOvResearch?.ResearchState == ResearchState.Completed).MaxBy(static design => design.Level);

    /// <summary>Shows an item in a menu.</summary>
    public ItemUI CreateItemSceneObject(SceneObject parent, OvMainItem item)
    {
        ItemUI cell = Stage.Templates.Create("ItemUITemplate", parent).Get<ItemUI>()!;
        cell.Object.Name = $"{item.ItemDesign?.ItemDesignName}-{item.ItemId}";
        cell.Init(item);
        return cell;
    }

    public void ReadFromContainer(ItemDesignActionContainer container) => designActions.Take(container);
    public void ParseItemDesigns(string xml) => designs.Parse(xml);
    public void ParseItemDesign(string xml) => designs.ParseRow(xml);
    public void ParseItemDesignActions(string xml) => designActions.Parse(xml);
    public void ParseItemDesignAction(string xml) => designActions.ParseRow(xml);
    public void LoadItemDesigns(Action<Outcome>? handler) => designs.Load(handler);
    public void DownloadItemDesigns(Action<Outcome>? handler) => designs.Download(handler);
    public void LoadItemDesignActions(Action<Outcome>? handler) => designActions.Load(handler);
    public void DownloadItemDesignActions(Action<Outcome>? handler) => designActions.Download(handler);
    public T? ParseItem<T>(string xml) where T : OvItem, new() => OvObject.Deserialize<T>(xml);

    public void ReadItemXML<T>(Action<Outcome<List<T>>>? del, OvsWebRequest webRequest, string name) where T : OvItem, new() =>
        ReadItems(del, webRequest, name);

    /// <summary>
    /// Reads the items of that element name, wherever they stand. Of a
    /// text that breaks off, those before the break come with the error.
    /// </summary>
    public void ReadItems<T>(Action<Outcome<List<T>>>? del, OvsWebRequest webRequest,
        string name) where T : OvItem, new() =>
        SharedManager.Instance.RunActionAsync(() =>
        {
            List<T> items = [];
            OvServerMessage? refusal = null;
            Exception? fault = null;
            try
            {
                refusal = new ReplyScanner().On(name, xml =>
                {
                    if (ParseItem<T>(xml) is { } item) items.Add(item);
                }).Scan(webRequest.xmlText);
            }
            catch (Exception error)
            {
                fault = error;
            }
            SharedManager.Instance.SendTaskToMainThread(() =>
            {
                if (fault != null) GameRun.Current.Log.Error(fault);
                del?.Invoke(refusal ?? new Outcome<List<T>>(items, fault == null ? null : new(ParseFault.Translate())));
            });
        });

    /// <summary>The league's shop and the star party count like all others.</summary>
    public bool ChinaCanPurchaseItem(int itemDesignId, int maxQuantity) => CanPurchaseItem(itemDesignId, maxQuantity);

    public ItemDesign? GetItemDesignByKey(string itemDesignKey) => designs.Rows.Find(design => design.ItemDesignKey == itemDesignKey);

    public ItemDesign? GetItemDesignByCraftDesignId(int craftDesignId) =>
        designs.Rows.Find(design => design.CraftDesignId == craftDesignId);

    public List<ItemDesign> GetItemDesignsOfItemSubType(ItemSubType subType) =>
        designs.Rows.FindAll(design => design.ItemSubType == subType);

    public List<ItemDesign> GetItemDesignListSortedByRarity() => [.. designs.Rows.OrderBy(static design => design.Rarity)];

    /// <summary>The space that the smallest thing takes which a room can make; 0 when it makes nothing.</summary>
    public int GetLowestAmountOfSpaceRequiredForRoom(RoomDesign roomDesign)
    {
        int lowest = 0;
        foreach (ItemDesign design in designs.Rows)
            if (ManufactureQueue.CanMake(roomDesign, design) && (lowest == 0 || design.ItemSpace < lowest))
                lowest = design.ItemSpace;
        return lowest;
    }

    public string MarketFilterItemCategoryEnumString(MarketFilterItemCategory category, bool userReadable) =>
        Named($"{(Enum.IsDefined(category) ? category : MarketFilterItemCategory.All)}", userReadable);

    public ItemSubType SubTypeEnumForIndex(int index) => Sequence.ElementAtOrDefault(index);
    public int SequentialIndexForSubType(ItemSubType type) => Math.Max(0, Array.IndexOf(Sequence, type));

    public List<T> ParseItems<T>(string xml) where T : OvItem, new() => ItemContainer<T>.LoadFromText(xml).items;

    public void ReadFromContainer(ItemDesignContainer container) => designs.Take(container);
}
