/*
 * Draws one good of the league shop: frame, name, prices, stock, picture and contents. Fill writes
 * what depends on the good alone, while Start follows the purse and colours the price by whether
 * the player can pay. The buying itself is not handled here.
 */
using Orvane.Game.Home.Items;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Store.Offers;

namespace Orvane.Game.Regional.League.Shop;

/// <summary>The card of a good. Its price asks for it.</summary>
public sealed class ChinaLeagueShopItem : ListRow<ChinaLeagueShopInfoDesign>
{
    private Text nameText = null!, priceText = null!, originalPriceText = null!, stockText = null!;
    private Image priceIcon = null!, bankMenuPurchaseIcon = null!;
    private SceneObject originalPrice = null!, stockPanel = null!, soldOutPanel = null!, inValidText = null!;
    private RewardCells promoContent = null!, onlyGood = null!;

    /// <summary>
    /// What is followed is a yes or no, not the balance: at a price of 50 the answer turns when the
    /// purse goes from 49 to 50. A missing purse counts as 0.
    /// </summary>
    protected override void Start() => Follow(() => Record.Price <= (ChinaLeagueManager.Instance.ChinaLeagueMainData?.StarDiamond ?? 0),
        canPay => priceText.Color = PriceColor.Of(canPay));

    protected override void Fill(ChinaLeagueShopInfoDesign good)
    {
        Object.SetFrame(SpriteManager.GetSpriteByKey(OfferFrames.CardOf(good.promotionType)));
        nameText.Value = good.Name ?? "";
        priceText.Value = good.Price.ToWholeString();
        originalPriceText.Value = good.OriginalPrice.ToWholeString();
        originalPrice.Active = good.OriginalPrice > 0;
        stockText.Value = "剩余{0}".Translate(good.Stock);
        stockPanel.Active = good.Stock != 0;
        soldOutPanel.Active = good.Stock == 0;
        // When the currency has no design, the icon is left as it was.
        if (ItemManager.Instance.GetItemDesignByID(good.CurrentyItemDesignId) is { } currency) priceIcon.SetPicture(currency.ImageSprite);
        bankMenuPurchaseIcon.SetPicture(SpriteManager.Instance.GetSpriteById(good.ImageSpriteId));
        // One reached limit is enough to mark the good, the same test by which the shop panel
        // refuses it.
        inValidText.Active = good.RequirementSets.ReachedLimits().Any();
        promoContent.ShowBelow(bankMenuPurchaseIcon, onlyGood, good.Rewards);
    }
}
