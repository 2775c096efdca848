using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Engine.Menus;

public sealed class PanelSampleTests
{
    /// <summary>What a player owns fills every menu that there is.</summary>
    [Fact]
    public void Every_menu_opens_about_its_sample()
    {
        Bench game = new HomeVisit().Game;
        DiskFiles shipped = new(Path.Combine(AppContext.BaseDirectory, "content"));
        string[] panels = [.. shipped.List("templates")
            .Where(static file => file.EndsWith(".xml") && !file.Contains("/Parts/") && file.Count('/') > 1)
            .Select(static file => Path.GetFileNameWithoutExtension(file)).Where(game.IsPanel)];
        Assert.NotEmpty(panels);
        Assert.All(panels, panel =>
        {
            game.ShowPanel(panel);
            game.Do(() => Assert.NotNull(MenuPanelController.GetVisibleMenuPanel()));
            game.Do(MenuPanelController.CloseAllMenuPanels);
            game.Run(1);
            Assert.DoesNotContain(game.Log, line => line.Level == LogLevel.Error);
        });
    }
}
