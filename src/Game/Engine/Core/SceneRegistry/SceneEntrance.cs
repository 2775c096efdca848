namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>Leads to a scene by its controller, with what it is about: <c>CrateRewardSceneController.Enter(crate)</c>.</summary>
public static class SceneEntrance
{
    extension<TScene, TSubject>(TScene) where TScene : Component, SceneControllerInterface, IAbout<TSubject>
    {
        public static void Enter(TSubject subject, string message = "") =>
            GameController.LeaveFor($"{SceneOf(typeof(TScene))}", message, scene => scene.GetBelow<TScene>()!.Take(subject));
    }

    /// <summary>Without a name there the scene would have neither menus nor messages.</summary>
    private static GameSceneName SceneOf(Type controller) =>
        Enum.TryParse(controller.Name.Replace("Controller", "", StringComparison.Ordinal), out GameSceneName scene) ? scene
            : throw new InvalidOperationException($"{nameof(GameSceneName)} has no name for the scene of {controller.Name}.");
}
