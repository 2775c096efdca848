namespace Orvane.Game.Battle.Scene;

/// <summary>Brings two ships together, starts their battle and leads the player home.</summary>
public sealed partial class BattleSceneController : TempSingleton<BattleSceneController>, SceneControllerInterface
{
    public SceneObject? GetMenuPanel() => Pending.Noted<SceneObject?>(null);
    public SceneObject? GetUICanvas() => Pending.Noted<SceneObject?>(null);

    public void LoadNextScene(string scene, string message, SceneLoad? operation = null)
    {
        Pending.Note();
        SharedManager.Instance.GoToSceneAsync(scene, message, operation: operation);
    }

    public View? GetCamera(CameraType cameraType) => Pending.Noted<View?>(null);
    public void PanCameraToTarget(SceneObject obj) => Pending.Note();
}
