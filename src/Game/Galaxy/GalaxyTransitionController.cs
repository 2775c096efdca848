using System.Collections;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Galaxy;

/// <summary>Flies from the home view to the galaxy map and back. Behind a cover, one view takes the other's place.</summary>
public sealed class GalaxyTransitionController : TempSingleton<GalaxyTransitionController>
{
    private const float FlightSeconds = 0.2f, CoverSeconds = 0.1f, CoverDelay = 0.05f, FarAway = -4000, Nearest = 1;

    /// <summary>Hides the change of views.</summary>
    public SceneObject transitionBlocker = null!;

    private float galaxyMapInitialFOV = 40;
    private bool isToggeling, isCalledHome;

    /// <summary>True from the start of the flight to the map until the start of the flight back.</summary>
    public bool IsGalaxyMapVisible { get; set; }

    private static MainSceneController Home => MainSceneController.Instance!;
    private static GalaxySceneController Map => GalaxySceneController.Instance!;
    private static SceneObject uiLayerGalaxyMap => Map.view.uiLayer;

    /// <summary>May be called from any menu, on the map as well.</summary>
    public static void GoToGalaxyScene()
    {
        MenuPanelController.CloseAllMenuPanels(MenuPanel.AnimationMode.Instant);
        if (Instance is { IsGalaxyMapVisible: false }) Departures.Instance?.ShowGalaxyScene();
    }

    /// <summary>Does what needs the player's eyes on their ship. From the map, the way leads home first.</summary>
    public static void AtHome(Action act)
    {
        if (Instance is not { IsGalaxyMapVisible: true } flight)
        {
            act();
            return;
        }
        MenuPanelController.CloseAllMenuPanels();
        Map.view.ReturnToShip();
        flight.Run(flight.OnceHome(act));
    }

    /// <summary>Does nothing while a flight is under way.</summary>
    public void ToggleTransition()
    {
        if (isToggeling) return;
        isToggeling = true;
        GuideController.Instance.guideDisabled = true;
        // One guide leads through here.
        if (GuideController.Instance.GetCurrentGuideType() != GuideType.PVP) GuideController.Instance.EndGuide();
        IsGalaxyMapVisible = !IsGalaxyMapVisible;
        Run(IsGalaxyMapVisible ? FlyToGalaxyMap() : FlyHome());
    }

    /// <summary>Flies home. Whoever asks for it while the map still comes near goes as soon as it is there.</summary>
    public void ReturnHome()
    {
        if (isToggeling) isCalledHome = IsGalaxyMapVisible;
        else ToggleTransition();
    }

    /// <summary>The map's menus make room while another ship is looked at.</summary>
    public void SetUILayerVisibility(bool state)
    {
        uiLayerGalaxyMap.AcceptsPointer = state;
        uiLayerGalaxyMap.Fade(state ? 1 : 0, FlightSeconds);
    }

    private IEnumerator FlyToGalaxyMap()
    {
        if (TutorialManager.tutorialing
            && TutorialManager.Instance.CurrentStep is TutorialStep.TapMissionButton or TutorialStep.TapSecondMission)
            TutorialManager.Instance.HideTutorialElements();
        Box camera = Home.focusCamera.Box;
        Stage.Tweens.Value(Object, camera.Depth, FarAway, FlightSeconds, depth => camera.Depth = depth);
        Home.uiCanvas.Object.Fade(0, CoverSeconds);
        yield return FadeCover(0, 1, CoverDelay);
        LeaveMenus();
        Home.TransitionedToGalaxyScene();
        ShowMenusOfHome(false);
        Map.TransitionedFromMainScene();
        uiLayerGalaxyMap.Active = true;
        uiLayerGalaxyMap.Alpha = 1;
        yield return Yielders.Pictures(Stage);
        transitionBlocker.Active = false;
        yield return Zoom(Nearest, galaxyMapInitialFOV);
        // A star chosen during the flight was placed for another distance.
        GalaxySceneView.Instance?.MakeRoom();
        camera.Depth = Home.CameraDepth;
        End();
    }

    private IEnumerator FlyHome()
    {
        galaxyMapInitialFOV = Map.gameCamera.FieldOfView;
        uiLayerGalaxyMap.Fade(0, CoverSeconds);
        FadeCover(0, 1, CoverDelay);
        yield return Zoom(galaxyMapInitialFOV, Nearest);
        Map.gameCamera.FieldOfView = galaxyMapInitialFOV;
        LeaveMenus();
        uiLayerGalaxyMap.Active = false;
        ShowMenusOfHome(true);
        Home.TransitionedFromGalaxyScene();
        MainSceneUIManager.Instance?.CheckUILayerEnable();
        Box camera = Home.focusCamera.Box;
        Stage.Tweens.Value(Object, FarAway, Home.CameraDepth, FlightSeconds, depth => camera.Depth = depth);
        Home.uiCanvas.Object.Fade(1, FlightSeconds);
        yield return FadeCover(1, 0, 0);
        transitionBlocker.Active = false;
        End();
    }

    /// <summary>One that has opened on the way would leave its gray over a display that nobody is in charge of any more.</summary>
    private static void LeaveMenus() => MenuPanelController.CloseAllMenuPanels();

    private IEnumerator OnceHome(Action act)
    {
        while (isToggeling) yield return null;
        if (!IsGalaxyMapVisible) act();
    }

    private void End()
    {
        isToggeling = false;
        GuideController.Instance.guideDisabled = false;
        if (!isCalledHome) return;
        isCalledHome = false;
        ToggleTransition();
    }

    private Tween FadeCover(float from, float to, float delay)
    {
        transitionBlocker.Active = true;
        transitionBlocker.Alpha = from;
        return transitionBlocker.Fade(to, CoverSeconds).After(delay);
    }

    private Tween Zoom(float from, float to)
    {
        // The map can be gone before the flight has ended.
        Camera camera = Map.gameCamera;
        camera.FieldOfView = from;
        return Stage.Tweens.Value(Object, from, to, FlightSeconds, degrees => camera.FieldOfView = degrees);
    }

    private static void ShowMenusOfHome(bool isShown)
    {
        SceneObject menus = Home.uiCanvas.Object;
        menus.AcceptsPointer = isShown;
        menus.Alpha = 0;
    }
}
