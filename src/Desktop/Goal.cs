using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Game.Home.Scene;
using Orvane.Game.Startup.Captains;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// The scene at which a run ends by itself, once it has stood for some
/// seconds; at home the ship arrives first. None: the player ends it.
/// </summary>
internal sealed class Goal(string? scene, float seconds)
{
    private SceneObject? standing;
    private double since;

    public bool IsReached(Stage stage)
    {
        // Nobody is here to choose a first ship.
        if (scene is not (null or nameof(GameSceneName.CreateRoleScene))) stage.Find<CreateRoleSceneController>()?.TakeWhatComes();
        if (stage.Scenes.Active != standing || stage.Find<MainSceneController>() is { gameReady: false })
        {
            standing = stage.Scenes.Active;
            since = stage.Clock.RealNow;
        }
        return standing.Name == scene && stage.Clock.RealNow >= since + seconds;
    }
}
