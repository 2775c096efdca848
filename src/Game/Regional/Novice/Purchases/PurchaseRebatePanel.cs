/*
 * Shows one row of the purchase rebate at a time, with the days' rewards and how far the player
 * has come. Start sets up two watchers, and they do the drawing: the first puts selectedGear on
 * the row reached, the second runs UpdateUI when the server's state or selectedGear changes. The
 * arrow handlers therefore only change the number. Taking a reward hands the server's answer to
 * ActivityManager, whose purchaseRebateInfo is what State reads.
 */
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>
/// What comes back, day by day, for purchases. As long as they count, the player can look at what more of them would bring.
/// </summary>
public sealed class PurchaseRebatePanel : Component
{
    private ScrollList rebateItems = null!;
    private Text gearText = null!, curGearText = null!, purchaseRemainingTimeText = null!, purchaseBtnText = null!,
        descText = null!;
    private SceneObject leftArrowButton = null!, rightArrowButton = null!, purchaseButton = null!, receiveButton = null!,
        receivedButton = null!, _alertPanel = null!;
    /// <summary>
    /// Counts from 1 like the player's GearType, so the row in rebateDesigns is at selectedGear -
    /// 1.
    /// </summary>
    private int selectedGear;

    private static PurchaseRebateInfoMsg? State => ActivityManager.Instance.purchaseRebateInfo?.Msg;

    /// <summary>
    /// Builds a new array at each read, which is why UpdateUI reads it once and keeps it.
    /// </summary>
    private static PurchaseRebateDesign[] rebateDesigns => [.. ActivityManager.Instance.purchaseRebateData.Rows()];

    public void OnClickPurchase() => HomeMenus.Instance?.OpenBankMenu();
    public void OnClickLeftArrow() => selectedGear--;
    public void OnClickRightArrow() => selectedGear++;
    public void OnClickHelp() => HelpRebatePanel.Open(State?.Info?.recordPurchase ?? []);

    public void OnClickReceive() =>
        ActivityManager.Take<PurchaseRebateInfo>(static done => ActivityService.Instance.GetRewardFromRebate(0, done),
            ActivityManager.Instance.UpdatePurchaseRebateInfoData);

    protected override void Start()
    {
        // Only as long as purchases count is there another step to look at.
        Follow(static () => (State?.Info?.GearType, State?.Info?.state == RebateState.PurchasesCount),
            _ => selectedGear = Math.Max(1, State?.Info?.GearType ?? 0));
        // A state that is not there yet is drawn as an empty PurchaseRebateInfoDesign, so UpdateUI
        // needs no null checks for the player.
        Follow(() => (State, selectedGear), _ => UpdateUI(State?.Info ?? new()));
    }

    private void UpdateUI(PurchaseRebateInfoDesign player)
    {
        PurchaseRebateDesign[] gears = rebateDesigns;
        bool counts = player.state == RebateState.PurchasesCount;
        // The click handlers check no bounds. Hiding the arrows at either end stops the steps:
        // with three rows, left is gone at 1 and right at 3.
        leftArrowButton.Active = counts && selectedGear > 1;
        rightArrowButton.Active = counts && selectedGear < gears.Length;
        purchaseButton.Active = counts;
        descText.Object.Active = counts;
        receiveButton.Active = player.state == RebateState.Waits;
        receivedButton.Active = player.state == RebateState.Taken;
        _alertPanel.Active = player.GearType < 1 && !counts;
        purchaseBtnText.Value = (player.GearType > 0 ? "升级" : "购买").Translate();
        // TellTime divides whole numbers and so rounds down: 7199 seconds are told as 1 hour, 3599
        // as 59 minutes.
        purchaseRemainingTimeText.Value = TellTime(player.RemainSecond);
        curGearText.Object.Active = !_alertPanel.Active;
        // Rows 1 to 3 have their own text; any other number, 0 included, gets the last one. The
        // sum paid is added only while purchases count.
        curGearText.Value = (player.GearType switch
        {
            1 => "当前达成一档返利",
            2 => "当前达成二档返利",
            3 => "当前达成三档返利",
            _ => "尚未达成返利条件",
        }).Translate() + (counts ? $" ({"{0} paid".Translate(Till.InYuan(player.TotalPurchase))})" : "");
        // Without a table, or with a number outside it, there is no row, and the texts and the
        // list below stay as they were.
        if (gears.ElementAtOrDefault(selectedGear - 1) is not { } gear) return;
        gearText.Value = $"{gear.Title}  <color=yellow>{Till.InYuan(gear.PurchaseGear.ToNumber())}</color>";
        descText.Value = "The more you buy, the more comes back. Day 1 is {0}.".Translate(gear._toDate.InWords());
        // The day is an index into gear.days itself, so GetRewardByDay stays in range. A day
        // beyond the end of rewarded counts as not received.
        rebateItems.Show(gear.days.Select((_, day) =>
            new RebateDay(day, gear.GetRewardByDay(day)!, State?.rewarded.ElementAtOrDefault(day) == true)));
    }

    /// <summary>In the largest unit alone.</summary>
    private static string TellTime(int seconds) => seconds switch
    {
        <= 0 => "已错过购买时间".Translate(),
        < 60 => "剩余{0}秒".Translate(seconds),
        < 3600 => "剩余{0}分".Translate(seconds / 60),
        _ => "剩余{0}小时".Translate(seconds / 3600),
    };
}
