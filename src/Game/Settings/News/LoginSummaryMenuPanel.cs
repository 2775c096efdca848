using Orvane.Game.Battle.Service;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Settings.Players;
using Orvane.Game.Social;

namespace Orvane.Game.Settings.News;

/// <summary>Welcomes a player back and tells what happened while they were away.</summary>
public sealed class LoginSummaryMenuPanel : MenuPanel
{
    private static readonly PerRun<Summary> summary = new(static () => new());

    private SceneObject awayEarningsPanel = null!, awayEarningsMineralsPanel = null!, awayEarningsGasPanel = null!, defenseBattlesSummaryPanel = null!,
        trainingSummaryPanel = null!, marketSaleSummaryPanel = null!, miningDronesSummaryPanel = null!;

    private Text awayEarningsMineralsText = null!, awayEarningsGasText = null!, defenseBattlesSummaryText = null!, trainingSummaryText = null!,
        marketSaleSummaryText = null!, miningDronesSummaryText = null!, noNewsText = null!;

    private Image profileImage = null!;

    public static bool alreadySeenThisSession { get => summary.Value.IsSeen; private set => summary.Value.IsSeen = value; }
    public static int defenseBattlesCount => summary.Value.Battles;

    private static OvUser User => UserManager.Instance.user;

    /// <summary>Counts what happened since the last login; the galaxy's part only once its map is there.</summary>
    public static void CalculateSummaries()
    {
        DateTime now = SharedManager.Instance.CurrentTime(), lastLogin = User.PreviousLastLoginDate;
        List<OvBattle> battles = BattleManager.Instance.GetUnseenStarlogBattles().FindAll(battle => battle.BattleDate > lastLogin);
        summary.Value = new()
        {
            IsSeen = alreadySeenThisSession,
            Battles = battles.Count,
            Minerals = battles.Sum(static battle => battle.DefenderWinMineralsResult),
            Gas = battles.Sum(static battle => battle.DefenderWinGasResult),
            Trained = ShipManager.Instance.playerOvShip?.OvMainCharacters.Count(member => member.TrainingDesignId != 0 && member.TrainingEndDate < now) ?? 0,
            Sold = MessageManager.Instance.marketMessageDict.Values.Count(message =>
                message.ActivityType == ActivityType.MarketSold && message.MessageDate > lastLogin && message.ToUserId == User.Id),
            Mined = GalaxyManager.Instance.galaxyMap?.GetAllSystemMarkers().Count(marker =>
                marker.MarkerType == MarkerType.Mining && marker.CompletionDate > lastLogin && marker.CompletionDate < now) ?? 0,
        };
    }

    public static bool HasSummaries() => summary.Value is { Battles: > 0 } or { Sold: > 0 } or { Mined: > 0 } or { Trained: > 0 };

    public override void ShowMenu()
    {
        base.ShowMenu();
        titleText?.Value = "Welcome back, {0}!".Translate($"<color=lime>{UserProfileMenuPanel.NameOf(User)}</color>");
        UpdateSummaries();
        alreadySeenThisSession = true;
    }

    public void UpdateSummaries()
    {
        Summary all = summary.Value;
        bool hasNews = Tell(defenseBattlesSummaryPanel, defenseBattlesSummaryText, "You've been attacked {0} times since last login.", all.Battles);
        awayEarningsPanel.Active = all.Battles > 0 && (all.Minerals > 0 || all.Gas > 0);
        Earned(awayEarningsMineralsPanel, awayEarningsMineralsText, all.Minerals);
        Earned(awayEarningsGasPanel, awayEarningsGasText, all.Gas);
        hasNews |= Tell(trainingSummaryPanel, trainingSummaryText, "{0} crews have finished training.", all.Trained);
        hasNews |= Tell(marketSaleSummaryPanel, marketSaleSummaryText, "{0} items successfully sold on the market.", all.Sold);
        hasNews |= Tell(miningDronesSummaryPanel, miningDronesSummaryText, "{0} Mining Drone ready for collection.", all.Mined);
        noNewsText.Object.Active = !hasNews;
        profileImage.SetImageSprite(User.CaptainCharacterDesign?.ProfileSprite ?? SpriteManager.GetSpriteByKey("New-AI-Assistant"), nativeSize: false);
    }

    private static bool Tell(SceneObject line, Text text, string words, int count)
    {
        line.Active = count > 0;
        text.Value = words.Translate($"<color=yellow>{count}</color>");
        return count > 0;
    }

    private static void Earned(SceneObject line, Text text, int amount)
    {
        line.Active = amount > 0;
        text.Value = amount.ToFormattedString();
    }

    private sealed class Summary
    {
        public bool IsSeen;
        public int Battles, Minerals, Gas, Trained, Sold, Mined;
    }
}
