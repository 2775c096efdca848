using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.SeasonPass;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>What the player can do with the ship that the inspect scene shows: scan it, fight it, look for another one or leave.</summary>
public sealed class InspectSceneUIManager : TempSingleton<InspectSceneUIManager>, UIManagerInterface
{
    private const float SecondsToLook = 1, FadeSeconds = 0.5f;

    private static readonly PerRun<bool> hasRunAway = new();

    public InspectUI inspectUI = null!;
    public ServerLoadIcon serverLoadIcon = null!;

    private bool forceExterior;

    /// <summary>The player has cancelled the search: a battle that still comes is dropped.</summary>
    public static bool runAwayClicked { get => hasRunAway.Value; set => hasRunAway.Value = value; }

    private static InspectSceneController Scene => InspectSceneController.Instance!;
    private static MatchmakingController Search => MatchmakingController.Instance!;
    private static BattleManager Battles => BattleManager.Instance;

    public void UpdateUI()
    {
        if (MatchmakingController.isScanning || MatchmakingController.Instance is not { } search) return;
        inspectUI.UpdateInspectUI(search.TargetOvShip, search.TargetOvUser);
        MatchFound();
    }

    public void InitializeUI()
    {
        if (!MatchmakingController.isScanning) inspectUI.Object.Active = true;
    }

    public SceneObject? OpenMenuPanel(string templateName, Action<SceneObject?>? action = null)
    {
        SceneObject? panel = MenuPanelController.OpenMenuPanel(templateName, Scene.menuPanel);
        if (panel != null) action?.Invoke(panel);
        return panel;
    }

    public ServerLoadIcon? GetServerLoadIcon() => serverLoadIcon;
    public void HandleEscapeButtonPress() => inspectUI.HandleEscapeButtonPress();

    public void BattlePassProgressUpdate()
    {
        if (SeasonManager.Instance.CurrentActiveSeasonDesign != null && SeasonManager.Instance.GetLastCachedUserPoint() < UserManager.Instance.user.UserSeason?.Points)
            OpenMenuPanel("BattlePass/BPProgressTimelineUpdatePanel");
    }

    public void BattleCanceled()
    {
        runAwayClicked = true;
        inspectUI.ResetMatchmakingUI(false);
    }

    public void ExitInspect() => GoHome(UserManager.leagueLogin ? GameSceneName.LeagueMainScene : GameSceneName.MainScene);

    protected override void Awake() => runAwayClicked = false;

    private static void GoHome(GameSceneName home)
    {
        MainSceneController.noWarpAnimation = true;
        Scene.GoToScene($"{home}");
    }

    private void MatchFound()
    {
        if (Battles.currentBattle is not { } battle || battle is { isReplay: false, ChallengeDesign.ChallengeType: not ChallengeType.ShipChallenge })
        {
            inspectUI.EnableInspectButtons();
            return;
        }
        if (Search is not { TargetOvShip: { } ship, TargetOvUser: { } captain }) return;
        inspectUI.MatchFound(battle, ship, captain);
        Run(SharedManager.Instance.DelayActionRoutine(inspectUI.EnableMatchmakingButtons, SecondsToLook));
    }

    private void ScanEnemyShip()
    {
        if (Search is not { TargetOvUser: { } captain, targetShipEntity: { } ship }) return;
        MatchmakingController.isScanning = Search.shipScanned = true;
        Click();
        OvBattle? battle = Battles.currentBattle;
        UserManager.Instance.user.Credits -= InspectUI.ScanPrice;
        inspectUI.ScanShip(ship);
        if (battle == null) ShipManager.Instance.ScanShip<OvMainShip>(captain.Id, 0, false, new(Object, ScanSuccess));
        else ShipManager.Instance.ScanShip<OvBattleShip>(captain.Id, battle.BattleId, MatchmakingController.inspectedUserId == 0 && battle.IsStarBattle, new(Object, ScanSuccess));
    }

    private void ScanSuccess(InspectData? inspectData, string message, bool success, ErrorCode errorCode)
    {
        if (!success)
        {
            AlertController.ShowAlert("Oops".Translate(), message, true, () => GoHome(GameSceneName.MainScene));
            return;
        }
        Search.InspectSuccess(inspectData, "", true, ErrorCode.NoError);
        inspectUI.FinishScanAnimation();
    }

    private void StartBattleButtonClicked()
    {
        BattleFrameController.debugMode = false;
        if (Battles.currentBattle is not { isReplay: false, DefendingOvUser.IsAdmin: true }) AttackEnemyShip();
        else AlertController.ShowOptionPanel($"<color=red>{"WARNING!".Translate()}</color>",
            "You are about to attack a developer-owned ship. It may contain elements not common in normal opponents.".Translate() + "\n\n" + "Are you sure you want to attack?".Translate(), AttackEnemyShip);
    }

    private void StartDebugMode()
    {
        BattleFrameController.debugMode = true;
        AttackEnemyShip();
    }

    private void AttackEnemyShip()
    {
        Click();
        if (Battles.currentBattle is not { } battle)
        {
            AlertController.ShowAlert("Error".Translate(), "An error has occurred.".Translate(), true, static () => AlertController.ForceDisconnect());
            return;
        }
        inspectUI.ResetMatchmakingUI(false);
        inspectUI.Object.Fade(0, FadeSeconds);
        Scene.TriggerBattleTransition(battle.isReplay ? null : () =>
            Battles.AcceptBattle(this.WhileHere(BattleAccepted), battle.BattleId, Battles.selectedBattleItem is { QuantityAvailable: > 0 } item ? item.ItemDesignId : 0));
    }

    private void BattleAccepted(Outcome ended)
    {
        if (ended.Error is not { } error)
        {
            Battles.selectedBattleItem = null;
            Scene.LoadNextScene(nameof(GameSceneName.BattleScene), "");
            return;
        }
        AlertController.ShowAlert("Oops".Translate(), error.Message, true, () =>
        {
            AlertController.ToggleVSTransitionScreen(false);
            if (error.ErrorCode is not (ErrorCode.NonCriticalError or ErrorCode.Warning)) AlertController.ForceDisconnect();
            else if (BattleSceneController.battleType != BattleType.PVP) GoHome(GameSceneName.MainScene);
            else
            {
                inspectUI.Object.Fade(1, FadeSeconds);
                RestartEnemySearch();
            }
        });
    }

    private void SearchForAnotherEnemy()
    {
        if (MatchmakingController.isScanning) return;
        Click();
        RestartEnemySearch();
    }

    private void RestartEnemySearch()
    {
        inspectUI.ResetMatchmakingUI(true);
        Scene.shipViewer.SendAway();
        Search.SearchAgain(() => inspectUI.SetAnimateString("SEARCHING", true));
    }

    private void ToggleShipView()
    {
        Click();
        forceExterior = !forceExterior;
        Search.targetShipEntity?.ShowShip(forceExterior);
    }

    private static void Click() => SoundManager.Instance.PlaySound("Click.ogg");
}
