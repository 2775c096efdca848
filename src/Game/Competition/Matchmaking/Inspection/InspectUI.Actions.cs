using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Store;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>What the player does with the ship before them: scan it, fight it, or look for another one.</summary>
public sealed partial class InspectUI
{
    private const float SecondsToLook = 1;

    private bool forceExterior;

    private static MatchmakingController Search => MatchmakingController.Instance!;

    /// <summary>Shows whom the search has found, or who is inspected.</summary>
    public void ShowTarget()
    {
        if (Search is not { isScanning: false, TargetOvShip: { } ship, TargetOvUser: { } captain }) return;
        forceExterior = false;
        UpdateInspectUI(ship, captain);
        if (Battle is not { } battle || battle is { isReplay: false, ChallengeDesign.ChallengeType: not ChallengeType.ShipChallenge })
        {
            EnableInspectButtons();
            return;
        }
        MatchFound(battle, ship, captain);
        decision?.Stop();
        decision = Object.After(SecondsToLook, EnableMatchmakingButtons);
    }

    private void ScanEnemyShip()
    {
        if (Search is not { isScanning: false, TargetOvUser: { } captain, targetShipEntity: { } ship } search) return;
        if (!RidudivExchange.CanPay(Scanning.Price)) return;
        search.isScanning = search.shipScanned = true;
        SoundManager.Click();
        My.User.Credits -= Scanning.Price;
        ScanShip(ship);
        if (Battle is { } battle)
            ShipManager.Instance.ScanShip<OvBattleShip>(captain.Id, battle.BattleId, battle.IsStarBattle, ScanSuccess);
        else ShipManager.Instance.ScanShip<OvMainShip>(captain.Id, 0, isTournament: false, ScanSuccess);
    }

    /// <summary>The server takes nothing for a scan that fails.</summary>
    private void ScanSuccess(Outcome<InspectData> ended)
    {
        if (!ended.Succeeded) My.User.Credits += Scanning.Price;
        // The player may have left that ship meanwhile, or the page.
        if (!this.Exists() || !Search.isScanning) return;
        if (!ended.Succeeded)
        {
            AlertController.ShowError(ended.Message, Search.CancelBattle);
            return;
        }
        Search.InspectSuccess(ended);
        FinishScanAnimation();
    }

    private void StartBattleButtonClicked()
    {
        GameHooks.Current.ReportStep(BuriedPointEnum.ClickPVPBattle);
        BattleFrameController.debugMode = false;
        if (Battle is not { isReplay: false, DefendingOvUser.IsAdmin: true }) AttackEnemyShip();
        else AlertController.ShowOptionPanel($"<color=red>{"WARNING!".Translate()}</color>",
            "You are about to attack a developer-owned ship. It may contain elements not common in normal opponents.".Translate() + "\n\n"
                + "Are you sure you want to attack?".Translate(), AttackEnemyShip);
    }

    /// <summary>Shows both captains; then the battle counts.</summary>
    private void AttackEnemyShip()
    {
        SoundManager.Click();
        if (Battle is not { } battle)
        {
            AlertController.ShowAlert("Error".Translate(), "An error has occurred.".Translate(), isError: true,
                static () => GameController.ReloadGame());
            return;
        }
        if (!battle.isReplay) TutorialManager.Instance.FirstFightBegun();
        ResetMatchmakingUI(false);
        Object.Fade(0, FadeSeconds);
        AlertController.ToggleVSTransitionScreen(true, battle,
            battle.isReplay ? GoToBattle : () => BattleManager.Instance.AcceptBattle(this.WhileHere(BattleAccepted), battle.BattleId,
                BattleManager.Instance.selectedBattleItem?.ItemDesignId ?? 0));
    }

    private void BattleAccepted(Outcome ended)
    {
        if (ended.Error is not { } error)
        {
            GoToBattle();
            return;
        }
        AlertController.ShowError(error.Message, () =>
        {
            AlertController.ToggleVSTransitionScreen(false);
            // The game may have started anew before the player has read it.
            if (!this.Exists()) return;
            if (error.ErrorCode == ErrorCode.CriticalError)
            {
                GameController.ReloadGame();
                return;
            }
            Object.Fade(1, FadeSeconds);
            if (BattleManager.Plan.battleType != BattleType.PVP || BattleManager.Plan.RevengeOvBattle != null) Search.CancelBattle();
            else RestartEnemySearch();
        });
    }

    private static void GoToBattle() => GameController.LeaveFor(nameof(GameSceneName.BattleScene));

    private void SearchForAnotherEnemy()
    {
        if (Search.isScanning) return;
        SoundManager.Click();
        SearchCost.Raise(this, () =>
        {
            // Time to decide may be over by then.
            if (matchmakingKeepLookingButton.Object.IsShown) RestartEnemySearch();
        });
    }

    private void RestartEnemySearch()
    {
        ResetMatchmakingUI(true);
        ShowNotice(BattleBonus.Tell(null));
        Search.SearchAgain(() => SetAnimateString("SEARCHING", ani: true));
    }

    private void ToggleShipView()
    {
        forceExterior = !forceExterior;
        Search.targetShipEntity?.ShowShip(forceExterior);
    }
}
