using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Scene;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>
/// Finds an opponent and brings their ship to the screen of its host, step by step: whom, what is aboard, its pictures, its hull, rooms
/// and crew. A cancel ends the road wherever it is; answers that come later are not heard.
/// </summary>
public sealed partial class MatchmakingController : TempSingleton<MatchmakingController>
{
    /// <summary>Counts the roads that have ended. A step goes on only on its own road.</summary>
    private int endedRoads;

    private Routine? pause;

    /// <summary>Set when its scene starts.</summary>
    public IMatchmakingHost Host { get; set; } = null!;

    public OvUser? TargetOvUser { get; private set; }
    public OvShip? TargetOvShip { get; private set; }

    /// <summary>The inside of the ship can be seen.</summary>
    public bool shipScanned { get; set; }

    /// <summary>The ship that was shown before, while a scan builds it anew.</summary>
    public ShipEntity? oldShipEntity { get; set; }

    public ShipEntity? targetShipEntity { get; set; }

    /// <summary>No opponent has been found yet, or the battle to be watched isn't here yet.</summary>
    public bool searchingForEnemyPlayer { get; private set; }

    /// <summary>The ship that is looked at is built anew, with its inside.</summary>
    public bool isScanning { get; set; }

    private static BattleManager Battles => BattleManager.Instance;

    /// <summary>Looks at the chosen player's ship, or searches an opponent.</summary>
    public void InitializeMatchmaking(bool galaxyState)
    {
        if (BattleManager.Plan is { inspectedUserId: not 0 and var captain, isInspectingStarbase: var isStarbase })
        {
            FetchShip(captain, isStarbase);
            return;
        }
        SoundManager.Instance.PlayMusic("Searching", transitionOverride: galaxyState ? 0.1f : 0);
        SetupMatchmaking();
    }

    /// <summary>Leaves, and tells the server when a battle was offered.</summary>
    public void CancelBattle()
    {
        // A message that leads here can outlast the search.
        if (!this.Exists()) return;
        Host.BattleCanceled();
        if (TutorialManager.tutorialing)
        {
            TutorialManager.Instance.DropTutorialStep(TutorialStep.FirstBattleStart);
            TutorialManager.Instance.DropTutorialStep(TutorialStep.AdvancedBattleIntro);
            TutorialManager.Instance.DropTutorialStep(TutorialStep.MidBreak);
        }
        TutorialManager.Instance.FadeOutTutorial();
        InvalidateDownloadHandlers();
        if (Battles.currentBattle is { } battle && BattleManager.Plan.replayId == 0)
        {
            if (GameController.CurrentScene != GameSceneName.MainScene)
            {
                Battles.RejectBattle(battle.BattleId, this.WaitForAnswer(_ => Leave()), markAsRejected: true);
                return;
            }
            if (MainSceneController.Instance is not { currentMainSceneState: MainSceneController.MainSceneState.GalaxyMap }) return;
            Battles.RejectBattle(battle.BattleId, markAsRejected: true);
        }
        Leave();
    }

    /// <summary>Ends the road: whatever was asked for or waited for, nobody hears of it.</summary>
    public void InvalidateDownloadHandlers()
    {
        endedRoads++;
        isScanning = false;
        pause?.Stop();
        Battles.ForgetCreations();
    }

    protected override void OnDestroy() => InvalidateDownloadHandlers();

    /// <summary>The step happens only while the player still wants what they have begun.</summary>
    private Action<T> OnRoad<T>(Action<T> step)
    {
        int road = endedRoads;
        return result =>
        {
            if (this.Exists() && road == endedRoads) step(result);
        };
    }

    private void Leave()
    {
        if (BattleManager.Plan.replayId == 0) Battles.currentBattle = null;
        Host.ExitInspect();
    }
}
