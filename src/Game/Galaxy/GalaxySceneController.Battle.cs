using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Inspection;

namespace Orvane.Game.Galaxy;

/// <summary>
/// Hosts the search for an opponent: their ship is shown over the
/// map, and the player looks at it from all sides before they decide.
/// </summary>
public sealed partial class GalaxySceneController : IMatchmakingHost
{
    public ShipViewer shipViewer = null!;

    public InspectUI InspectUI => view.inspectUI;
    public ShipViewer ShipViewer => shipViewer;

    private MatchmakingController Matchmaking => Object.Get<MatchmakingController>()!;

    public void SetupMatchmaking()
    {
        inputHandler.locked = true;
        ShowSigns(false);
        Matchmaking.InitializeMatchmaking(true);
    }

    /// <summary>Takes away all that was shown of the other ship.</summary>
    public void LeaveInspectView()
    {
        shipViewer.Leave();
        inputHandler.locked = false;
        ShowSigns(true);
    }

    /// <summary>Stars, routes and parcels would shine through beside the other ship.</summary>
    private void ShowSigns(bool areShown) => linksContainer.Alpha = nodesContainer.Alpha = objectsContainer.Alpha = areShown ? 1 : 0;

    public void ShowSearch(bool isReplay) => InspectUI.ShowMatchmakingUI(isReplay);
    public void WhenReady(Action show) => show();
    public void BattleCanceled() => view.BattleCanceled();
    public void ExitInspect() => view.ExitInspect();
}
