namespace Orvane.Game.Adventure.Fights;

/// <summary>A fight of crew against crew, in waves.</summary>
public sealed class AdventureSceneController : TempSingleton<AdventureSceneController>, SceneControllerInterface
{
    /// <summary>What shakes when a crew member is hit: the landscape and the ground.</summary>
    public SceneObject? backgroundShaker, groundShaker;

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
