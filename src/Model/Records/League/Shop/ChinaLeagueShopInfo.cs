using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Shop;

/// <summary>The league's shop, and what the player has to pay with.</summary>
public sealed class ChinaLeagueShopInfo : RegionalReply
{
    public ChinaLeagueShopInfoDesign[] StoreItemList { get; set; } = [];
    public ChinaLeagueShopCurrencyItemDesign[] CurrencyItemList { get; set; } = [];
}
