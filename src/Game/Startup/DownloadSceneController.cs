namespace Orvane.Game.Startup;

/// <summary>The loading scene: the way from the start of the game, or from a failure, to the first scene to play in.</summary>
public sealed class DownloadSceneController : TempSingleton<DownloadSceneController>, SceneControllerInterface, UIManagerInterface
{
    private static readonly PerRun<bool> isSceneComplete = new();

    /// <summary>A scene that was loaded in the background waits for this before it begins.</summary>
    public static bool sceneComplete { get => isSceneComplete.Value; set => isSceneComplete.Value = value; }

    public SceneObject? GetMenuPanel() => GetUICanvas();
    public SceneObject? GetUICanvas() => Pending.Noted<SceneObject?>(null);

    public void LoadNextScene(string scene, string message, SceneLoad? operation = null)
    {
        Pending.Note();
        SharedManager.Instance.GoToSceneAsync(scene, message, operation: operation);
    }

    public View? GetCamera(CameraType cameraType) => null;
    public void PanCameraToTarget(SceneObject obj) => throw new NotSupportedException("The loading scene has no camera.");

    public void UpdateUI() { }
    public SceneObject? OpenMenuPanel(string templateName, Action<SceneObject?>? action = null) => Pending.Noted<SceneObject?>(null);
    public void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel) { }
    public ServerLoadIcon? GetServerLoadIcon() => null;
    public void UpdateAllResourcePanels() { }
    public void HandleEscapeButtonPress() => Pending.Note();
    public void HandleEnterButtonPress() { }
    public void HandleBackspaceButtonPress() { }
    public void HandleTabButtonPress() { }
    public void BattlePassProgressUpdate() => Pending.Note();
    public void SetUIState(bool state) { }

    /// <summary>The account button, for a player who put the panel away; a click brings it back.</summary>
    public void ShowAuthenticationButton(bool show, SceneObject? panel) => Pending.Note();
}
