namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>A scene that is one canvas, and its own display.</summary>
public abstract class CanvasSceneController<T> : TempSingleton<T>, SceneControllerInterface, UIManagerInterface
    where T : CanvasSceneController<T>
{
    public SceneObject canvas = null!;

    /// <summary>In scenes whose menu panels lie over something that can be pressed.</summary>
    public GreyScreen? uiGreyScreen;

    private readonly WayOut wayOut = new();

    public SceneObject? GetMenuPanel() => canvas;
    public SceneObject? GetUICanvas() => canvas;
    public View? GetCamera(CameraType cameraType) => null;
    public void PanCameraToTarget(SceneObject obj) => throw new NotSupportedException("Nothing can be moved in this scene.");

    /// <summary>Only the first call counts. What the next scene needs to know of a battle is kept.</summary>
    public virtual void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null)
    {
        if (!wayOut.Take(scene)) return;
        SharedManager.Instance.GoToSceneAsync(scene, message, tell: tell);
    }

    public void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel) =>
        uiGreyScreen?.Attend(isVisible, menuEvent, panel);

    public virtual void HandleEscapeButtonPress() { }
}
