/*
 * Shows one pack with its pictures, texts and rewards, and sells it unless the ship is too small.
 * SetData must come first, as it stores the offer that the other methods read. The price and the
 * lock are drawn at once and again whenever the offer, its price or the missing level changes.
 */
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Purchases.Boosting;

/// <summary>The page of a pack: what is in it, and how it is bought once the ship is large enough.</summary>
public sealed class BoostingGiftItem : Component
{
    private Text titleText = null!, promoSubTitleText = null!, promoDescriptionText = null!, promoOkText = null!;
    private Image promoImage = null!;
    private RewardCells promoBonuses = null!;
    private SceneObject background = null!, promoOkButton = null!, LockImg = null!;
    private BankOffer gift = null!;

    public void SetData(BankOffer offer)
    {
        gift = offer;
        // The offer must carry a promotion, since the whole page is drawn from it.
        OvPromotionDesign pack = offer.Promotion!;
        Object.Name = pack.Title;
        background.SetFrame(pack.BackgroundSprite);
        promoOkButton.SetFrame(pack.ButtonSprite);
        promoImage.SetPicture(pack.Sprite);
        titleText.Value = pack.Title;
        promoSubTitleText.Value = pack.SubTitle;
        promoDescriptionText.Value = pack.Description;
        promoBonuses.Show(pack.Rewards, offer: pack);
        ShowPrice();
    }

    protected override void Start() => Follow(() => (gift, gift.PriceText, gift.MissingShipLevel), _ => ShowPrice(), 1);

    public void OnClickPurchesBtn()
    {
        // A missing level above 0 blocks the purchase and tells the player which level is needed.
        // Null or 0 leads on to the payment.
        if (gift.MissingShipLevel is > 0 and var level)
        {
            SoundManager.Click();
            ShipLevelGate.TellMissingLevel(level);
        }
        else Till.Buy(gift.ProductId, gift.Promotion);
    }

    private void ShowPrice()
    {
        promoOkText.Value = gift.PriceText;
        LockImg.Active = gift.MissingShipLevel > 0;
    }
}
