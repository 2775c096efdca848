/*
 * Keeps the map's tournament and challenge panels in step with the player and the running events.
 * ShowWhatRuns decides which panels are visible and stores its choice in currentChallenge, both on
 * enabling and when a value followed in Start changes. The time texts have a follow of their own,
 * which reads that stored choice instead of choosing again. The button methods keep no state here
 * and only open menus, prizes or an alert.
 */
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Challenges;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Net.Transport;
using Orvane.Game.Social;

namespace Orvane.Game.Galaxy.Display;

/// <summary>The month's tournament and the challenge that runs.</summary>
public sealed class Competitions : MapPart
{
    private const int LevelForTournaments = 2;

    public SceneObject tournamentPanel = null!, tournamentBattlePanel = null!, multiplayerChallengeEventPanel = null!,
        multiplayerPvPBonusStarsPanel = null!;
    public Text multiplayerPvPEventTimeText = null!, multiplayerChallengeEventNameText = null!, multiplayerChallengeEventTimeText = null!,
        multiplayerPvPBonusStarsText = null!;

    /// <summary>
    /// Written only by ShowWhatRuns; null means that the challenge panel is hidden.
    /// </summary>
    private ChallengeDesign? currentChallenge;

    /// <summary>The challenge that the player is in counts until they have fetched what it brought.</summary>
    private static ChallengeDesign? Challenge =>
        ChallengeManager.Instance.GetChallengeDesignById(My.User.ChallengeDesignId) is { } own && own.EndDate < My.Now
            ? own : ChallengeManager.Instance.CurrentChallenge;

    /// <summary>Since the last visit the player may have got what a challenge asks for.</summary>
    protected override void OnEnable() => ShowWhatRuns();

    /// <summary>Something can begin or end while the player looks.</summary>
    protected override void Start()
    {
        // The handler ignores the value it gets, so AskForNext is called whether or not a
        // challenge is current.
        Follow(static () => ChallengeManager.Instance.CurrentChallenge == null, static _ => ChallengeManager.Instance.AskForNext());
        // The tuple holds values that ShowWhatRuns depends on. If that method comes to read
        // another one, add it here too, or its change alone won't refresh the panels.
        Follow(static () => (TournamentManager.Instance.IsLastTournamentPhase, AllianceManager.Instance.PlayerIsInDivision, Challenge,
            My.User.TournamentBonusScore, My.ShipLevel), _ => ShowWhatRuns(), 0.5f);
        // The challenge is part of the followed value, so a new choice also rewrites the time
        // text.
        Follow(() => (Challenge: currentChallenge, Seconds: TournamentManager.Instance.TimeRemainingTillTournamentEnd), left =>
        {
            multiplayerPvPEventTimeText.Value =
                $"{MonthNames.NameOf(My.Now.Month)} {SharedManager.Instance.ConvertTimeToString(left.Seconds)}";
            multiplayerChallengeEventTimeText.Value = left.Challenge?.TimeText ?? "";
        });
    }

    private void ShowWhatRuns()
    {
        Setting settings = SettingsManager.Instance.settings;
        bool isFinal = TournamentManager.Instance.IsLastTournamentPhase;
        bool isNew = settings.IsFlagEnabled(SettingFlags.NewTournamentChanges);
        multiplayerPvPBonusStarsPanel.Active = TournamentManager.Instance.HasBonusStars;
        multiplayerPvPBonusStarsText.Value = $"{My.User.TournamentBonusScore}/{settings.TournamentBonusScore} {"Bonus".Translate()}";
        tournamentPanel.Active = My.ShipLevel >= LevelForTournaments;
        tournamentBattlePanel.Active = isFinal && isNew;
        // Must come after tournamentBattlePanel is set, because it reads that panel's state: in
        // the last phase with the new rules on, the battle panel is active and no challenge is
        // shown.
        currentChallenge = My.ShipLevel >= ChallengeClock.LeastShipLevel && !tournamentBattlePanel.Active
            && Challenge is { } challenge && IsOpen(challenge) ? challenge : null;
        multiplayerChallengeEventPanel.Active = currentChallenge != null;
        multiplayerChallengeEventNameText.Value = currentChallenge?.Name ?? "";
    }

    /// <summary>
    /// The player's own challenge skips the requirement, so it stays open to them even if they no
    /// longer meet it.
    /// </summary>
    private static bool IsOpen(ChallengeDesign challenge) => challenge.ChallengeDesignId == My.User.ChallengeDesignId
        || ExpressionHelper.EvaluateForPlayer(challenge.RequirementString);

    private void OpenChallengeMenu() => ChallengeMenuPanel.Open();

    private void TournamentInfoButtonClicked() => TournamentManager.Instance.ShowPrizes();

    private void OpenTournamentBattleMenu()
    {
        GameHooks.Current.ReportStep(BuriedPointEnum.ClickBattleIcon);
        SoundManager.Click();
        TournamentBattleMenuPanel.Open();
    }

    private void BonusStarsInfoButtonCLicked() => AlertController.ShowAlert("Bonus Stars".Translate(),
        "You have {0} battles that will receive bonus stars remaining.".Translate(My.User.TournamentBonusScore));
}
