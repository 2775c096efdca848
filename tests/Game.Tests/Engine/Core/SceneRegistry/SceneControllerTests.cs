/*
 * Checks scenes in a running game with a signed-in player. One test opens scenes that can show a
 * sample, and the other makes a scene change fail and finds the way back home.
 */
namespace Orvane.Game.Tests.Engine.Core.SceneRegistry;

public sealed class SceneControllerTests
{
    /// <summary>Each can be looked at by itself.</summary>
    [Fact]
    public void Every_scene_that_is_about_something_opens_about_its_sample()
    {
        Bench game = Player.AtHome(shipLevel: 3).WinPrizes().PlayAboard();
        // A scene qualifies if it has a template and something in that template implements
        // IHasSample. The hidden copy is made just to look inside.
        string[] scenes = [.. Enum.GetNames<GameSceneName>().Where(game.Stage.Templates.Has)
            .Where(scene => game.Stage.Templates.CreateHidden(scene).GetBelow<IHasSample>() != null)];
        // Without this an empty list would let the check of all scenes pass.
        Assert.NotEmpty(scenes);
        Assert.All(scenes, scene =>
        {
            game.Show(scene);
            game.Run(3);
            Assert.Equal(scene, game.Stage.Scenes.Active.Name);
            Assert.False(game.IsShown("AlertPanel(Clone)"), scene);
            Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
        });
    }

    [Fact]
    public void After_a_scene_that_cannot_be_loaded_the_player_can_still_start_the_game_again()
    {
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        // Sends errors from the stage to the game's log.
        game.Stage.OnError = game.Game.Log.Error;
        game.Show("CrewDisplayScene");
        game.Do(static () => GameController.LeaveFor("NowhereScene"));
        game.Run(3);
        // The failed change ends in an alert, whose button starts the game again.
        game.Click("AlertPanel(Clone)/button");
        game.RunUntilHome();
    }
}
