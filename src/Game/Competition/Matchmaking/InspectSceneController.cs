namespace Orvane.Game.Competition.Matchmaking;

/// <summary>The scene where the player looks at another ship, before a battle or out of interest.</summary>
public sealed class InspectSceneController : TempSingleton<InspectSceneController>, SceneControllerInterface
{
    /// <summary>The scene's canvases.</summary>
    public SceneObject[] canvas = [];

    public MatchmakingController matchmakingController = null!;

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
