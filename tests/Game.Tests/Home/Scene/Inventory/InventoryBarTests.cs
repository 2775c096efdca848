using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Settings.Options;
using Orvane.Game.Tests.Home.Scene.Carrying;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Home.Scene.Inventory;

public sealed class InventoryBarTests
{
    private const int Stapler = 1401, Blaster = 1411, Trampoline = 2381, FishingSign = 3662, Sticker = 3746;

    private HomeVisit Visit => field ??= new(prepare: static player =>
    {
        foreach (int design in new[] { Sticker, Trampoline, FishingSign, Blaster, Stapler })
            player.Save(new OvMainItem { ItemDesignId = design, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
    });

    private Bench Game => Visit.Game;

    [Fact]
    public void Filters_pick_items_and_the_order_turns_round_and_both_are_there_next_time()
    {
        Game.ClickThrough("equipmentInventoryButton");
        Assert.Equal(5, Shown.Length);
        Game.ClickThrough("itemFilterButton", "Gear");
        Assert.Equal([Stapler, Blaster], Shown);
        Game.ClickThrough("orderButton");
        Assert.Equal([Blaster, Stapler], Shown);
        Game.ClickThrough("itemFilterButton", "Legs");
        Assert.Empty(Shown);
        Assert.Equal("There are no available items matching the current filter.", Game.TextOf("inventoryNotificationText"));
        Game.ClickThrough("openInventoryButton");
        Assert.True(Game.IsShown("inventoryNotificationText"));
        Game.ClickThrough("openInventoryButton");

        Game.ClickThrough("nextButton");
        Assert.Equal(("Weapons", 2), (Game.TextOf("itemFilterButton"), Shown.Length));

        // A step is a look around. The choice is kept.
        Game.Show("MainScene");
        Game.ClickThrough("equipmentInventoryButton");
        Assert.Equal(("Legs", "DSC"), (Game.TextOf("itemFilterButton"), Game.TextOf("orderButton")));
        Game.ClickThrough("itemFilterButton", "Weapons");
        Assert.Equal([Blaster, Stapler], Shown);
    }

    [Fact]
    public void Pieces_of_something_lie_there_too_and_a_double_click_puts_one_together()
    {
        const int Piece = 3715, Cup = 3714;
        HomeVisit owner = new(prepare: static player =>
            player.Save(new OvMainItem { ItemDesignId = Piece, Quantity = 12, ShipId = player.Get<OvShip>().ShipId }));
        owner.Game.ClickThrough("equipmentInventoryButton");
        string card = owner.Game.Stage.FindAll<InventoryGridCellController>().Single().Object.Name;
        owner.Game.ClickThrough(card, "upgradeButton");
        owner.Game.Click("upgradeCombineButton");
        owner.Game.Settle();
        owner.Game.Click("upgradeCombineButton");
        owner.Game.Settle(1);
        Assert.Equal([(Piece, 6), (Cup, 1)], owner.Player.All<OvMainItem>()
            .Where(static item => item.Quantity > 0 && item.ItemDesignId is Piece or Cup)
            .Select(static item => (item.ItemDesignId, item.Quantity)));
    }

    [Fact]
    public void Rewards_are_marked_as_new_until_the_player_has_seen_them()
    {
        const int FineCoat = 1241, Nutcracker = 2011;
        HomeVisit winner = new(prepare: static player => player.Do(static own =>
            own.Grant($"item:{Stapler}x1|item:{FineCoat}x1|item:{Nutcracker}x1", Rest.Comes)));
        Assert.Equal([FineCoat, Stapler], New());
        winner.Game.ClickThrough("equipmentInventoryButton");
        Assert.Equal(2, winner.Game.Stage.FindAll<EquipmentInventoryItem>().Count(static card => card.newMarker is { IsShown: true }));
        winner.Game.Settle();
        Assert.Empty(New());

        int[] New() =>
            [.. winner.Player.All<OvMainItem>().Where(static item => item.IsNew).Select(static item => item.ItemDesignId).Order()];
    }

    [Fact]
    public void A_double_click_on_a_thing_opens_it_and_does_not_close_it_again()
    {
        Game.ClickThrough("equipmentInventoryButton");
        Vector2 pixel = ShipHands.MiddleOf(Cells.First().Object);
        foreach (bool isDown in new[] { false, true, false, true, false })
        {
            Game.Stage.Pointer.Set(pixel, isDown);
            Game.Run(0.05f);
        }
        Game.Run(1);
        Assert.True(Visit.Ask(static () => MenuPanelController.IsMenuPanelOpen));
    }

    [Fact]
    public void Whatever_changes_in_the_ship_s_stores_is_seen_in_the_bar()
    {
        Game.ClickThrough("equipmentInventoryButton");
        OvMainShip ship = Visit.Ask(() => My.Ship);
        OvItem stapler = ship.ItemsBelongingToShip.Single(item => item.ItemDesignId == Stapler);
        Visit.Do(() => stapler.Quantity = 0);
        Visit.Do(() => ship.AddItemToShip(new OvMainItem { ItemId = 99, ItemDesignId = Stapler, Quantity = 3, ShipId = ship.ShipId }));
        Game.Run(0.1f);
        Assert.Equal(5, Shown.Length);
        Assert.Equal("3(3)", Cells.Single(static cell => cell.Record.ItemId == 99).equipmentItem.equipmentText.Value);
        Visit.Do(() => ship.OvMainCharacters[0].EquippedItems = [ship.GetItemByItemId(99)!]);
        Game.Run(0.1f);
        Assert.Equal("2(3)", Cells.Single(static cell => cell.Record.ItemId == 99).equipmentItem.equipmentText.Value);
    }

    [Fact]
    public void A_list_stays_while_the_player_looks_at_its_things_and_closes_below_other_menus_and_with_its_last_card()
    {
        Game.ClickThrough("equipmentInventoryButton");
        Game.ClickThrough(Cells.First().Object.Name);
        Game.Press(Key.Escape);
        Game.Run(1);
        Assert.Equal(5, Shown.Length);
        Visit.Do(static () => Panels.Open<OptionsMenuPanel>());
        Assert.False(Bar.IsInventoryOpen);
        Game.Press(Key.Escape);
        Game.Run(1);

        OvMainCharacter last = Visit.Ask(static () => My.Ship.OvMainCharacters[1]);
        int room = last.RoomId;
        Visit.Do(() => last.RoomId = 0);
        Game.Run(0.1f);
        Game.ClickThrough("characterInventoryButton");
        Assert.True(Bar.inventoryCharacterOpened);
        Visit.Do(() => last.RoomId = room);
        Game.Run(0.1f);
        Assert.False(Bar.IsInventoryOpen);
    }

    [Fact]
    public void The_key_that_cancels_closes_first_what_was_opened_last()
    {
        Game.ClickThrough("equipmentInventoryButton", "gasPanel");
        Assert.Equal((true, true), Open());
        Game.Press(Key.Escape);
        Game.Run(0.5f);
        Assert.Equal((true, false), Open());
        Game.Press(Key.Escape);
        Game.Run(0.5f);
        Assert.Equal((false, false), Open());

        (bool Bar, bool Menu) Open() => (Bar.IsInventoryOpen, Game.IsShown("resourceSubMenuPanel"));
    }

    [Fact]
    public void Crew_who_outgrow_others_in_the_bar_change_places_with_them()
    {
        OvMainCharacter[] stored = Visit.Ask(static () => My.Ship.OvMainCharacters.Skip(1).Take(2).ToArray());
        Visit.Do(() =>
        {
            Game.Stage.Platform.Prefs.Set("LastCrewSortType", (int)SortType.LVL);
            foreach (OvMainCharacter member in stored) member.RoomId = 0;
            (stored[0].Level, stored[1].Level) = (2, 3);
        });
        Game.Run(0.5f);
        Game.ClickThrough("characterInventoryButton");
        Assert.Equal([stored[0], stored[1]], Crew);
        Visit.Do(() => stored[0].Level = 4);
        Game.Run(0.1f);
        Assert.Equal([stored[1], stored[0]], Crew);
    }

    [Fact]
    public void The_list_goes_on_under_the_pointer_when_the_card_that_it_holds_has_left_the_bar()
    {
        OvMainShip ship = Visit.Ask(() => My.Ship);
        for (int i = 100; i < 140; i++)
            Visit.Ask(() => ship.AddItemToShip(new OvMainItem { ItemId = i, ItemDesignId = Stapler, Quantity = 1, ShipId = ship.ShipId }));
        Game.ClickThrough("equipmentInventoryButton");
        int first = Cells.First().Record.ItemId;
        Game.Drag(Cells.ElementAt(2).Object.Name, new(-400, 0));
        Game.Run(1);
        Assert.DoesNotContain(Cells, cell => cell.Record.ItemId == first);
        Assert.InRange(Cells.Count(), 10, 16);
        Game.ClickThrough(Cells.ElementAt(5).Object.Name);
        Assert.True(Visit.Ask(static () => ItemOptionsMenuPanel.Shown != null));
    }

    private IEnumerable<InventoryGridCellController> Cells =>
        Game.Stage.FindAll<InventoryGridCellController>().ToArray().OrderBy(static cell => cell.Box.Position.X);

    private InventoryBar Bar => Game.Stage.Find<InventoryBar>()!;

    private IEnumerable<OvCharacter> Crew =>
        Game.Stage.FindAll<StoredCrewCell>().ToArray().OrderBy(static card => card.Box.Position.X).Select(static card => card.Record);

    private int[] Shown => [.. Cells.Select(static cell => cell.Record.ItemDesignId)];
}
