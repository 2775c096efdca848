/*
 * Lists the packs and sells them for ridudiv, next to the player's theme coins and ridudiv. Start
 * sets up three follows, which keep both numbers and the list in step with the shared data.
 */
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>Packs for ridudiv, a few of each for every player.</summary>
public sealed class ThemeLimitedGiftPanel : Component
{
    private ScrollList giftContainer = null!;
    private Text fiatCurrencyText = null!, riduDivText = null!;

    private static ActivityManager Activities => ActivityManager.Instance;

    protected override void Start()
    {
        Follow(static () => Activities.themeInfo?.Coin ?? 0, coins => fiatCurrencyText.Value = $"{coins}");
        Follow(static () => My.User.Credits, ridudiv => riduDivText.Value = ridudiv.ToWholeString());
        // Only the table's rows are drawn, but the info is followed too, so that the list is drawn
        // again when a new reply arrives after a purchase.
        Follow(static () => (Activities.themeLimitedGiftData, Activities.themeLimitedGiftInfo),
            _ => giftContainer.Show(Activities.themeLimitedGiftData.Rows(), Buy));
    }

    /// <summary>
    /// The request is sent only from the callback that Raise gets together with the price.
    /// </summary>
    private void Buy(ThemeGiftItem gift) => PaymentHelper.Instance.Raise(this, gift.RidudivPrice.ToNumber().ToRidudivObject(), () =>
        ActivityManager.Take<ThemeLimitedGiftInfo>(ended =>
            ActivityService.Instance.PurchaseThemeLimitedGiftForChina(gift.ThemeLimitedGiftDesignID.ToNumber(), ended),
            Activities.UpdateThemeLimitedGiftInfoData));
}
