/*
 * Drives the rocket crafting menu the way a player would and checks that the stored player
 * (visit.Player, the server's side) and the running game (My.Ship) end with the same gas, rockets
 * and queue. xUnit builds a new instance for each test, so the constructor prepares one rocket on
 * both sides and opens the menu for the rack before the test body starts. Tests then act through
 * buttons by Press or directly on the panel inside visit.Do, let game time pass with Run, Skip or
 * Settle, and compare afterwards. Expected gas is counted from the amount noted in the
 * constructor.
 */
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Menus.Ammo;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Home.Menus.Ammo;

/// <summary>A rack for rockets with room for twelve and one aboard.</summary>
public sealed class AmmoMenuTests
{
    /// <summary>
    /// Gas and Nutcracker are item design ids, while BetterNutcracker is a research design id and
    /// must not be looked up among items. GasForOne and SecondsForOne have to agree with the design
    /// of rocket 2011, as the expected sums rest on them.
    /// </summary>
    private const int Gas = 2, Nutcracker = 2011, GasForOne = 15, SecondsForOne = 30, BetterNutcracker = 20;

    private readonly HomeVisit visit = new();
    private readonly RoomMainEntity rack;
    /// <summary>
    /// The server's gas before anything is ordered. Expected amounts are written as this minus the
    /// rockets really paid for.
    /// </summary>
    private readonly int gas;

    /// <summary>
    /// The rocket count is set twice because the stored player and the running game hold their own
    /// items; with only one of them changed, the two sides would differ from the start. The menu is
    /// opened last so that it shows the count of one.
    /// </summary>
    public AmmoMenuTests()
    {
        OvMainItem rockets = Stored(Nutcracker);
        rockets.Quantity = 1;
        visit.Player.Save(rockets);
        gas = Stored(Gas).Quantity;
        rack = visit.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>().First(room => room.Room!.RoomType == RoomType.Missile);
        visit.Do(() =>
        {
            My.Ship.GetItemByItemDesignId(Nutcracker)!.Quantity = 1;
            AmmoCraftingMenuPanel.Open(rack);
        });
        visit.Game.Run(0.6f);
    }

    [Fact]
    public void Rockets_are_ordered_one_by_one_and_appear_in_stock_when_they_are_done()
    {
        // Two orders cost 2 x 15 gas at once, before a rocket is done. After 30 seconds the first
        // moves to stock (1 + 1 = 2), and calling off the second returns its 15, which leaves gas
        // - 15 and an empty queue.
        Press("ammoBuildButton", "ammoBuildButton");
        Assert.Equal((gas - (2 * GasForOne), "2011x2"), (Stored(Gas).Quantity, visit.Player.Get<OvMainRoom>(rack.Id).ManufactureString));
        visit.Game.Skip(TimeSpan.FromSeconds(SecondsForOne));
        visit.Game.Run(1);
        Assert.Equal("2", visit.Game.TextOf("storedText"));
        // The one that is left is called off.
        Press("AmmoCraftingQueue0");
        visit.Game.Run(1);
        AssertAgreed(gas - GasForOne, 2);
    }

    [Fact]
    public void Whoever_changes_their_mind_faster_than_the_server_answers_gets_what_they_want()
    {
        // Three orders and one cancellation run in a single call, with no Run or Settle between
        // them, so no answer can be waited for. Three paid and one returned leaves 2 x 15 gas
        // spent and two rockets queued.
        visit.Do(static () =>
        {
            AmmoCraftingMenuPanel menu = AmmoCraftingMenuPanel.Shown!;
            for (int i = 0; i < 3; i++) menu.CraftItem(menu.validItems[0], 1);
            menu.CancelCraftingQueueItem(0);
        });
        visit.Game.Settle(1);
        (int, string) wanted = (gas - (2 * GasForOne), "2011x2");
        // The game's own figures are checked apart from the server's, so a failure tells which
        // side went astray.
        Assert.Equal(wanted, visit.Ask(() => (My.Ship.TotalGas, rack.Room!.ManufactureString)));
        Assert.Equal(wanted, (Stored(Gas).Quantity, visit.Player.Get<OvMainRoom>(rack.Id).ManufactureString));
    }

    [Fact]
    public void Calling_off_another_kind_does_not_hold_up_the_first()
    {
        visit.Do(static () =>
        {
            AmmoCraftingMenuPanel menu = AmmoCraftingMenuPanel.Shown!;
            foreach (OvItem kind in menu.validItems.Take(2)) menu.CraftItem(kind, 2);
        });
        visit.Game.Settle();
        // The first call-off isn't in the stored queue yet after Settle. It shows up once another
        // kind is called off, and that second one follows after the longer Settle(1). The expected
        // strings pin this order, so a change in how cancellations are gathered or sent shows
        // here.
        CallOff(0);
        Assert.Equal("2011x2|2021x2", Queued());
        CallOff(1);
        Assert.Equal("2011x1|2021x2", Queued());
        visit.Game.Settle(1);
        Assert.Equal("2011x1|2021x1", Queued());

        void CallOff(int index)
        {
            visit.Do(() => AmmoCraftingMenuPanel.Shown!.CancelCraftingQueueItem(index));
            visit.Game.Settle();
        }

        string Queued() => visit.Player.Get<OvMainRoom>(rack.Id).ManufactureString;
    }

    [Fact]
    public void A_rocket_that_is_ordered_right_after_the_last_one_was_called_off_takes_its_whole_time()
    {
        Press("ammoBuildButton");
        // Twenty of the thirty seconds pass before the swap. Twenty more make forty since the
        // first order but only twenty since the second, so the rocket must still be queued; a
        // start time kept from the cancelled order would have finished it. The last ten seconds
        // complete it.
        visit.Game.Skip(TimeSpan.FromSeconds(SecondsForOne - 10));
        visit.Do(static () =>
        {
            AmmoCraftingMenuPanel menu = AmmoCraftingMenuPanel.Shown!;
            menu.CancelCraftingQueueItem(0);
            menu.CraftItem(menu.validItems[0], 1);
        });
        visit.Game.Settle(1);
        visit.Game.Skip(TimeSpan.FromSeconds(SecondsForOne - 10));
        visit.Game.Run(1);
        Assert.Equal((1, "2011x1"), (Stored(Nutcracker).Quantity, visit.Player.Get<OvMainRoom>(rack.Id).ManufactureString));
        visit.Game.Skip(TimeSpan.FromSeconds(10));
        visit.Game.Run(1);
        AssertAgreed(gas - GasForOne, 2);
    }

    [Fact]
    public void Many_are_chosen_on_a_slider_and_whoever_pays_has_them_at_once()
    {
        visit.Do(() =>
        {
            AmmoCraftingMenuPanel menu = visit.Game.Stage.Find<AmmoCraftingMenuPanel>()!;
            menu.ShowCraftingQuantityPanel(menu.validItems[0]);
        });
        visit.Game.Run(0.3f);
        // Three taps on moreButton choose three rockets, so the price is 3 x 15 gas and the stock
        // becomes 1 + 3 = 4. No time is skipped: rushButton alone has to finish them.
        Press("moreButton", "moreButton", "moreButton", "quantityConfirmButton", "rushButton");
        AssertAgreed(gas - (3 * GasForOne), 4);
    }

    [Fact]
    public void Escape_ends_the_question_before_the_menu()
    {
        visit.Do(() =>
        {
            AmmoCraftingMenuPanel menu = visit.Game.Stage.Find<AmmoCraftingMenuPanel>()!;
            menu.ShowCraftingQuantityPanel(menu.validItems[0]);
        });
        visit.Game.Run(0.3f);
        visit.Game.Press(Key.Escape);
        // The first Escape may close only the quantity question, with the menu still open behind
        // it. The second one closes the menu.
        Assert.Equal((false, true), (visit.Game.IsShown("quantityPanel"), visit.Ask(static () => MenuPanelController.IsMenuPanelOpen)));
        visit.Game.Press(Key.Escape);
        visit.Game.Run(1);
        Assert.False(visit.Ask(static () => MenuPanelController.IsMenuPanelOpen));
    }

    [Fact]
    public void A_rocket_that_research_has_improved_since_brings_back_what_it_cost()
    {
        Press("ammoBuildButton");
        visit.Game.Run(1);
        // The research is saved as running but begun a day ago, and it comes after the order was
        // paid. The queued rocket therefore changes under the player's hands, and calling it off
        // must still bring the gas back to the starting amount on both sides.
        OvResearch research = new()
        {
            ResearchDesignId = BetterNutcracker,
            ResearchState = ResearchState.Researching,
            ResearchStartDate = visit.Player.Now.AddDays(-1),
        };
        visit.Player.Save(research);
        visit.Do(() => ResearchManager.Instance.UpdateAffectedItems(research, restartIfNew: false));
        Press("AmmoCraftingQueue0");
        visit.Game.Run(1);
        Assert.Equal((gas, gas), (Stored(Gas).Quantity, visit.Ask(() => My.Ship.TotalGas)));
    }

    [Fact]
    public void Two_stacks_of_the_same_rocket_are_one_again_when_the_rack_is_opened()
    {
        OvMainItem twin = visit.Player.Save(new OvMainItem { ShipId = rack.Room!.ShipId, ItemDesignId = Nutcracker, Quantity = 2 });
        visit.Do(() =>
        {
            // The game gets twin.Copy(), not the object that was saved, and the menu is closed
            // because the merging is expected on opening. One rocket and two make three. Stored
            // returns only the first stack it finds, so a 3 there means that the stacks were
            // joined and not merely added up for display.
            My.Ship.AddItemToShip(twin.Copy());
            AmmoCraftingMenuPanel.Shown!.CloseMenu();
        });
        visit.Game.Run(1);
        visit.Do(() => AmmoCraftingMenuPanel.Open(rack));
        visit.Game.Run(1);
        Assert.Equal(3, Stored(Nutcracker).Quantity);
        Assert.Equal("3", visit.Game.TextOf("storedText"));
    }

    [Fact]
    public void Whoever_dresses_a_rocket_sees_it_so_among_what_is_always_in_stock()
    {
        const int WithRibbons = 301;
        OvItem rocket = visit.Ask(static () => My.Ship.GetItemByItemDesignId(Nutcracker)!);
        // The skin is changed while the menu stays open, so the icon in the first slot has to
        // follow without a reopening.
        visit.Do(() => rocket.SkinId = WithRibbons);
        visit.Game.Run(0.3f);
        visit.Do(() => Assert.Equal(rocket.Skin!.Sprite!.EngineSprite, AmmoCraftingMenuPanel.Shown!.targetSlots[0].icon.Sprite));
    }

    /// <summary>
    /// Demands the same gas and rocket count on both sides, an empty stored queue, no open alert
    /// and nothing in the log above Info. Call it only when the rack has nothing left to make, and
    /// after enough Run or Settle for the server to have answered.
    /// </summary>
    private void AssertAgreed(int gasLeft, int rockets)
    {
        Assert.Equal((gasLeft, rockets, ""),
            (Stored(Gas).Quantity, Stored(Nutcracker).Quantity, visit.Player.Get<OvMainRoom>(rack.Id).ManufactureString));
        Assert.Equal((gasLeft, rockets),
            visit.Ask(() =>
                (My.Ship.TotalGas, My.Ship.GetItemByItemDesignId(Nutcracker)!.Quantity)));
        Assert.False(visit.Ask(() => AlertController.IsAnyAlertOpen));
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    /// <summary>
    /// Reads the server's side and gives the first stack of that design. A design the player has no
    /// stack of yields null despite the "!", and the caller then fails on its first access.
    /// </summary>
    private OvMainItem Stored(int itemDesignId) => visit.Player.All<OvMainItem>().Find(item => item.ItemDesignId == itemDesignId)!;

    private void Press(params string[] buttons)
    {
        foreach (string button in buttons)
        {
            // A short run follows each click, so that a panel opened by one button is there for
            // the next, as with quantityConfirmButton and then rushButton.
            visit.Game.Click(button);
            visit.Game.Run(0.3f);
        }
    }
}
