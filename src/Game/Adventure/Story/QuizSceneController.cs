namespace Orvane.Game.Adventure.Story;

/// <summary>Questions that only a human answers well.</summary>
public sealed class QuizSceneController : TempSingleton<QuizSceneController>, SceneControllerInterface, UIManagerInterface
{
    private static readonly PerRun<bool> isOnArrival = new();

    /// <summary>The player meets the questions while the game starts; otherwise an alarm brought them here.</summary>
    public static bool isReturning { get => isOnArrival.Value; set => isOnArrival.Value = value; }

    public SceneObject? GetMenuPanel() => Pending.Noted<SceneObject?>(null);
    public SceneObject? GetUICanvas() => Pending.Noted<SceneObject?>(null);

    public void LoadNextScene(string scene, string message, SceneLoad? operation = null)
    {
        Pending.Note();
        SharedManager.Instance.GoToSceneAsync(scene, message, operation: operation);
    }

    public View? GetCamera(CameraType cameraType) => Pending.Noted<View?>(null);
    public void PanCameraToTarget(SceneObject obj) => Pending.Note();

    public SceneObject? OpenMenuPanel(string templateName, Action<SceneObject?>? action = null) => Pending.Noted<SceneObject?>(null);
}
