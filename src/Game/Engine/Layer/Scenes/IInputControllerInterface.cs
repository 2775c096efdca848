/*
 * Converts touch and tracked pointer positions into world, grid or canvas coordinates;
 * GameSceneController holds the current implementation.
 */
namespace Orvane.Game.Engine.Layer.Scenes;

/// <summary>Where the pointer is, in the spaces of a scene.</summary>
public interface IInputControllerInterface
{
    SceneObject? MouseTracker { get; }
    Vector3 MousePositionInWorld { get; }
    Vector3 GetTouchPositionInCurrentScene(Vector2 touchPos);
    Vector3 GetGridRayCastPositionInCurrentScene();
    /// <summary>
    /// Takes no touch point, because it starts from the tracked world position.
    /// </summary>
    Vector2 GetCanvasPositionFromCurrentTrackedWorldPos(Camera mainWorldCamera, Box targetCanvasRectTransform);
    Vector2 GetCanvasPositionFromCurrentTouchPos(Vector2 TouchPosition, Camera mainWorldCamera, Box targetCanvasRectTransform);
}
