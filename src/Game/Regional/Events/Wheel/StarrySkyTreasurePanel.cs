/*
 * Runs the prize wheel: it shows the prizes and prices, exchanges the prizes and takes draws. What
 * the server answers goes into ActivityManager first, and the view is then built from there, so
 * the panel keeps no prizes of its own. Start follows the table of prices and the prizes
 * separately, since each has its own part of the view. A draw goes from Draw to TakeDraw, which
 * either asks for new prizes or goes on to Spin or, if the player skips it, straight to
 * ShowPrizes. Callbacks that touch the panel check that it still exists, because an answer may
 * come after it has gone.
 */
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>The prize wheel, a page of the window of offers. The server knows the prizes before the pointer does.</summary>
public sealed partial class StarrySkyTreasurePanel : Component
{
    /// <summary>
    /// The two numbers of turns are text because they are compared with Rounds in the table of
    /// prices.
    /// </summary>
    private const string SkipKey = "StarrySkyTreasureSkip", OneTurn = "1", TenTurns = "10";

    private readonly StarrySkyTreasureRewardItem[] RewardPools = [];
    private Text timerText = null!, freeRefreshText = null!, maxDrawNumText = null!;
    private Text singleDrawCost = null!, singleDrawText = null!, singleDrawNumText = null!;
    private Text tenConsecutiveDrawCost = null!, tenDrawText = null!, tenDrawNumText = null!;
    private Image singleDrawImage = null!, tenDrawImage = null!;
    private Toggle skipToggle = null!;

    private static ActivityManager Activities => ActivityManager.Instance;

    /// <summary>
    /// Null until the prizes have been stored, so its readers must bear that.
    /// </summary>
    private static StarrySkyTreasureRewardMsg? Wheel => Activities.starrySkyTreasureRewardInfo?.Msg;

    private static bool HasFreeRefresh => (Wheel?.RefreshInfo?.FreeNum).ToNumber() > 0;

    private static Prefs Prefs => GameRun.Current.Stage.Platform.Prefs;

    /// <summary>
    /// Start takes only "true" for on, so a missing or different value leaves the toggle off.
    /// </summary>
    public void SkipToggleChange() => Prefs.Set(SkipKey, skipToggle.IsOn ? "true" : "false");

    /// <summary>Exchanges the prizes. Whoever pays for it has read the price on the button.</summary>
    public void RefreshPrizePool()
    {
        // Only the free exchange asks first; both ways send the same request.
        if (HasFreeRefresh) AlertController.ShowOptionPanel("提示".Translate(), "是否确认刷新？".Translate(), RequestRefreshPrize);
        else RequestRefreshPrize();
    }

    public void SingleDraw() => Draw(OneTurn);
    public void TenConsecutiveDraws() => Draw(TenTurns);

    public void LotteryHistoryClicked() => ActivityManager.Take<StarrySkyTreasureLotteryHistory>(
        ActivityService.Instance.RequestStarrySkyTreasureLotteryHistoryData, static info =>
        {
            Activities.UpdateStarrySkyTreasureLotteryHistory(info);
            StarrySkyTreasureLotteryHistoryPanel.Open();
        });

    public void LuckyDrawProbability() => ActivityManager.Take<StarrySkyTreasureLotteryProbability>(
        ActivityService.Instance.RequestStarryStarrySkyTreasureLotteryProbabilityData, static info =>
        {
            Activities.UpdateStarrySkyTreasureLotteryProbability(info);
            StarrySkyTreasureLotteryProbabilityPanel.Open();
        });

    public void TemporaryWareHouse() => ActivityManager.Take<StarrySkyTreasureLotteryTemporaryWarehouse>(
        ActivityService.Instance.RequestStarrySkyTreasureLotteryTemporaryWarehouseData, static info =>
        {
            Activities.UpdateStarrySkyTreasureLotteryTemporaryWarehouse(info);
            StarrySkyTreasureLotteryTemporaryWarehousePanel.Open();
        });

    public void HelpButtonClicked() => StarrySkyTreasureLotteryHelpPanel.Open();

    protected override void OnEnable() => ClearRewardState();

    protected override void Start()
    {
        Follow(static () => Activities.starrySkyTreasureLotteryConsumptionData, _ => ShowTerms());
        skipToggle.IsOn = Prefs.GetText(SkipKey) == "true";
        Follow(static () => Activities.starrySkyTreasureRewardInfo, _ => UpdateView());
        // Prizes that are already in the manager are used as they are, and the server is asked
        // only without them.
        if (Wheel == null) Activities.RequestStarrySkyTreasureData(null);
    }

    private void ShowTerms()
    {
        // The dates come from the first row alone. Without rows the old text stays.
        if (Activities.starrySkyTreasureLotteryConsumptionData.Rows().FirstOrDefault() is { } first)
        {
            timerText.Value =
                "活动时间：{0}".Translate(ActivityDate.Parse(first.AvailableFrom).Until(ActivityDate.Parse(first.AvailableTo)));
        }
        ShowPrice(OneTurn, singleDrawCost, singleDrawText, singleDrawNumText, singleDrawImage);
        ShowPrice(TenTurns, tenConsecutiveDrawCost, tenDrawText, tenDrawNumText, tenDrawImage);
    }

    /// <summary>
    /// Finds the row for "1" or "10" turns. Null if there is none: ShowPrice then leaves its button
    /// alone and Draw sends nothing.
    /// </summary>
    private static StarrySkyTreasureLotteryConsumptionDesign? GetLotteryCostConfig(string rounds) =>
        Activities.starrySkyTreasureLotteryConsumptionData.Rows().FirstOrDefault(turns => turns.Rounds == rounds);

    private static void ShowPrice(string rounds, Text cost, Text words, Text count, Image picture)
    {
        // Both the row and its first reward are needed, so a button is either filled completely or
        // not touched.
        if (GetLotteryCostConfig(rounds) is not { } turns || turns.Rewards.FirstOrDefault() is not { } bought) return;
        cost.Value = turns.RidudivPrice ?? "";
        words.Value = "购买<color=#3092ED>{0}</color>x{1}".Translate(bought.GetRewardName(), bought.quantity);
        count.Value = $"x{bought.quantity}";
        picture.SetPicture(bought.GetSpriteForReward());
    }

    /// <summary>Shows the prizes. After a draw this waits for the pointer's first stop.</summary>
    private void UpdateView()
    {
        // Places count from 0 but the keys from "1", so RewardPools[0] shows the prize under "1".
        // A missing key passes null, which SetData shows as an empty place with nothing left.
        for (int i = 0; i < RewardPools.Length; i++) RewardPools[i].SetData(Wheel?.Data.GetValueOrDefault($"{i + 1}"));
        // As long as free exchanges remain, the button tells their number, otherwise the price.
        freeRefreshText.Value = HasFreeRefresh
            ? "免费刷新 {0}".Translate(Wheel?.RefreshInfo?.FreeNum ?? "") : "{0}星币刷新".Translate(Wheel?.RefreshInfo?.RidudivPrice ?? "");
        maxDrawNumText.Value = $"({Wheel?.DrawInfo?.DrawNum}/{Wheel?.DrawInfo?.MaxDrawNum})";
    }

    /// <summary>
    /// The new prizes are stored even if the panel has gone meanwhile, since the manager outlives
    /// it; only the panel's own state needs the check.
    /// </summary>
    private void RequestRefreshPrize() => ActivityManager.Take<StarrySkyTreasureRewardInfo>(
        static ended =>
            ActivityService.Instance.RequestStarrySkyTreasureData(1, "/php/prizewheel/PrizeWheel-GetCurRewardDesigns.php", ended), info =>
            {
                Activities.UpdateStarrySkyTreasureRewardInfo(info);
                if (this.Exists()) ClearRewardState();
            });

    private void Draw(string rounds)
    {
        // The server gets the id of the row, not the number of turns.
        if (GetLotteryCostConfig(rounds)?.PrizeWheelConsumeDesignID is not { } id) return;
        ActivityManager.Take<StarrySkyTreasureLotteryDrawInfo>(ended =>
            ActivityService.Instance.RequestStarrySkyTreasureLotteryDrawData(id, ended), TakeDraw);
    }

    private void TakeDraw(StarrySkyTreasureLotteryDrawInfo info)
    {
        // Prizes to exchange mean that this answer is no draw: nothing spins and no draw is
        // stored. A missing message or missing data makes the comparison false and goes on below.
        if (info.Msg?.Data?.RefreshReward.Length > 0)
        {
            // The new prizes are stored only when the player closes the alert, so the old ones
            // stay in view behind it.
            AlertController.ShowAlert("Oops".Translate(), "有奖品抽完，需刷新奖品池".Translate(), closeAction: () =>
            {
                Activities.UpdateStarrySkyTreasureLotteryRefreshReward(info);
                if (this.Exists()) UpdateView();
            });
            return;
        }
        // Stored before the check, so that the result isn't lost with the panel.
        Activities.UpdateStarrySkyTreasureLotteryDrawInfo(info);
        if (!this.Exists()) return;
        ClearRewardState();
        // Spin gets each place once and in rising order: wins of "7", "3" and "7" become 3 and 7.
        // Without a log it gets an empty list.
        if (skipToggle.IsOn) ShowPrizes();
        else Spin([.. (info.Msg?.Data?.RewardedLog ?? [])
            .Select(static won => won.PrizeWheelRewardDesignID.ToNumber()).Distinct().Order()]);
    }

    /// <summary>
    /// Brings the wheel up to date before the panel of rewards covers it.
    /// </summary>
    private void ShowPrizes()
    {
        UpdateView();
        StarrySkyTreasureLotteryRewardPanel.Open();
    }
}
