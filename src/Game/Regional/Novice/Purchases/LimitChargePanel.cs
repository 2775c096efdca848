/*
 * Shows the tiers for purchase days and lets the player collect them. Start follows the table and
 * the player's state; either one rebuilds the rows through Describe, and a row that is chosen
 * requests its reward, with UpdateContinuePurchase to take in the result.
 */
using System.Globalization;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>Rewards for purchases on several days.</summary>
public sealed class LimitChargePanel : Component
{
    private const string Page = "/php/activity/ContinuePurchase-Reward.php";

    private ScrollList taskItemParentTrans = null!;
    private Text timerText = null!;

    private static ActivityManager Activities => ActivityManager.Instance;

    private static IEnumerable<ContinuePurchaseDesign> Tiers => Activities.continuePurchaseData.Rows();

    public void GoCharge() => HomeMenus.Instance?.OpenBankMenu();
    public void HelpBtnClick() => HelpLimitChargePanel.Open(timerText.Value);

    protected override void Start() => Follow(static () => (Activities.continuePurchaseData, Activities.continuePurchaseInfo), _ =>
    {
        // With no tiers, the time keeps its former text, which HelpBtnClick passes on as it
        // stands.
        if (Tiers.FirstOrDefault() is { } first)
            timerText.Value = "活动时间：{0}".Translate(first._fromDate.Until(first._toDate));
        taskItemParentTrans.Show(Tiers.Select(Describe),
            static tier =>
                ActivityManager.Take<ContinuePurchaseInfo>(done =>
                    ActivityService.Instance.RequestContinuePurchaseData(tier.Argument, Page, done), Activities.UpdateContinuePurchase));
    });

    private static RewardTier Describe(ContinuePurchaseDesign tier)
    {
        const int TooLate = 0, NotYet = 1;
        // A tier without a state counts as not reached yet, so its hint doesn't say that it is too
        // late.
        int state = Activities.GetContinuePurchaseTaskStateById(tier.ContinuePurchaseDesignId ?? "")?.state ?? NotYet;
        // With 2 days counted and nothing bought today, this holds for the 3-day tier, which any
        // purchase now completes. Once something is bought today, the hint names the total of days
        // again.
        bool isNext = Activities.continuePurchaseInfo?.Msg?.PurchaseInfo is { TodayPurchase: 0 } player && player.days + 1 == tier.days;
        string hint = state == TooLate ? "活动已过期".Translate() : isNext ? "充值任意金额可领取".Translate() : "充值累计{0}天可领取".Translate(tier.days);
        // The server is told the number of days here, not the design id.
        return new("累计充值{0}天".Translate(tier.days), hint, state, tier.Rewards, tier.days.ToString(CultureInfo.InvariantCulture));
    }
}
