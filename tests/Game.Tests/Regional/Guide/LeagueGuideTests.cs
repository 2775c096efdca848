/*
 * Follows the guide that leads newcomers through the league, once to its end and once broken off
 * and taken up again. Visit brings a player home with the guide not yet done and checks that it
 * has started. GoOnTo then reads on through the explanations until an action is asked for, and
 * Step tells how far the guide has come. While the guide waits for a certain click, other buttons
 * can't be clicked, so a test has to follow its order.
 */
using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Game.Engine.Menus;
using Orvane.Game.Regional.Guide;
using Orvane.Game.Regional.League;
using Orvane.Headless;

namespace Orvane.Game.Tests.Regional.Guide;

/// <summary>Newcomers are shown around the league.</summary>
public sealed class LeagueGuideTests(SharedRegion region) : IClassFixture<SharedRegion>
{
    private readonly RestartingServer server = region.Server;

    [Fact]
    public void Whoever_does_as_told_sees_the_league_and_its_ship_and_is_left_alone_then()
    {
        Bench game = Visit(Player.AtHome(shipLevel: 4, server));
        // The guide blocks what it doesn't point to, and the bench reports a blocked click with an
        // exception.
        Assert.Throws<BenchException>(() => game.Click("missionsButton"));
        game.Click("newLeagueButton");
        GoOnTo(game, "gameButton");
        game.Click("gameButton");
        game.Run(1);
        game.Click("confirmButton");
        game.Run(1);
        game.Click("enterButton");
        game.RunUntilShown("guideDescText");
        Assert.Equal(nameof(GameSceneName.LeagueMainScene), game.Stage.Scenes.Active.Name);
        GoOnTo(game, "");
        Assert.Equal(16, Step(game));
        // Can be clicked again because the guide is over and no longer holds the screen.
        game.Click("tianlongzuoButton");
    }

    [Fact]
    public void Whoever_closes_what_is_explained_has_the_screen_and_goes_on_there_later()
    {
        Bench game = Visit(Player.AtHome(shipLevel: 4, server));
        game.Click("newLeagueButton");
        game.Run(2);
        game.Click("nextGuideStepButton");
        int step = Step(game);
        game.Do(MenuPanelController.CloseAllMenuPanels); // as the escape key does
        game.Run(1);
        Assert.False(game.IsShown("guideDescText"));
        game.Click("newLeagueButton");
        game.Run(2);
        Assert.True(game.IsShown("guideDescText"));
        // Closing the menus doesn't lose the place: the guide goes on at the same step, neither
        // from the start nor one further.
        Assert.Equal(step, Step(game));
        game.Click("skipGuideButton");
        game.Run(1);
        game.Click("closeButton");
        // Skipping lasts: even when the league is closed and time has passed, the guide doesn't
        // come back.
        game.Run(2);
        Assert.False(game.IsShown("guideDescText"));
    }

    /// <summary>At home, as somebody who doesn't know the league yet.</summary>
    private static Bench Visit(Player player)
    {
        Bench game = player.PlayAboard();
        // Marks the guide as not completed. This has to happen before the main scene is shown, as
        // the guide is expected to start there.
        game.Stage.Platform.Prefs.Set(ChinaGuideManager.CompleteKey, 0);
        game.Do(static () =>
            ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.ChinaLeagueMainData,
                static _ => { }, "0", isautoClose: true));
        game.Settle();
        game.Show("MainScene");
        game.Run(1);
        Assert.True(game.IsShown("guideDescText"));
        return game;
    }

    /// <summary>Reads what is explained until the player has to do something.</summary>
    private static void GoOnTo(Bench game, string button)
    {
        // Gives the first explanation two seconds to appear, then clicks on for as long as there
        // is a button to do so.
        for (game.Run(2); game.IsShown("nextGuideStepButton"); game.Run(1)) game.Click("nextGuideStepButton");
        // The name isn't clicked here, it only tells what to expect: with one, the guide still
        // explains what to press; with none, it has to be gone.
        Assert.Equal(button.Length > 0, game.IsShown("guideDescText"));
    }

    private static int Step(Bench game) => game.Ask(() => ChinaGuideManager.Instance.CurrentStep);
}
