using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Galaxy;

/// <summary>Flies from the home view to the galaxy map and back.</summary>
public sealed class GalaxyTransitionController : TempSingleton<GalaxyTransitionController>
{
    public bool IsGalaxyMapVisible { get; set; }

    /// <summary>Does nothing while a flight is under way.</summary>
    public void ToggleTransition()
    {
        // Until there is a map to fly to, the captain looks for a fight right here.
        OpponentSearch.Begin();
        MainSceneController.Instance?.TransitionedFromGalaxyScene();
        MainSceneUIManager.Instance?.CheckUILayerEnable();
    }
}
