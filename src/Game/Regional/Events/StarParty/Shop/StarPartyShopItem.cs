/*
 * Fills a shop row with a good's picture, name, price, remaining stock and rewards. Fill sets each
 * of these from the record, and the stock label and the sold-out panel exclude each other.
 */
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Store.Offers;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty.Shop;

/// <summary>Something that the party sells for ridudiv. Its price asks for it.</summary>
public sealed class StarPartyShopItem : ListRow<StarPartyShopInfoDetailDesign>
{
    private Image bankMenuPurchaseIcon = null!;
    private Text inventoryText = null!, shopItemNameText = null!, costText = null!;
    private SceneObject inventoryBg = null!, soldOutPanel = null!;
    private RewardCells promoContent = null!, onlyGood = null!;

    protected override void Fill(StarPartyShopInfoDetailDesign good)
    {
        Object.SetFrame(SpriteManager.GetSpriteByKey(OfferFrames.CardOf(good.promotionType)));
        bankMenuPurchaseIcon.SetPicture(SpriteManager.Instance.GetSpriteById(good.IconSpriteID));
        shopItemNameText.Value = good.Title ?? "";
        costText.Value = good.RidudivPrice.ToWholeString();
        // With a limit of 5 and 3 bought, 2 are left.
        inventoryText.Value = "剩余{0}".Translate(good.LimitNum - good.BuyTimes);
        soldOutPanel.Active = good.BuyTimes == good.LimitNum;
        // Read back from the panel set just above, so the order of these two lines matters.
        inventoryBg.Active = !soldOutPanel.Active;
        promoContent.ShowBelow(bankMenuPurchaseIcon, onlyGood, good.Rewards);
    }
}
