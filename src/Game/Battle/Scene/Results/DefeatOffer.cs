using System.Collections;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Popups;
using Orvane.Game.Regional.Novice.Offers;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>
/// Consoles players who have lost with something to buy: once after their first defeat, and again after so many in a row.
/// </summary>
public static class DefeatOffer
{
    private static ActivityManager Activities => ActivityManager.Instance;

    /// <summary>The server counts the battle. Without rules for it there is no offer.</summary>
    public static void OfferAfter(int battleId, bool isWin, OutcomeType outcome) =>
        Activities.RequestSubmitBattleForPopup($"{battleId}", (int)outcome, isCounted =>
        {
            if (isCounted && !isWin && Activities.giftPopUpConfigData is { } rules) SharedManager.Instance.Run(OfferInSight(rules));
        });

    /// <summary>Whoever is on the way home finds the offer there.</summary>
    private static IEnumerator OfferInSight(GiftPopUpConfigData rules)
    {
        while (AlertController.GetTransitionProgress() > 0) yield return null;
        int level = My.ShipLevel;
        if (level < rules.firstBattleFailureLevel && !Activities.isHaveGiftPopupKey(ActivityManager.firstBattleFailureKey)
            && OfferGifts(rules.firstBattleFailurePromotionDesignList, null)) yield break;
        foreach (RepeatedDefeatsNumGiftListDesign step in rules.repeatedDefeatsNumGiftList)
            if (step.repeatedDefeatsLevel <= level && step.times == Activities.giftPopupInfo!.ConsecutiveFailCount
                && OfferGifts(step.repeatedDefeatsPromotionDesignList, step)) yield break;
    }

    /// <summary>False when none of them can be bought now.</summary>
    private static bool OfferGifts(int[] promotions, RepeatedDefeatsNumGiftListDesign? step)
    {
        if (!promotions.Any(Till.IsReady)) return false;
        if (ChinaDefeatGiftPanel.Shown != null || ChinaDefeatGiftPanel.Open() is not { } panel) return true;
        // It opens by itself, where the player may just be pressing something else.
        panel.Stage.IgnoreInput(AlertController.UnheardSeconds);
        // What nobody has seen can come again.
        if (step == null) Activities.RequestAddUserPopupKey(ActivityManager.firstBattleFailureKey, null);
        AlertController.HideWaitPanel();
        panel.promotionDesignList = promotions;
        panel.panelEnum = step == null ? GiftPopUpSourceEnum.FirstDefeat : GiftPopUpSourceEnum.ContinuousDefeat;
        panel.repeatedDefeatsNumGiftListDesign = step;
        return true;
    }
}
