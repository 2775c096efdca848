/*
 * Pairs an item design's id with a quantity, as an entry of ChinaLeagueShopInfo's
 * CurrencyItemList.
 */
namespace Orvane.Model.Records.League.Shop;

public sealed class ChinaLeagueShopCurrencyItemDesign
{
    public int ItemDesignId { get; set; }
    public int Quantity { get; set; }
}
