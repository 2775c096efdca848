/*
 * Follows menu panels through opening, going back, closing and culling. The constructor builds a
 * container on a canvas, gives it a frame for its panels and registers a Listener as the scene's
 * controller, all before a test opens its first panel. The tests drive the static
 * MenuPanelController and let the bench run whenever a change needs time to show.
 */
using Orvane.Game.Engine.Layer.Menus;
using Orvane.Game.Engine.Layer.Scenes;
using Orvane.Headless;

namespace Orvane.Game.Tests.Engine.Layer;

public sealed class LayerMenuTests
{
    /// <summary>
    /// ChartPanel uses the engine's animator and so takes time to leave, while StarPanel is Instant
    /// and is gone after a single short run.
    /// </summary>
    private readonly Bench bench = Benches.ShippedWith(
        ("ChartPanel", """<Window component="ChartPanel" shouldUseEngineAnimator="true">Chart</Window>"""),
        ("StarPanel", """<Window component="StarPanel" SubMenuPanel="true" animationMode="Instant">Star</Window>"""),
        ("Frame", """<Box at="fill"/>"""));

    private readonly Listener listener = new();
    private readonly MenuPanelContainer container;

    public LayerMenuTests()
    {
        container = bench.Stage.Create("canvas").Add<Canvas>().Object.Add<MenuPanelContainer>();
        container.safeAreaContainer = bench.Stage.Templates.Get("Frame");
        GameSceneController.RegisterUIController(listener);
    }

    [Fact]
    public void Going_back_shows_the_panel_beneath_and_closing_closes_them_all()
    {
        SceneObject chart = MenuPanelController.OpenMenuPanel<ChartPanel>(container)!;
        // A second panel of the same kind is refused with null unless duplicates are allowed by
        // the further argument, as the culling test does.
        Assert.Null(MenuPanelController.OpenMenuPanel<ChartPanel>(container));
        bench.Run(0.5f);
        SceneObject star = MenuPanelController.OpenMenuPanel<StarPanel>(container)!;
        Assert.Equal((0, "StarPanel"), (chart.Alpha, HierarchyController.GetTopHierarchyName()));
        MenuPanelController.GoBack();
        bench.Run(0.02f);
        Assert.Equal((false, 1, true), (star.Exists(), chart.Alpha, chart.Get<ChartPanel>()!.isFocused));

        star = MenuPanelController.OpenMenuPanel<StarPanel>(container)!;
        // Closing from the upper panel takes the chart beneath along, whereas GoBack removed only
        // the star.
        star.Get<StarPanel>()!.HandleClose();
        bench.Run(0.02f);
        Assert.Equal((false, false, 0), (star.Exists(), chart.Exists(), container.Object.Children.Count));
        // The chart is the last to be reported, so the lowest panel closes last.
        Assert.Equal("Closed ChartPanel", listener.Heard[^1]);
    }

    [Fact]
    public void A_panel_moves_out_before_it_goes()
    {
        SceneObject chart = MenuPanelController.OpenMenuPanel<ChartPanel>(container)!;
        bench.Run(0.5f);
        MenuPanelController.GoBack();
        // The controller counts the panel as closed at once, though its object lives on while it
        // moves out: still there after 0.4 seconds, gone after 0.6.
        Assert.False(MenuPanelController.IsMenuPanelOpen);
        bench.Run(0.4f);
        Assert.True(chart.Exists());
        bench.Run(0.2f);
        Assert.False(chart.Exists());
    }

    [Fact]
    public void Nothing_opens_without_a_template_or_against_the_scenes_will()
    {
        // HomelessPanel carries no MenuPanel attribute, so no template can be named for it. The
        // result is null and one logged error.
        Assert.Null(MenuPanelController.OpenMenuPanel<HomelessPanel>(container));
        Assert.Contains("HomelessPanel", Assert.Single(bench.Log, line => line.Level == LogLevel.Error).Text);
        MenuPanelController.AllowMenuPanelOpening = false;
        Assert.Null(MenuPanelController.OpenMenuPanel<ChartPanel>(container));
        Assert.Null(MenuPanelController.CreateMenuPanel("ChartPanel", container));
    }

    [Fact]
    public void What_lies_beneath_a_panel_that_covers_it_is_not_seen()
    {
        SceneObject[] panels = [.. Enumerable.Range(0, 3).Select(_ => MenuPanelController.OpenMenuPanel<ChartPanel>(container, true)!)];
        ChartPanel middle = panels[1].Get<ChartPanel>()!;
        middle.shouldTriggerCull = true;
        MenuPanelController.CalculateCulling(middle);
        // Only what lies below the middle panel is hidden; the middle one and the one above it
        // keep their alpha of 1.
        Assert.Equal([0, 1, 1], panels.Select(panel => panel.Alpha));
    }
}
