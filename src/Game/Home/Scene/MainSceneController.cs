namespace Orvane.Game.Home.Scene;

/// <summary>The player's ship at home: its camera, its sky and all that passes by.</summary>
public sealed partial class MainSceneController : TempSingleton<MainSceneController>, SceneControllerInterface
{
    public enum MainSceneState
    {
        Default = 0,

        /// <summary>The galaxy map, which is shown in the same scene and has a controller of its own.</summary>
        GalaxyMap = 1,
    }

    public MainSceneState currentMainSceneState;

    bool IScenePart.IsInCharge => currentMainSceneState == MainSceneState.Default;

    public SceneObject? GetMenuPanel() => Pending.Noted<SceneObject?>(null);
    public SceneObject? GetUICanvas() => Pending.Noted<SceneObject?>(null);
    public void LoadNextScene(string scene, string message, SceneLoad? operation = null) => Pending.Note();
    public View? GetCamera(CameraType cameraType) => Pending.Noted<View?>(null);
    public void PanCameraToTarget(SceneObject obj) => Pending.Note();
}
