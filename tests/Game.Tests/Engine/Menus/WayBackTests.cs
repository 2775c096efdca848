using System.Text.RegularExpressions;
using Orvane.Game.Home.Scene;
using Orvane.Game.Settings.Options;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Engine.Menus;

/// <summary>Escape closes what lies on top, and only that.</summary>
[TakesLong]
public sealed partial class WayBackTests
{
    private const int Stapler = 1401;

    /// <summary>Every button of every menu is pressed once: what it opens within the menu has a way back, and Escape takes it.</summary>
    [Fact]
    public void What_opens_within_a_menu_closes_before_the_menu()
    {
        Bench game = Begin();
        DiskFiles shipped = new(Path.Combine(AppContext.BaseDirectory, "content"));
        List<string> seen = [], faults = [];
        foreach (string panel in shipped.List("templates")
            .Where(static file => file.EndsWith(".xml") && !file.Contains("/Parts/") && file.Count('/') > 1)
            .Select(static file => Path.GetFileNameWithoutExtension(file)).Where(game.IsPanel).ToArray())
        {
            // From where players write to us the key closes the settings at once.
            HashSet<string> pressed = ["contactUsButton"];
            // On another page of the menu there may be nothing left.
            while ((Next(panel, pressed) ?? Next(panel, pressed, anew: true)) is var (menu, button))
            {
                HashSet<SceneObject> before = [.. WaysBack(menu)];
                game.Do(() => button.Click!());
                game.Run(0.15f);
                if (game.Ask(static () => AlertController.IsAnyAlertOpen) || TopOf(game) != menu) continue;
                if (WaysBack(menu).FirstOrDefault(way => !before.Contains(way)) is not { } opened) continue;
                seen.Add($"{panel}: {button.Object.Name}");
                game.Do(MenuPanelController.GoBack);
                game.Run(0.3f);
                if (!menu.isShown || opened.IsShown) faults.Add($"{seen[^1]} opens {opened.Name}, and the menu is {menu.isShown}");
            }
        }
        Assert.Empty(faults);
        Assert.Contains("AllianceMenuPanel: announcementButton", seen);
        Assert.Contains("OptionsMenuPanel: registerButton", seen);

        (MenuPanel Menu, Button Button)? Next(string panel, HashSet<string> pressed, bool anew = false) =>
            Show(panel, anew) is { } menu
                && menu.Object.GetAllBelow<Button>().FirstOrDefault(button => IsNew(button, pressed)) is { } button ? (menu, button) : null;

        MenuPanel? Show(string panel, bool anew)
        {
            game.Do(AlertController.CloseAllAlertPanels);
            if (!anew && TopOf(game) is { } top && top.Object.Name.StartsWith(panel, StringComparison.Ordinal)) return top;
            if (game.Stage.Find<MainSceneController>() is not { gameReady: true }) game = Begin();
            game.Do(static () => MenuPanelController.CloseAllMenuPanels(MenuPanel.AnimationMode.Instant));
            game.ShowPanel(panel);
            // Some greet whoever opens them.
            game.Do(AlertController.CloseAllAlertPanels);
            return TopOf(game);
        }
    }

    [Fact]
    public void At_home_each_press_closes_one_thing_and_the_last_one_asks_about_leaving()
    {
        Bench game = new HomeVisit(prepare: static player =>
            player.Save(new OvMainItem { ItemDesignId = Stapler, Quantity = 1, ShipId = player.Get<OvShip>().ShipId })).Game;
        game.ClickThrough("equipmentInventoryButton", "itemFilterButton");
        List<string> open = [];
        do
        {
            open.Add(string.Join(" ", new[] { "inventoryFilterPanel", "inventoryEquipmentScroller", "okButton" }.Where(game.IsShown)));
            game.Press(Key.Escape);
            game.Run(0.6f);
        }
        while (open.Count < 4);
        Assert.Equal(["inventoryFilterPanel inventoryEquipmentScroller", "inventoryEquipmentScroller", "", "okButton"], open);
    }

    /// <summary>The first lessons don't lead back from one menu into another.</summary>
    [Theory]
    [InlineData(TutorialStep.WaitBedroomUpgrade, 0)]
    [InlineData(TutorialStep.EndPhase, 1)]
    public void Escape_leaves_all_menus_at_once_until_the_first_lessons_are_over(TutorialStep step, int left)
    {
        Bench game = new HomeVisit(shipLevel: 1, prepare: player =>
        {
            OvUser user = player.Get<OvUser>();
            user.TutorialStatus = (int)step;
            user.CompletedMissionDesignIds = [1];
            player.Save(user);
        }).Game;
        game.Do(static () => Panels.Open<OptionsMenuPanel>());
        game.Do(static () => Panels.Open<HelpMenuPanel>());
        game.Run(1);
        game.Press(Key.Escape);
        game.Run(1);
        Assert.Equal(left, game.Ask(static () => UIHierarchyController.GetHierarchyElements<MenuPanel>().Count));
    }

    private static Bench Begin()
    {
        Player player = Player.AtHome(shipLevel: 6, room: RoomType.Council);
        player.Found($"Fleet {player.Id}");
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        return game;
    }

    private static MenuPanel? TopOf(Bench game) => game.Ask(MenuPanelController.GetVisibleMenuPanel);

    private static bool IsNew(Button button, HashSet<string> pressed) => button is { Object.IsShown: true, IsUsable: true, Click: not null }
        && !WayBack().IsMatch(button.Object.Name) && pressed.Add(button.Object.Name);

    private static IEnumerable<SceneObject> WaysBack(MenuPanel menu) =>
        menu.Object.GetAllBelow<Button>().Where(static button => button.IsUsable && WayBack().IsMatch(button.Object.Name))
            .Select(static button => button.Object)
            .Concat(menu.Object.GetAllBelow<BackKey>().Select(static key => key.Object))
            // The menu's own can come back when something else goes.
            .Where(item => item.IsShown && item != menu.closeButton);

    [GeneratedRegex("(back|cancel|close)", RegexOptions.IgnoreCase)]
    private static partial Regex WayBack();
}
