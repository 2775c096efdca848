/*
 * Wraps the month card panel and tells the channel SDK what happens in it. Start hands Report to
 * the card as its listener and then reports that the window is shown; the card calls it again for
 * clicks and rewards.
 */
using System.Globalization;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>The month card, when it shows itself at home.</summary>
public sealed class ChinaMonthCardMenuPanel : MenuPanel
{
    /// <summary>Why the panel opens.</summary>
    public GiftPopUpSourceEnum panelEnum;

    private PurchaseMonthCardPanel monthCard = null!;

    /// <summary>
    /// Joins an l, the condition and the level for the source at hand: condition 2 and level 10
    /// give l210. Without the config it is empty.
    /// </summary>
    private string Condition =>
        ActivityManager.Instance.giftPopUpConfigData is not { } rules ? "" : panelEnum == GiftPopUpSourceEnum.InsufficientRiduDiv
        ? $"l{rules.monthCardInsufficientCurrencyLevelCondition}{rules.monthCardInsufficientCurrencyLevel}"
        : $"l{rules.monthCardLevelUpCondition}{rules.monthCardLevelUp}";

    protected override void Start()
    {
        monthCard.Reported = Report;
        Report(BuriedPointEnum.ShowGiftPopUp);
    }

    /// <summary>A reward is told of in any case, the rest only when the panel came by itself.</summary>
    private void Report(BuriedPointEnum deed)
    {
        // The report needs the offer's id, so nothing is sent while no card is on sale, not even
        // for a reward.
        if (PurchaseMonthCardPanel.monthCardPromotionDesign is not { } offer) return;
        string promotion = offer.PromotionDesignId.ToString(CultureInfo.InvariantCulture);
        if (deed == BuriedPointEnum.ReceiveGiftPopUp)
            BaseChannelSDK.Instance.ReportGiftPopUpBuriedPoint(GiftPopUpEnum.MonthlyCard, GiftPopUpSourceEnum.None, "", promotion, deed);
        else if (panelEnum is GiftPopUpSourceEnum.InsufficientRiduDiv or GiftPopUpSourceEnum.LevelReached)
            BaseChannelSDK.Instance.ReportGiftPopUpBuriedPoint(GiftPopUpEnum.MonthlyCard, panelEnum, Condition, promotion, deed);
    }
}
