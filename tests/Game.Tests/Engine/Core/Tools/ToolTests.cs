/*
 * Opens the debug menu on a bench without a ship and clicks its layer toggle, to check that the
 * click leaves no "character_layer" entry in the preferences.
 */
using Orvane.Game.Settings.Diagnostics;
using Orvane.Headless;

namespace Orvane.Game.Tests.Engine.Core.Tools;

public sealed partial class ToolTests
{
    private readonly Bench bench = Benches.ShippedWith(("Film", """<Box><Camera name="camera"/><CinematicsObject name="film"/></Box>"""));

    [Fact]
    public void Layers_are_only_remembered_where_there_is_a_ship()
    {
        bench.Open("DebugMenuPanel").Get<DebugMenuPanel>()!.ShowMenu();
        bench.Run(0.5f);
        bench.Click("characterLayerToggle");
        Assert.False(bench.Stage.Platform.Prefs.Has("character_layer"));
    }
}
