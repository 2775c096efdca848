namespace Orvane.Game.Tests.Engine.Menus;

public sealed partial class MenuPanelTests
{
    [Fact]
    public void A_panel_from_the_background_opens_after_the_lines_that_follow_the_call()
    {
        List<string> order = [];
        bench.Do(() =>
        {
            MenuPanelController.OpenChinaMenuPanel("ShelfPanel", Deck.GetMenuPanel(), item => order.Add(item!.Name));
            MenuPanelController.OpenChinaMenuPanel("NoSuchPanel", Deck.GetMenuPanel(), item => order.Add(item?.Name ?? "none"));
            order.Add("next line");
        });
        bench.Run(0.3f);
        Assert.Equal(["next line", "ShelfPanel(Clone)", "none"], order);
        Assert.True(bench.IsShown("ShelfPanel(Clone)"));
    }
}
