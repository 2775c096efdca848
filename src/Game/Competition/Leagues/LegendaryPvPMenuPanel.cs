using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Competition.Starlog;
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Competition.Leagues;

/// <summary>The day's battles of the highest league, and those of the days before.</summary>
public sealed partial class LegendaryPvPMenuPanel : MenuPanel
{
    private const string RulesSeen = "FirstLegendLeague";

    private Button previousDayButton = null!, nextDayButton = null!, optoutButton = null!, matchButton = null!, collectButton = null!;
    private Text dayText = null!, trophyBalanceText = null!, attackCountText = null!, totalTrophiesWonText = null!,
        defenseCountText = null!, totalTrophiesLostText = null!;
    private Text matchButtonText = null!, matchSubText = null!, infoRulesText = null!, infoRewardsText = null!,
        bonusText = null!, noAttacksText = null!, noDefensesText = null!;
    private SceneObject pvpCostPanel = null!, matchButtonPanel = null!, collectButtonPanel = null!, infoPanel = null!;
    private Template rewardTemplate = null!;
    private ScrollList attackStarlogContainer = null!, defenseStarlogContainer = null!;
    private WinStreak pvpRewardPanel = null!;

    /// <summary>The day that is shown: 0 is today, -1 yesterday.</summary>
    private int dateModifier;

    /// <summary>Starts an ordinary battle against a player instead.</summary>
    public Action? pvpAction { get; set; }

    private static Setting Settings => SettingsManager.Instance.settings;
    private static int Left => Settings.LegendaryBattleCount - My.User.DailyPVPAttacks;

    /// <summary>Against whom it is, nobody knows before it has begun.</summary>
    private static OvBattle Next => new() { BattleType = BattleType.PVP, LeagueType = LeagueType.Legendary };

    private DateTime Day => My.Now.Date.AddDays(dateModifier);

    public override void ShowMenu()
    {
        base.ShowMenu();
        if (Stage.Platform.Prefs.GetInt(RulesSeen, 1) != 1) return;
        infoPanel.Active = true;
        Stage.Platform.Prefs.Set(RulesSeen, 0);
        PlayerPrefsHelper.Save();
    }

    protected override void Start()
    {
        pvpRewardPanel.lookAtTasks = static () => LadderMenuPanel.Open(LadderMenuTab.Tasks);
        infoRulesText.Value = Settings.LegendaryRulesText;
        infoRewardsText.Value = Settings.LegendaryRewardsText;
        Follow(() => (isCollecting, My.User.DailyPVPAttacks, My.User.RewardsCollectableAmount,
            Settings.LegendaryBattleCount), _ => UpdateUI());
        Follow(TellOfNext, notice => bonusText.Value = notice, interval: 0.2f);
        Follow(() => BattlesOf(Day).ToArray(), UpdateBattleHistory);
        Follow(() => dateModifier, _ => UpdateBattleHistory([.. BattlesOf(Day)]));
        Follow(() => dateModifier, day =>
        {
            dayText.Value = day switch { 0 => "Today".Translate(), -1 => "Yesterday".Translate(), _ => "{0} days ago".Translate(-day) };
            previousDayButton.Object.Active = -day < Settings.PurgePeriod;
            nextDayButton.Object.Active = day < 0;
        });
    }

    private string TellOfNext()
    {
        string?[] notices = matchButtonPanel.Active && Left > 0
            ? [BattleBonus.Tell(null), BattleTolls.Accept(My.User, My.Ship, Next).Goes, InspectUI.TellEmptyRooms()]
            : [BattleBonus.Tell(null)];
        return string.Join(' ', notices.Where(static notice => !string.IsNullOrEmpty(notice)));
    }

    private static IEnumerable<OvBattle> BattlesOf(DateTime day) => BattleManager.Instance.pvpBattles
        .Where(battle => battle.BattleDate > day && battle.BattleDate < day.AddDays(1) && battle.LeagueType == My.User.LeagueType);

    private void UpdateUI()
    {
        bool waits = My.User.RewardsCollectable || isCollecting;
        collectButtonPanel.Active = waits;
        collectButton.Interactable = !isCollecting;
        matchButtonPanel.Active = !waits;
        optoutButton.Object.Active = !waits && Left > 0;
        optoutButton.Object.Alpha = My.User.DailyPVPAttacks < 1 ? 1 : 0.5f;
        matchButtonText.Value = (Left > 0 ? "Match" : "PvP").Translate().ToUpperInvariant();
        PvPButtonPanel.Dress(matchButton, Left > 0);
        matchSubText.Value = Left > 0
            ? $"{Left}/{Settings.LegendaryBattleCount} {"Battles Left".Translate()}" : "Daily Legendary Battles completed.".Translate();
        pvpCostPanel.Active = Left <= 0;
    }

    private void UpdateBattleHistory(OvBattle[] battles)
    {
        OvBattle[] attacks = Array.FindAll(battles, static battle => battle.AttackingUserId == My.User.Id);
        OvBattle[] defences = Array.FindAll(battles, static battle => battle.DefendingUserId == My.User.Id);
        int won = attacks.Sum(static battle => battle.WinTrophyResult);
        int lost = defences.Where(static battle => battle.OutcomeType == OutcomeType.AttackerWon)
            .Sum(static battle => battle.WinTrophyResult);
        attackCountText.Value = $"{attacks.Length}/{Settings.LegendaryBattleCount}";
        defenseCountText.Value = $"{defences.Length}";
        totalTrophiesWonText.Value = $"{won}";
        totalTrophiesLostText.Value = $"{lost}";
        trophyBalanceText.Value = $"{won - lost}";
        trophyBalanceText.Color = won < lost ? ColorHelper.Red : Color.White;
        attackStarlogContainer.Show(attacks.Select(EntryOf));
        defenseStarlogContainer.Show(defences.Select(EntryOf));
        Tell(noAttacksText, attacks, "No legendary attack of yours yet today.", "No legendary attack of yours that day.");
        Tell(noDefensesText, defences, "No legendary attack on you yet today.", "No legendary attack on you that day.");
    }

    private void Tell(Text place, OvBattle[] battles, string today, string earlier)
    {
        place.Object.Active = battles.Length == 0;
        place.Value = (dateModifier == 0 ? today : earlier).Translate();
    }

    private static StarlogEntry EntryOf(OvBattle battle) =>
        new(battle, ShowsButtons: false, ShowsTime: false, ShowsTrophiesOnly: true, HasDefeatWins: true);

    private void PreviousDayClicked() => ChangeDay(-1);
    private void NextDayClicked() => ChangeDay(1);

    private void ChangeDay(int days)
    {
        SoundManager.Click();
        dateModifier += days;
    }

    private void ToggleInfoPanel()
    {
        // The second half of a double click would undo the first.
        Stage.Pointer.SpendClick();
        infoPanel.Active = !infoPanel.Active;
    }
}
