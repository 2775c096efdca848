namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>What code that runs in several scenes may ask of the current one.</summary>
public interface SceneControllerInterface : IScenePart
{
    /// <summary>The object below which menu panels are created.</summary>
    SceneObject? GetMenuPanel();

    /// <summary>The object of the canvas that holds the scene's menus.</summary>
    SceneObject? GetUICanvas();

    /// <summary>Leaves for another scene; the message is shown on the way.</summary>
    /// <param name="tell">Tells the other scene what it has to know before anything there wakes.</param>
    void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null);

    /// <summary>
    /// The scene has taken the place of the last one, and the player may see it. One that isn't ready opens later by itself.
    /// </summary>
    void OpenCurtain() => AlertController.ToggleTransitionScreen(false);

    /// <summary>What comes of it when the player closes the game now, in words for them; null when nothing does.</summary>
    string? PriceOfClosing => null;

    View? GetCamera(CameraType cameraType);

    /// <summary>Brings an object into view. Scenes without a movable camera throw.</summary>
    void PanCameraToTarget(SceneObject obj);
}
