using System.Globalization;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Social;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Galaxy;

/// <summary>Looking for a fight without leaving the map, and the month's competitions.</summary>
public sealed partial class GalaxySceneView
{
    private const int LevelForTournaments = 2, LevelForChallenges = 4;

    public InspectUI inspectUI = null!;
    public SceneObject tournamentPanel = null!, tournamentBattlePanel = null!, multiplayerChallengeEventPanel = null!, multiplayerPvPBonusStarsPanel = null!;
    public Text multiplayerPvPEventTimeText = null!, multiplayerChallengeEventNameText = null!, multiplayerChallengeEventTimeText = null!, multiplayerPvPBonusStarsText = null!;

    private ChallengeDesign? currentChallenge;
    private bool forceExterior;

    private static bool IsLegendary => User.LeagueType == LeagueType.Legendary && HasFlag(SettingFlags.LegendaryLeague);
    private static MatchmakingController? Matchmaking => MatchmakingController.Instance;

    public void PVPButtonClicked()
    {
        BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(28, pf: PlatformType.TapTap);
        Sounds.PlaySound("Click.ogg");
        if (IsLegendary) OpenMenuPanel(nameof(LegendaryPvPMenuPanel), panel => panel!.Get<LegendaryPvPMenuPanel>()!.pvpAction = StartPvPMatch);
        else HullCheck.Then(StartPvPMatch);
    }

    public void StartPvPMatch()
    {
        BeginSearch();
        if (IsArrowStep) GuideController.Instance.HideGuide();
        BattleSceneController.battleType = BattleType.PVP;
        if (TutorialManager.tutorialing && User.TutorialStatus is >= 20 and <= 51) User.TutorialStatus = 45;
        Map.SetupMatchmaking();
    }

    public void SearchForAnotherEnemy()
    {
        if (MatchmakingController.isScanning) return;
        Sounds.PlaySound("Click.ogg");
        RestartEnemySearch();
    }

    public void RestartEnemySearch()
    {
        inspectUI.ResetMatchmakingUI(true);
        Map.shipViewer.SendAway();
        Matchmaking?.SearchAgain(() => inspectUI.SetAnimateString("SEARCHING", true));
    }

    public void UpdateMatchmakingUI()
    {
        if (MatchmakingController.isScanning) return;
        inspectUI.UpdateInspectUI(Matchmaking?.TargetOvShip, Matchmaking?.TargetOvUser);
        MatchFound();
    }

    /// <summary>Shows the other side of the battle that is offered.</summary>
    public void MatchFound()
    {
        if (BattleManager.Instance.currentBattle is not { } battle || battle is { ChallengeDesign: not null, isReplay: false }) return;
        if (Matchmaking is not { TargetOvShip: { } ship, TargetOvUser: { } captain }) return;
        inspectUI.MatchFound(battle, ship, captain);
        Run(SharedManager.Instance.DelayActionRoutine(inspectUI.EnableMatchmakingButtons, 1));
    }

    /// <summary>Looks through the other hull, for two ridudiv.</summary>
    public void ScanEnemyShip()
    {
        OvResourceGroup price = new(CurrencyType.Ridudiv, 2);
        if (BattleManager.Instance.currentBattle is not { } battle || Matchmaking is not { TargetOvUser: { } captain } matchmaking) return;
        if (User.Credits < price.quantity)
        {
            SharedManager.ShowInsufficientRidudivDialogue(price);
            return;
        }
        MatchmakingController.isScanning = matchmaking.shipScanned = true;
        Sounds.PlaySound("Click.ogg");
        User.Credits -= price.quantity;
        forceExterior = false;
        if (matchmaking.targetShipEntity is { } ship) inspectUI.ScanShip(ship);
        ShipManager.Instance.ScanShip<OvBattleShip>(captain.Id, battle.BattleId, battle.IsStarBattle, new(Object, (data, message, success, code) =>
        {
            if (!success) User.Credits += price.quantity;
            ScanSuccess(data, message, success, code);
        }));
    }

    public void ScanSuccess(InspectData? inspectData, string message, bool success, ErrorCode errorCode)
    {
        if (success)
        {
            Matchmaking?.InspectSuccess(inspectData, "", true, ErrorCode.NoError);
            inspectUI.FinishScanAnimation();
        }
        else AlertController.ShowAlert("Oops".Translate(), message, true, ExitInspect);
    }

    public void ToggleShipView()
    {
        Sounds.PlaySound("Click.ogg");
        forceExterior = !forceExterior;
        Matchmaking?.targetShipEntity?.ShowShip(forceExterior);
    }

    public void StartBattleButtonClicked()
    {
        BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(29, pf: PlatformType.TapTap);
        SetStartButton(false);
        BattleFrameController.debugMode = false;
        if (BattleManager.Instance.currentBattle is not { isReplay: false, DefendingOvUser.IsAdmin: true }) AttackEnemyShip();
        else AlertController.ShowOptionPanel($"<color=red>{"WARNING!".Translate()}</color>",
            "You are about to attack a developer-owned ship. It may contain elements not common in normal opponents.".Translate() + "\n\n" + "Are you sure you want to attack?".Translate(),
            AttackEnemyShip, () => SetStartButton(true));
    }

    public void StartDebugMode()
    {
        BattleFrameController.debugMode = true;
        AttackEnemyShip();
    }

    public void AttackEnemyShip()
    {
        if (BattleManager.Instance.currentBattle is not { } battle) return;
        Sounds.PlaySound("Click.ogg");
        inspectUI.ResetMatchmakingUI(false);
        SharedManager.Instance.DoFadePanel(inspectUI.Object, 0, 0.5f);
        Map.TriggerBattleTransition(() => BattleManager.Instance.AcceptBattle(this.WhileHere(BattleAccepted), battle.BattleId,
            BattleManager.Instance.selectedBattleItem is { QuantityAvailable: > 0 } item ? item.ItemDesignId : 0));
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
        Sounds.PlaySound("Click.ogg");
        OpenMenuPanel(panel);
    }

    private void SetUpCompetition()
    {
        Follow(static () => (Now.Month, Seconds: (int)(NextMonth - Now).TotalSeconds), month => multiplayerPvPEventTimeText.Value =
            $"{CultureInfo.InvariantCulture.DateTimeFormat.GetMonthName(month.Month).Translate()} {SharedManager.Instance.ConvertTimeToString(month.Seconds)}");
        Follow(() => currentChallenge is not { } challenge ? (0, false) : Now < challenge.StartDate ? ((int)(challenge.StartDate - Now).TotalSeconds, true)
            : (Math.Max(0, (int)(challenge.EndDate - Now).TotalSeconds), false), ShowChallengeTime);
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
        BattleManager.ClearBattleStaticData();
        MatchmakingController.ClearStaticMatchmakingData();
        GalaxyTransitionController.Instance!.SetUILayerVisibility(false);
        ShowUIBlocker();
    }

    private void BattleAccepted(Outcome ended)
    {
        if (ended.Error is not { } error)
        {
            BattleManager.Instance.selectedBattleItem = null;
            Map.LoadNextScene(nameof(GameSceneName.BattleScene), "");
            return;
        }
        AlertController.ShowAlert("Oops".Translate(), error.Message, true, () =>
        {
            AlertController.ToggleVSTransitionScreen(false);
            if (error.ErrorCode is not (ErrorCode.Warning or ErrorCode.NonCriticalError))
            {
                AlertController.ForceDisconnect();
                return;
            }
            SharedManager.Instance.DoFadePanel(inspectUI.Object, 1, 0.5f);
            if (BattleSceneController.battleType == BattleType.PVP) RestartEnemySearch();
            else Matchmaking?.CancelBattle();
        });
    }

    private void SetStartButton(bool works) => inspectUI.matchmakingStartBattleButton.Interactable = works;

    private static bool HasFlag(SettingFlags flag) => (SettingsManager.Instance.settings.Flags & (int)flag) != 0;
    private static DateTime NextMonth => new DateTime(Now.Year, Now.Month, 1).AddMonths(1);
}
