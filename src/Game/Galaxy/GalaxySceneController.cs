using Orvane.Game.Galaxy.Map;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Galaxy;

/// <summary>The galaxy map, which is a second view of the home scene: its stars, ships and camera.</summary>
public sealed partial class GalaxySceneController : TempSingleton<GalaxySceneController>, SceneControllerInterface
{
    /// <summary>By star system.</summary>
    public readonly Dictionary<int, SystemNodeEntity> systemNodeEntitiesDictionary = [];

    /// <summary>By marker. One whose entity has gone may still be here.</summary>
    public readonly Dictionary<int, GalaxyMarkerEntity> systemMarkerEntitiesDictionary = [];

    /// <summary>The map stands, so that new markers can be put on it.</summary>
    public bool galaxyMapInitialized { get; private set; }

    bool IScenePart.IsInCharge => MainSceneController.Instance is { currentMainSceneState: MainSceneController.MainSceneState.GalaxyMap };

    public SceneObject? GetMenuPanel() => Pending.Noted<SceneObject?>(null);
    public SceneObject? GetUICanvas() => Pending.Noted<SceneObject?>(null);

    public void LoadNextScene(string scene, string message, SceneLoad? operation = null)
    {
        Pending.Note();
        SharedManager.Instance.GoToSceneAsync(scene, message, operation: operation);
    }

    public View? GetCamera(CameraType cameraType) => Pending.Noted<View?>(null);
    public void PanCameraToTarget(SceneObject obj) => throw new NotSupportedException("The galaxy map pans to no objects.");

    /// <summary>Shows new markers and renews those that stand already.</summary>
    public void CreateAndUpdateMarkers(List<OvSystemMarker> markers) => Pending.Note();

    /// <summary>Leaves for the questions that only a human answers well.</summary>
    public void TriggerAlarm() => Pending.Note();
}
