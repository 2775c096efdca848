namespace Orvane.Game.Tests.Engine.Menus;

public sealed class Locker : MenuPanel
{
    public List<bool> Focus { get; } = [];
    public bool HasArrived { get; private set; }
    public override void OnMenuPanelFocus(bool isFocused) => Focus.Add(isFocused);
    public override void OpenAnimationFinished() => HasArrived = true;
}

/// <summary>Cannot be shown.</summary>
public sealed class Jammed : MenuPanel
{
    public override void ShowMenu()
    {
        base.ShowMenu();
        throw new InvalidOperationException("It is stuck.");
    }
}

public sealed partial class MenuPanelTests
{
    private readonly Bench bench = Deck.Open(
        ("LockerPanel", """<Window component="Locker" at="left" shift="20 30" size="300 200">Locker</Window>"""),
        ("ShelfPanel", """<Window component="Locker" back="BackButtonPressed">Shelf</Window>"""),
        ("Jammed", """<Window component="Jammed">Jammed</Window>"""),
        ("FormPanel", """
            <Window component="Locker">Form
              <TextField id="nameField?" size="100 20"/><Choice at="top" size="80 20" keys="Level|Name"/>
            </Window>
            """),
        ("NotePanel", """
            <Window component="Locker" animationMode="Instant" allowCameraInput="true" shouldHideInventory="false">Note</Window>
            """));

    private Deck Deck => Deck.Of(bench);

    private Locker Open(string template)
    {
        Locker panel = bench.Ask(() => Deck.OpenMenuPanel(template)!.Get<Locker>()!);
        bench.Run(0.3f);
        return panel;
    }

    [Fact]
    public void The_panel_beneath_has_the_focus_again_when_the_one_above_closes()
    {
        Locker locker = Open("Home/LockerPanel");
        Locker shelf = Open("ShelfPanel");
        bench.Click("backButton");
        Assert.Equal([true, false, true], locker.Focus);
        Assert.Equal([true, false], shelf.Focus);
        Assert.True(shelf.Exists());
        bench.Run(1);
        Assert.False(shelf.Exists());
        Assert.Equal(["True Opened Locker", "True Opened Shelf", "True Closed Locker"], Deck.Told);

        Deck.Told.Clear();
        bench.Click("closeButton");
        Assert.Equal(["False Closed Locker", "False Closed Locker"], Deck.Told);
        Assert.Equal(0, bench.Ask(UIHierarchyController.NumberOfElementsInHierarchy));
    }

    [Fact]
    public void A_panel_slides_to_the_place_that_its_template_gives_it()
    {
        Locker panel = bench.Ask(() => Deck.OpenMenuPanel("LockerPanel")!.Get<Locker>()!);
        bench.Run(0.05f);
        Assert.False(panel.HasArrived);
        Assert.True(panel.Box.Position.Y < 0);
        bench.Run(0.3f);
        Assert.True(panel.HasArrived);
        Assert.Equal(new Vector2(20 - 320, 30), panel.Box.Position);
    }

    [Fact]
    public void The_close_button_of_a_panel_with_a_way_back_closes_all()
    {
        Locker root = Open("LockerPanel");
        Open("NotePanel");
        bench.Click("NotePanel(Clone)/closeButton");
        bench.Run(0.6f);
        Assert.Same(root, bench.Ask(MenuPanelController.GetVisibleMenuPanel));

        Open("ShelfPanel");
        bench.Click("ShelfPanel(Clone)/closeButton");
        bench.Run(0.6f);
        Assert.Null(bench.Ask(MenuPanelController.GetVisibleMenuPanel));
        Assert.Empty(Deck.GetMenuPanel()!.Children);
    }

    [Fact]
    public void A_leaving_panel_takes_no_second_press()
    {
        Open("LockerPanel");
        Locker above = Open("ShelfPanel");
        int ended = 0;
        bench.Do(() => above.CloseMenu(() => ended++));
        bench.Do(above.HandleClose);
        bench.Do(() => above.CloseMenu(() => ended++));
        bench.Run(0.02f);
        Assert.Throws<BenchException>(() => bench.Click("backButton"));
        bench.Run(0.6f);
        Assert.Equal(2, ended);
        Assert.Equal("Locker", bench.Ask(MenuPanelController.GetVisibleMenuPanel)!.titleText!.Value);
    }

    [Fact]
    public void Panels_that_were_never_shown_count_for_the_inventory_only()
    {
        Locker hidden = bench.Ask(() => MenuPanelController.CreateMenuPanel("LockerPanel", Deck.GetMenuPanel())!.Get<Locker>()!);
        Assert.False(bench.Ask(() => MenuPanelController.IsMenuPanelOpen));
        Assert.True(bench.Ask(() => MenuPanelController.ShouldHideInventory && MenuPanelController.IsCameraPlayerInputAllowed));
        Open("NotePanel");
        Assert.True(bench.Ask(() => MenuPanelController.IsMenuPanelOpen && MenuPanelController.IsCameraPlayerInputAllowed));

        bench.Do(hidden.CloseMenu);
        bench.Run(0.1f);
        Assert.False(hidden.Exists());
        Assert.False(bench.Ask(() => MenuPanelController.ShouldHideInventory));
    }

    [Fact]
    public void While_panels_may_not_open_callers_get_none()
    {
        Open("LockerPanel");
        bench.Do(() =>
        {
            MenuPanelController.AllowMenuPanelOpening = false;
            Assert.Null(MenuPanelController.OpenMenuPanel("ShelfPanel", null));
        });
        Assert.Equal(1, bench.Ask(UIHierarchyController.NumberOfElementsInHierarchy));
    }

    [Fact]
    public void Escape_closes_one_panel_after_the_other_and_then_asks_the_scene()
    {
        bench.Do(() => _ = OvsInputManager.Instance);
        Open("LockerPanel");
        Open("NotePanel");
        Deck.Told.Clear();
        for (int i = 0; i < 3; i++)
        {
            bench.Press(Key.Escape);
            bench.Run(0.1f);
        }
        Assert.Equal(["True Closed Locker", "False Closed Locker", "False Closed Locker", "Escape"], Deck.Told);
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.F1)]
    public void A_key_that_cancels_closes_a_list_and_then_its_panel_also_while_the_player_writes_there_and_a_letter_never_does(Key key)
    {
        bench.Do(() => _ = OvsInputManager.Instance);
        Locker form = Open("FormPanel");
        bench.Do(() => OvsKeyBindings.Instance.SaveAction("Quit/Cancel", [key], [Key.Q]));
        Dropdown list = form.Object.GetBelow<Dropdown>()!;
        bench.Do(list.Show);
        Assert.True(list.IsOpen);
        bench.Press(key);
        bench.Run(0.6f);
        Assert.Equal((false, true), (list.IsOpen, form.Exists()));
        bench.Click("nameField");
        bench.Press(Key.Q);
        bench.Run(0.6f);
        Assert.True(form.Exists());
        bench.Press(key);
        bench.Run(0.6f);
        Assert.False(form.Exists());
    }

    [Fact]
    public void A_panel_that_fails_does_not_stay_in_the_way()
    {
        Locker locker = Open("LockerPanel");
        bench.Do(() => Assert.Null(Jammed.Open()));
        bench.Run(0.1f);
        Assert.Same(locker, bench.Ask(MenuPanelController.GetVisibleMenuPanel));
        Assert.True(locker.isFocused);
        Assert.Single(bench.Log, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void Two_hundred_panels_leave_nothing_behind()
    {
        Open("LockerPanel").CloseMenu();
        bench.Run(1);
        int before = Count();
        for (int i = 0; i < 200; i++)
        {
            Locker panel = Open(i % 3 == 0 ? "NotePanel" : i % 3 == 1 ? "ShelfPanel" : "LockerPanel");
            if (i % 5 != 0) bench.Do(panel.HandleClose);
        }
        bench.Do(MenuPanelController.CloseAllMenuPanels);
        bench.Run(1);
        Assert.Equal(before, Count());
        Assert.Equal(0, bench.Ask(UIHierarchyController.NumberOfElementsInHierarchy));
    }

    private int Count() => bench.Stage.Scenes.Loaded.Sum(scene => scene.GetAllBelow<Component>().Count());
}
