using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Shop;

/// <summary>What is left after a purchase: of the currency, and of the good.</summary>
public sealed class ChinaLeagueShopBuyResult : RegionalReply
{
    public int ElectricArc { get; set; }
    public int CurrencyItemDesignId { get; set; }
    public int CurrencyQuantity { get; set; }
    public ChinaLeagueShopInfoDesign? StoreItemInfo { get; set; }
}
