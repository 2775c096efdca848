/*
 * Checks how GameController finds the current scene and the controller that answers for it. Helm
 * is a minimal controller that can be placed in the markup of a scene, and its IsInCharge decides
 * whether it is the one returned. The bench gets three small scenes, which the tests load by name.
 */
namespace Orvane.Game.Tests.Engine.Core.SceneRegistry;

/// <summary>Stands in for a scene's controller, or for one of two that take turns.</summary>
public sealed class Helm : Component, SceneControllerInterface
{
    /// <summary>
    /// True unless the markup or a test says otherwise, so a lone Helm is in charge.
    /// </summary>
    public bool IsInCharge { get; set; } = true;
    public SceneObject? GetMenuPanel() => null;
    public SceneObject? GetUICanvas() => null;
    public void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null) { }
    public View? GetCamera(CameraType cameraType) => null;
    public void PanCameraToTarget(SceneObject obj) { }
}

public sealed class SceneRegistryTests
{
    /// <summary>
    /// MainScene holds two controllers of which "map" starts out of charge, mainscene2 has one, and
    /// BattleScene has none.
    /// </summary>
    private readonly Bench bench = Benches.With(
        ("MainScene", """<Box><Helm name="ship"/><Helm name="map" isInCharge="false"/></Box>"""),
        ("mainscene2", "<Helm/>"), ("BattleScene", "<Box/>"));

    [Fact]
    public void The_controller_in_charge_of_the_current_scene_answers()
    {
        bench.LoadScene("MainScene");
        Helm ship = bench.Named("ship").Get<Helm>()!;
        Helm map = bench.Named("map").Get<Helm>()!;
        Assert.Equal(GameSceneName.MainScene, GameController.CurrentScene);
        Assert.Same(ship, GameController.CurrentSceneController);

        ship.IsInCharge = false;
        map.IsInCharge = true;
        // The answer follows the flags without a new scene being loaded, so it must not be
        // remembered from the first call.
        Assert.Same(map, GameController.CurrentSceneController);

        bench.LoadScene("BattleScene");
        Assert.Null(GameController.CurrentSceneController);
    }

    [Fact]
    public void A_scene_that_the_game_does_not_know_has_no_controller()
    {
        bench.LoadScene("mainscene2");
        Assert.Equal(GameSceneName.Unknown, GameController.CurrentScene);
        // Its Helm is in charge, yet a scene whose name maps to Unknown gets no controller.
        Assert.Null(GameController.CurrentSceneController);
    }
}
