using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Items;

/// <summary>What a design says about an item, in short.</summary>
public sealed class ItemDesignData
{
    public CurrencyType Type { get; set; }
    public Rarity Rarity { get; set; } = Rarity.None;
    public ItemSubType ItemSubType { get; set; }
    public int CollectionDesignId { get; set; }
    public int Quantity { get; set; }
}
