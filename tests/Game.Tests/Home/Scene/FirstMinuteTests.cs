using Orvane.Headless;

namespace Orvane.Game.Tests.Home.Scene;

public sealed class FirstMinuteTests
{
    [Fact]
    public void The_title_moves_on_to_the_ship_where_a_panel_opens_and_closes()
    {
        Bench game = Benches.Shipped();
        game.LoadScene("LoadingScene");
        Assert.Equal("Orvane", game.TextOf("nameText"));
        game.Run(2);
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        game.Click("shipButton");
        game.Run(0.5f);
        Assert.True(game.IsShown("ShipPanel(Clone)"));
        game.Click("closeButton");
        game.Run(0.5f);
        Assert.False(game.IsShown("ShipPanel(Clone)"));
        Assert.Equal(["MainScene", "menuOpen.ogg", "Click.ogg"], game.Sounds.Played);
        Assert.DoesNotContain(game.Log, line => line.Level > LogLevel.Info);
    }
}
