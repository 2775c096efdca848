using Orvane.Headless;

namespace Orvane.Game.Tests.Home.Scene;

public sealed class FirstMinuteTests
{
    [Fact]
    public void At_home_a_panel_opens_and_closes()
    {
        Bench game = Benches.Shipped();
        game.LoadScene("MainScene");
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
