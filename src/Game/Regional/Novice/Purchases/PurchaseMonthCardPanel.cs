/*
 * Sells the month card, hands out its reward and shows how long it lasts. Start follows the card,
 * the offer's id and its label, and UpdateMainUI redraws everything from them; the click methods
 * leave that to the new data. Reported has a second role: when a host such as
 * ChinaMonthCardMenuPanel has set it, UpdateMainUI words the remaining days differently.
 */
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Events.Theme;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>The month card: what it brings at once and each day, and how long it lasts.</summary>
public sealed class PurchaseMonthCardPanel : Component
{
    private const string PackId = "sale3";
    private const int LastDays = 2;

    private Text buyText = null!, remainDayText = null!, purchaseText = null!;
    private SceneObject purchaseButton = null!, receiveButton = null!, receivedButton = null!;
    private RewardCells nowRewards = null!, dailyRewards = null!;

    /// <summary>Hears what the player does with the offer.</summary>
    public Action<BuriedPointEnum>? Reported { get; set; }

    /// <summary>What sells the card; null when it can't be bought.</summary>
    public static OvPromotionDesign? monthCardPromotionDesign =>
        PromotionManager.Instance.GetAllValidPromotions()
            .Find(static offer => offer is { PromotionType: PromotionType.MonthlyCard, PackId: PackId });

    private static MonthCardInfo? _panelInfo => ActivityManager.Instance.monthCardInfo;

    public void OnClickPurchaseButton()
    {
        if (monthCardPromotionDesign is not { } offer) return;
        // Told before the till opens, so it counts clicks whether or not the player pays.
        Reported?.Invoke(BuriedPointEnum.ClickGiftPopUP);
        Till.Buy(offer.ProductKey, offer, static bought =>
        {
            // The purchase itself doesn't touch the card held here; it is requested again, and the
            // reply reaches UpdateMainUI through Follow.
            if (bought.Succeeded) ActivityManager.Instance.RequestMonthCardData(null);
        });
    }

    public void ShowHelpPanel() => HelpThemeActivityPanel.Open(ActivityID.MonthlySupply);

    public void RequestRewardOnClick() => ActivityManager.Instance.TakeMonthCard(() => Reported?.Invoke(BuriedPointEnum.ReceiveGiftPopUp));

    /// <summary>
    /// The label is followed too, so the button's text is renewed when only the label changes.
    /// Until a reply is there, an empty card is drawn, which spares UpdateMainUI a null check.
    /// </summary>
    protected override void Start() =>
        Follow(static () => (_panelInfo, monthCardPromotionDesign?.PromotionDesignId, Till.LabelOf(monthCardPromotionDesign)),
            _ => UpdateMainUI(_panelInfo?.Msg?.Info ?? new()), 1);

    private void UpdateMainUI(MonthCardInfoDesign card)
    {
        bool isOwned = card.state is MonthCardState.Waits or MonthCardState.Taken;
        // At most one of the three buttons shows. A waiting reward gives receive, even on the last
        // days; a taken one gives received with 5 days left, but purchase with 2, so that the
        // player can renew. Purchase also needs an offer on sale.
        bool isEnding = card.state == MonthCardState.Taken && card.remainDay <= LastDays;
        receiveButton.Active = card.state == MonthCardState.Waits;
        receivedButton.Active = card.state == MonthCardState.Taken && !isEnding;
        purchaseButton.Active = (!isOwned || isEnding) && monthCardPromotionDesign != null;
        buyText.Value = (isOwned ? "已获得" : "立即获得").Translate();
        // The one that came by itself tells only of a card that there is, and stresses its days until something changes.
        remainDayText.Object.Active = isOwned || Reported == null;
        // Has to be read before the next line fills the text, since an empty text is the sign that
        // nothing has been drawn yet.
        bool isFirstLook = Reported != null && remainDayText.Value.Length == 0;
        remainDayText.Value = !isOwned ? "尚未开通".Translate()
            : (isFirstLook ? "<color=#FFEB00>{0}</color>天" : "剩余{0}天").Translate(card.remainDay);
        purchaseText.Value = (isEnding ? "{0}月卡续费" : "{0}购买月卡")
            .Translate(Till.LabelOf(monthCardPromotionDesign));
        // These rewards come once with the card and stay marked while it is owned; the daily ones
        // below are marked only in the state Taken.
        nowRewards.Show(monthCardPromotionDesign?.Rewards ?? [], _ => isOwned);
        string daily = ActivityManager.Instance.monthlySupplyData.Rows().FirstOrDefault()?.RewardStringDaily ?? "";
        dailyRewards.Show(OvResourceGroup.ParseRewardStrings(daily), _ => card.state == MonthCardState.Taken);
    }
}
