namespace Orvane.Game.Engine.Layer.Scenes;

/// <summary>
/// Who controls the scene, as far as the engine layer asks. The game's own scenes are found through the game's registry and
/// are not registered here.
/// </summary>
public static class GameSceneController
{
    private static readonly PerRun<SceneControllerInterface?> _currentSceneController = new();
    private static readonly PerRun<UIControllerInterface?> _currentUIController = new();
    private static readonly PerRun<IInputControllerInterface?> _currentInputController = new();

    public static SceneControllerInterface? CurrentSceneController { get => _currentSceneController.Value; set => _currentSceneController.Value = value; }
    public static UIControllerInterface? CurrentUIController { get => _currentUIController.Value; set => _currentUIController.Value = value; }
    public static IInputControllerInterface? CurrentInputController { get => _currentInputController.Value; set => _currentInputController.Value = value; }

    public static void RegisterSceneController(SceneControllerInterface? sceneController) => CurrentSceneController = sceneController;
    public static void RegisterUIController(UIControllerInterface? uiController) => CurrentUIController = uiController;
    public static void RegisterInputController(IInputControllerInterface? inputController) => CurrentInputController = inputController;
}
