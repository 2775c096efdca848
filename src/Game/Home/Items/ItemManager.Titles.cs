namespace Orvane.Game.Home.Items;

/// <summary>What kinds of items are called: their names for the server, or for the player to read.</summary>
public sealed partial class ItemManager
{
    /// <summary>To be read, it has the rarity's colour.</summary>
    public string RarityEnumString(Rarity rarity, bool userReadable) => Pending.Noted(rarity.ToString());

    public string SubTypeEnumString(ItemSubType subType, bool userReadable) => Pending.Noted(subType.ToString());
    public string MarketFilterItemCategoryEnumString(MarketFilterItemCategory category, bool userReadable) => Pending.Noted(category.ToString());
    public string MarketFilterItemTypeEnumString(MarketFilterItemType subType, bool userReadable) => Pending.Noted(subType.ToString());

    /// <summary>Takes a number of the enumeration that belongs to the category.</summary>
    public string MarketFilterItemTypeEnumString(MarketFilterItemCategory category, int type, bool userReadable) => Pending.Noted("All");
}
