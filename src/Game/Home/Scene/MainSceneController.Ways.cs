using Orvane.Game.Adventure.Story;
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Sky;

namespace Orvane.Game.Home.Scene;

/// <summary>The ways out of the home scene, and to the galaxy map in it.</summary>
public partial class MainSceneController
{
    public void GoToScene(string scene, string message) => LoadNextScene(scene, message);

    public void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null)
    {
        SharedManager.Instance.DoFadePanel(uiManager.uiLayer, 0, 0.5f);
        SharedManager.Instance.DoFadePanel(uiManager.foreLayer, 0, 0.5f);
        uiManager.PutEverythingDown();
        uiManager.DeactivateAllMenus();
        panningDisabled = zoomingDisabled = true;
        Object.Get<PassingShips>()!.StopListening();
        uiManager.AllowMainSceneUpdate();
        SharedManager.Instance.GoToSceneAsync(scene, message, tell: tell);
    }

    /// <summary>After a mission, the curtain waits for the galaxy map.</summary>
    public void OpenCurtain()
    {
        if (!returningFromMission) AlertController.ToggleTransitionScreen(false);
    }

    /// <summary>The ship and the display no longer hear of the pointer.</summary>
    public void DisableControls()
    {
        viewPort.Interactable = viewPort.AcceptsPointer = false;
        uiManager.SetUIState(false);
    }

    /// <summary>Brings the questions by which the server finds out whether a human plays.</summary>
    public void TriggerAlarm()
    {
        DisableControls();
        uiManager.DisableCameraControls();
        QuizAlarm.SummonToQuiz(this);
    }

    /// <summary>Lets the display hear the pointer, or not.</summary>
    public void ToggleRaycasters(bool active) => uiCanvas.Object.AcceptsPointer = foreCanvas.Object.AcceptsPointer = active;

    /// <summary>The galaxy map has taken the scene over.</summary>
    public void TransitionedToGalaxyScene()
    {
        currentMainSceneState = MainSceneState.GalaxyMap;
        warpBackground.Active = warpEffect.Active = zoomEffect.Object.Active = mainSceneContainer.Active = false;
        galaxyMapContainer?.Active = true;
    }

    /// <summary>The galaxy map has handed the scene back.</summary>
    public void TransitionedFromGalaxyScene()
    {
        currentMainSceneState = MainSceneState.Default;
        mainSceneContainer.Active = true;
        galaxyMapContainer?.Active = false;
        BattleManager.Instance.ClearBattleData();
        warpBackground.Active = warpEffect.Active = zoomEffect.Object.Active = false;
        WakeCrew();
        playerShipEntity?.Object?.Alpha = 1;
        SeeShip(currentScale, 0);
        UpdateShipZoomEffect();
        SoundManager.Instance.PlayMusic(Music);
        Departures.Instance!.galaxyButtonDisabled = false;
        ToggleRaycasters(true);
    }
}
