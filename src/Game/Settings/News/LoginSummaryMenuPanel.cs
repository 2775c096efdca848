using Orvane.Game.Settings.Players;

namespace Orvane.Game.Settings.News;

/// <summary>Welcomes a player back and tells what happened while they were away.</summary>
public sealed class LoginSummaryMenuPanel : MenuPanel
{
    private static readonly PerRun<bool> isSeen = new();

    private SceneObject awayEarningsPanel = null!, awayEarningsMineralsPanel = null!, awayEarningsGasPanel = null!,
        awayLossesPanel = null!, lostMineralsPanel = null!, lostGasPanel = null!,
        defenseBattlesSummaryPanel = null!, trainingSummaryPanel = null!, marketSaleSummaryPanel = null!, miningDronesSummaryPanel = null!;

    private Text awayEarningsMineralsText = null!, awayEarningsGasText = null!, lostMineralsText = null!, lostGasText = null!,
        defenseBattlesSummaryText = null!, trainingSummaryText = null!, marketSaleSummaryText = null!, miningDronesSummaryText = null!,
        noNewsText = null!;

    private Image profileImage = null!;

    public static bool alreadySeenThisSession { get => isSeen.Value; set => isSeen.Value = value; }

    public override void ShowMenu()
    {
        base.ShowMenu();
        titleText?.Value = "Welcome back, {0}!".Translate($"<color=lime>{UserProfileMenuPanel.NameOf(My.User)}</color>");
        UpdateSummaries();
        alreadySeenThisSession = true;
    }

    public void UpdateSummaries()
    {
        LoginSummary all = LoginSummary.Current;
        bool hasNews = ShowCount(defenseBattlesSummaryPanel, defenseBattlesSummaryText,
            "You've been attacked {0} times since last login.", all.defenseBattlesCount);
        awayEarningsPanel.Active = all.defenseBattlesCount > 0 && (all.totalMineralsGained > 0 || all.totalGasGained > 0);
        ShowGoods(awayEarningsMineralsPanel, awayEarningsMineralsText, all.totalMineralsGained);
        ShowGoods(awayEarningsGasPanel, awayEarningsGasText, all.totalGasGained);
        awayLossesPanel.Active = all.MineralsLost > 0 || all.GasLost > 0;
        ShowGoods(lostMineralsPanel, lostMineralsText, all.MineralsLost);
        ShowGoods(lostGasPanel, lostGasText, all.GasLost);
        hasNews |= ShowCount(trainingSummaryPanel, trainingSummaryText, "{0} crews have finished training.",
            all.totalTrainingCompletedCrews);
        hasNews |= ShowCount(marketSaleSummaryPanel, marketSaleSummaryText,
            "{0} items successfully sold on the market.", all.totalSoldItems);
        hasNews |= ShowCount(miningDronesSummaryPanel, miningDronesSummaryText, "{0} Mining Drone ready for collection.",
            all.totalMiningDronesCompleted);
        noNewsText.Object.Active = !hasNews;
        profileImage.SetPicture(My.User.CaptainCharacterDesign?.ProfileSprite ?? SpriteManager.GetSpriteByKey("New-AI-Assistant"));
    }

    private static bool ShowCount(SceneObject line, Text text, string words, int count)
    {
        line.Active = count > 0;
        text.Value = words.Translate($"<color=yellow>{count}</color>");
        return count > 0;
    }

    private static void ShowGoods(SceneObject line, Text text, int amount)
    {
        line.Active = amount > 0;
        text.Value = amount.ToAmountString();
    }
}
