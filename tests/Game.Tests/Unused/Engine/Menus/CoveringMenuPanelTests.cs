namespace Orvane.Game.Tests.Engine.Menus;

public sealed class Chart : CoveringMenuPanel;

public sealed class CoveringMenuPanelTests
{
    private readonly Bench bench = Deck.Open(
        ("ChartPanel", """<Window component="Chart" at="left" size="300 200">Chart</Window>"""),
        ("StarPanel", """<Window component="Chart" SubMenuPanel="true" animationMode="Instant">Star</Window>"""));

    [Fact]
    public void What_lies_beneath_is_seen_again_when_the_menu_has_gone()
    {
        Chart lowest = Open("ChartPanel");
        Chart middle = Open("ChartPanel");
        Chart page = Open("StarPanel");
        Assert.Equal([0, 0, 1], new[] { lowest, middle, page }.Select(panel => panel.Object.Alpha));
        bench.Do(MenuPanelController.GoBack);
        Assert.Equal((0, 1), (lowest.Object.Alpha, middle.Object.Alpha));
        bench.Do(MenuPanelController.GoBack);
        Assert.Equal(1, lowest.Object.Alpha);
    }

    [Fact]
    public void A_page_takes_the_menu_along_that_it_belongs_to()
    {
        Chart chart = Open("ChartPanel");
        Chart page = Open("StarPanel");
        bench.Do(page.HandleClose);
        bench.Run(0.02f);
        Assert.False(chart.Exists() || page.Exists());
    }

    private Chart Open(string template)
    {
        Chart panel = bench.Ask(() => Deck.Of(bench).OpenMenuPanel(template)!.Get<Chart>()!);
        bench.Run(0.5f);
        return panel;
    }
}
