namespace Orvane.Game.Galaxy;

/// <summary>The galaxy map, which is a second view of the home scene: its stars, ships and camera.</summary>
public sealed partial class GalaxySceneController : TempSingleton<GalaxySceneController>, SceneControllerInterface
{
    public SceneObject? GetMenuPanel() => Pending.Noted<SceneObject?>(null);
    public SceneObject? GetUICanvas() => Pending.Noted<SceneObject?>(null);
    public void LoadNextScene(string scene, string message, SceneLoad? operation = null) => Pending.Note();
    public View? GetCamera(CameraType cameraType) => Pending.Noted<View?>(null);
    public void PanCameraToTarget(SceneObject obj) => Pending.Note();
}
