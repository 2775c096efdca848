using Orvane.Game.Settings.Diagnostics;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Settings.Diagnostics;

public sealed class DebugMenuPanelTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Layers_are_only_remembered_where_there_is_a_ship(bool isHome)
    {
        Bench game = isHome ? new HomeVisit().Game : Benches.Shipped();
        if (isHome) game.ShowPanel(nameof(DebugMenuPanel));
        else game.Open(nameof(DebugMenuPanel)).Get<DebugMenuPanel>()!.ShowMenu();
        game.Run(0.5f);
        game.Click("characterLayerToggle");
        Assert.Equal(isHome, game.Stage.Platform.Prefs.Has("character_layer"));
    }
}
