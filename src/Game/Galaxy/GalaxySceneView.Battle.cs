using System.Globalization;
using Orvane.Game.Adventure.Missions;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Social;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Galaxy;

/// <summary>Looking for a fight without leaving the map, and the month's competitions.</summary>
public sealed partial class GalaxySceneView
{
    private const int LevelForTournaments = 2, LevelForChallenges = 4;

    public InspectUI inspectUI = null!;
    public SceneObject tournamentPanel = null!, tournamentBattlePanel = null!, multiplayerChallengeEventPanel = null!, multiplayerPvPBonusStarsPanel = null!;

    /// <summary>What all captains do together while a challenge is held on the map.</summary>
    public SceneObject galaxyEventTaskPanel = null!;

    public Text multiplayerPvPEventTimeText = null!, multiplayerChallengeEventNameText = null!, multiplayerChallengeEventTimeText = null!, multiplayerPvPBonusStarsText = null!;

    private ChallengeDesign? currentChallenge;

    private static bool IsLegendary => User.LeagueType == LeagueType.Legendary && HasFlag(SettingFlags.LegendaryLeague);
    private static MatchmakingController? Matchmaking => MatchmakingController.Instance;

    public void PVPButtonClicked()
    {
        BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(28, pf: PlatformType.TapTap);
        SoundManager.Click();
        if (IsLegendary) OpenMenuPanel(nameof(LegendaryPvPMenuPanel), panel => panel!.Get<LegendaryPvPMenuPanel>()!.pvpAction = StartPvPMatch);
        else HullCheck.Then(StartPvPMatch);
    }

    public void StartPvPMatch()
    {
        BeginSearch();
        if (IsArrowStep) GuideController.Instance.HideGuide();
        BattleSceneController.battleType = BattleType.PVP;
        MissionOpening.EndFirstLessons();
        Map.SetupMatchmaking();
    }

    /// <summary>Leaves the look at another ship, and the map is as it was.</summary>
    public void ExitInspect()
    {
        SharedManager.Instance.DoFadeImage(inspectUIBlockScreen, 0, 0.5f);
        Matchmaking?.RemoveAllShipEntities();
        inspectUI.ResetMatchmakingUI(false);
        inspectUI.Object.Active = false;
        pvpButton.Interactable = true;
        AlertController.CloseAllAlertPanels();
        Sounds.PlayMusic("5022.ogg", transitionOverride: 0.1f);
        GalaxyTransitionController.Instance!.SetUILayerVisibility(true);
        AnimateStarSystemName(false);
        Map.LeaveInspectView();
    }

    public void BattleCanceled()
    {
        inspectUI.ResetMatchmakingUI(false);
        inspectUI.SetAnimateString("RUN AWAY", true);
        inspectUI.matchmakingCancelButton.Interactable = false;
        SpriteManager.Instance.ClearTrackingSprites();
        AnimateStarSystemName(false);
    }

    public void OpenChallengeMenu() => OpenCompetition("ChallengeMenuPanel");
    public void LeagueInfoButtonClicked() => OpenCompetition("LeagueMenuPanel");
    public void TournamentInfoButtonClicked() => OpenCompetition(SettingsManager.Instance.settings.TournamentFinalDuration < 1 ? "TournamentMenuPanel" : "DivisionTournamentMenuPanel");

    public void OpenTournamentBattleMenu()
    {
        BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(30, pf: PlatformType.TapTap);
        OpenCompetition("TournamentBattleMenuPanel");
    }

    public void BonusStarsInfoButtonCLicked() => AlertController.ShowAlert("Bonus Stars".Translate(),
        "You have {0} battles that will receive bonus stars remaining.".Translate(User.TournamentBonusScore));

    private void OpenCompetition(string panel)
    {
        SoundManager.Click();
        OpenMenuPanel(panel);
    }

    private void SetUpCompetition()
    {
        Follow(static () => (Now.Month, Seconds: (int)(NextMonth - Now).TotalSeconds), month => multiplayerPvPEventTimeText.Value =
            $"{CultureInfo.InvariantCulture.DateTimeFormat.GetMonthName(month.Month).Translate()} {SharedManager.Instance.ConvertTimeToString(month.Seconds)}");
        Follow(() => currentChallenge is not { } challenge ? (0, false) : Now < challenge.StartDate ? ((int)(challenge.StartDate - Now).TotalSeconds, true)
            : (Math.Max(0, (int)(challenge.EndDate - Now).TotalSeconds), false), ShowChallengeTime);
        Follow(static () => ChallengeManager.Instance.HasActiveGalaxyMapChallenge() && ChallengeManager.Instance.CurrentChallenge?.StartDate < Now
            && TaskManager.Instance.GetCurrentGlobalTask() != null, isHeld => galaxyEventTaskPanel.Active = isHeld, 0.5f);
    }

    /// <summary>What runs now. Asked anew with each visit.</summary>
    private void ShowCompetition()
    {
        bool isFinal = TournamentManager.Instance.IsLastTournamentPhase, isNew = HasFlag(SettingFlags.NewTournamentChanges);
        multiplayerPvPBonusStarsPanel.Active = isFinal && !isNew && AllianceManager.Instance.PlayerIsInDivision;
        multiplayerPvPBonusStarsText.Value = $"{User.TournamentBonusScore}/{SettingsManager.Instance.settings.TournamentBonusScore} {"Bonus".Translate()}";
        tournamentPanel.Active = ShipLevel >= LevelForTournaments;
        tournamentBattlePanel.Active = isFinal && isNew;
        currentChallenge = ShipLevel >= LevelForChallenges && !tournamentBattlePanel.Active ? OwnChallenge : null;
        multiplayerChallengeEventPanel.Active = currentChallenge != null;
        multiplayerChallengeEventNameText.Value = currentChallenge?.Name.Translate() ?? "";
    }

    /// <summary>One that the player is in counts until they have fetched what it brought.</summary>
    private static ChallengeDesign? OwnChallenge => ChallengeManager.Instance.GetChallengeDesignById(User.ChallengeDesignId) is { } own && own.EndDate < Now ? own
        : ChallengeManager.Instance.CurrentChallenge is { } current && ExpressionHelper.EvaluateForPlayer(current.RequirementString) ? current : null;

    private void ShowChallengeTime((int Seconds, bool IsAhead) time) => multiplayerChallengeEventTimeText.Value = currentChallenge is { } challenge && challenge.EndDate < Now
        ? "Expired".Translate() : $"{(time.IsAhead ? "Starts in:" : "Expires in:").Translate()} {SharedManager.Instance.ConvertTimeToString(time.Seconds)}";

    private void BeginSearch()
    {
        SystemNodeDeselected();
        HideGalaxyMissionPanelUI();
        AnimateStarSystemName(true);
        pvpButton.Interactable = false;
        MatchmakingController.ForgetPlans();
        GalaxyTransitionController.Instance!.SetUILayerVisibility(false);
        ShowUIBlocker();
    }

    private static bool HasFlag(SettingFlags flag) => (SettingsManager.Instance.settings.Flags & (int)flag) != 0;
    private static DateTime NextMonth => new DateTime(Now.Year, Now.Month, 1).AddMonths(1);
}
