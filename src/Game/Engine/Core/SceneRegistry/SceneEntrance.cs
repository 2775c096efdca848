namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>Leads to a scene by its controller, with what it is about: <c>CrateRewardSceneController.Enter(crate)</c>.</summary>
public static class SceneEntrance
{
    extension<TScene, TSubject>(TScene) where TScene : Component, SceneControllerInterface, IAbout<TSubject>
    {
        public static void Enter(TSubject subject, string message = "") =>
            GameController.LeaveFor(typeof(TScene).Name.Replace("Controller", "", StringComparison.Ordinal), message,
                scene => scene.GetBelow<TScene>()!.Take(subject));
    }
}
