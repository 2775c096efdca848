using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Inspection;

namespace Orvane.Game.Galaxy;

/// <summary>
/// Hosts the search for an opponent: their ship is shown over the
/// map, and the player looks at it from all sides before they decide.
/// </summary>
public sealed partial class GalaxySceneController
{
    public ShipViewer shipViewer = null!;

    private MatchmakingController Matchmaking => Object.Get<MatchmakingController>()!;

    public void SetupMatchmaking()
    {
        inputHandler.locked = true;
        Matchmaking.InitializeMatchmaking(true);
    }

    /// <summary>Takes away all that was shown of the other ship.</summary>
    public void LeaveInspectView()
    {
        shipViewer.Leave();
        inputHandler.locked = false;
    }

    private void RegisterMatchmakingDelegates()
    {
        MatchmakingController search = Matchmaking;
        search.showMatchmakingUIDel += ShowMatchmakingUI;
        search.goToSceneDel += GoToScene;
        search.checkInspectReadyDel += search.StartDownloadInspectAssets;
        search.startShipCreationDel += ShowOpponent;
        search.battleCanceledDel += view.BattleCanceled;
        search.exitInspectDel += view.ExitInspect;
        shipViewer.ListenTo(search);
    }

    private void ShowMatchmakingUI(bool isReplay) => view.inspectUI.ShowMatchmakingUI(isReplay);
    private void ShowOpponent(OvShip ship) => view.inspectUI.ShowTarget();
}
