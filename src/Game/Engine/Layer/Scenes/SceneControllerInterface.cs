namespace Orvane.Game.Engine.Layer.Scenes;

/// <summary>What the engine layer may ask of a scene.</summary>
public interface SceneControllerInterface
{
    SceneObject? GetUICanvas(CanvasType canvasType);

    /// <summary>The message is shown on the way; the scene may be loading already.</summary>
    void LoadNextScene(string scene, string message, SceneLoad? operation);

    void ReloadGame();
    Camera? GetCamera(CameraType cameraType);
}
