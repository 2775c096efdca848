namespace Orvane.Game.Tests.Engine.Menus.Dropdowns;

public sealed class DropdownMenuTests
{
    private readonly Bench bench = Benches.ShippedWith(("SortBox", """<FilterList component="CrewSortTypeFilterDropdownMenu"/>"""));
    private readonly DropdownMenu menu;
    private readonly List<int> chosen = [];

    public DropdownMenuTests()
    {
        menu = bench.Open("SortBox").Get<DropdownMenu>()!;
        menu.cellClickedDelegate += chosen.Add;
    }

    private void Toggle(SortType current = SortType.ORD) => bench.Do(() => menu.OpenPanel(default, default, (int)current));

    [Fact]
    public void A_second_press_during_the_fade_is_ignored_and_a_later_one_closes()
    {
        Assert.False(bench.IsShown("SortBox(Clone)"));
        Toggle();
        bench.Run(0.05f);
        Toggle();
        bench.Run(0.2f);
        Assert.Equal(1, menu.Object.Alpha);
        Toggle();
        bench.Run(0.2f);
        Assert.False(bench.IsShown("SortBox(Clone)"));
    }

    [Fact]
    public void A_click_on_its_button_closes_it_however_long_that_takes()
    {
        Bench game = Player.AtHome(shipLevel: 5).PlayAboard();
        game.ShowPanel("CharacterInventoryMenuPanel");
        foreach (float seconds in new[] { 0.02f, 0.3f })
            foreach (bool opens in new[] { true, false })
            {
                SceneObject button = game.Named("equipFilterDropdownButton");
                Vector2 place = Vector2.Transform(new Vector2(button.Box.Rect.X, button.Box.Rect.Y) + button.Box.Rect.Size / 2,
                    button.Box.ToScreen);
                game.Stage.Pointer.Set(place, isDown: true);
                game.Run(seconds);
                game.Stage.Pointer.Set(place, isDown: false);
                game.Run(0.5f);
                Assert.Equal(opens, game.IsShown("equipFilterPanel"));
            }
    }

    [Fact]
    public void It_opens_at_the_current_choice_and_tells_only_taps()
    {
        Toggle(SortType.HP);
        bench.Run(0.2f);
        ScrollList list = menu.dropdownList;
        Assert.Equal("HP", list.RowOf((int)SortType.HP)!.GetBelow<Text>()!.Value);
        Assert.True(list.Scroll.Y > 0);

        SceneObject cell = list.RowOf((int)SortType.ATK)!;
        cell.Name = "attackCell";
        bench.Click("attackCell");
        float before = list.Scroll.Y;
        bench.Drag("attackCell", new Vector2(0, 40));
        bench.Run(0.2f);
        Assert.True(list.Scroll.Y < before);
        Assert.Equal([(int)SortType.ATK], chosen);
        Assert.Equal(1, menu.Object.Alpha);
    }
}
