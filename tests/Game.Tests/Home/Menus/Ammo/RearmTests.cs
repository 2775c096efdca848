/*
 * Checks how a ship gets back what it has used up: rearming racks from one menu, buying missing
 * gas, using a slip, repairing modules, and also discarding or recycling items. A test prepares
 * the stored player, opens the panel in the game, clicks through it and compares the server's
 * items and rooms with what the game shows. Several tests share the setup behind Visit, where one
 * rocket is aboard and four are wanted; those that need another ship or another target build their
 * own HomeVisit. Changes made by hand during a visit have to be made on both sides, since each
 * keeps its own items.
 */
using System.Globalization;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Menus.Ammo;
using Orvane.Game.Home.Menus.Repairs;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Tests.Home.Menus.Ammo;

/// <summary>A ship that has shot all its rockets and broken a module.</summary>
public sealed class RearmTests
{
    private const int Nutcracker = 2011, Gas = 2, Minerals = 3;

    /// <summary>
    /// Created at the first use and then kept for the test, so tests with a HomeVisit of their own
    /// never start this one. The target of four with one rocket in stock is why the tests expect an
    /// order of "2011x3".
    /// </summary>
    private HomeVisit Visit => field ??= new(prepare: static player =>
    {
        OvMainRoom rack = player.See(static owner => owner.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Missile));
        rack.TargetManufactureString = $"{Nutcracker}x4";
        player.Save(rack);
        OvMainItem rockets = player.All<OvMainItem>().Find(static item => item.ItemDesignId == Nutcracker)!;
        rockets.Quantity = 1;
        player.Save(rockets);
    });

    [Theory]
    [InlineData("rearmAllButton", true)]
    [InlineData("rearmAmmoButton", false)]
    public void The_ship_makes_what_it_shall_have_for_the_price_that_was_told(string button, bool isAll)
    {
        int before = Stored(Gas);
        Visit.Do(static () => RearmMenuPanel.Open());
        Visit.Game.Run(1);
        // The price is read from the label the player sees, with thousands separators allowed. If
        // the menu isn't shown the text is empty and the parsing throws, which ends the test here.
        // Which label counts depends on the button: the total for everything, or the second type
        // panel for ammunition alone.
        int price = int.Parse(Visit.Ask(() =>
            RearmMenuPanel.Shown is { } menu ? (isAll ? menu.rearmAllGasCostText : menu.rearmTypePanels[1].rearmTypeCostText).Value : ""),
            NumberStyles.AllowThousands);
        Assert.True(price > 0);
        Visit.Game.Click(button);
        Visit.Game.Run(2);
        Assert.Equal((before - price, $"{Nutcracker}x3"),
            (Stored(Gas), Visit.Player.All<OvMainRoom>().First(static room => room.ManufactureString != "").ManufactureString));
        AssertAgreed();
    }

    [Fact]
    public void Gas_that_is_missing_is_bought_on_the_way_also_where_no_minerals_are()
    {
        const int Left = 10;
        int ridudiv = Visit.Player.Get<OvUser>().Credits;
        // Ten gas is too little for the three missing rockets. It is set on the server and in the
        // game, so that both reckon with the same shortage.
        Visit.Player.Change<OvMainItem>(static stack => stack.Quantity = Left,
            Visit.Player.All<OvMainItem>().Find(static item => item.ItemDesignId == Gas)!.ItemId);
        Visit.Do(static () => My.Ship.GetItemByItemDesignId(Gas)!.Quantity = Left);
        Visit.Do(static () => RearmMenuPanel.Open());
        Visit.Game.Run(1);
        Visit.Game.Click("rearmAllButton");
        Visit.Game.Run(1);
        // Who says yes pays what they have read: with another price the question is over.
        Change(+1);
        Assert.False(Visit.Game.IsShown("OptionPanel(Clone)"));
        Change(-1);
        Visit.Game.Click("rearmAllButton");
        Visit.Game.Run(1);
        Visit.Game.ClickThrough("OptionPanel(Clone)/okButton");
        Visit.Game.Settle();
        // No gas remains because the last ten are spent along with what was bought, and the bought
        // part shows as fewer credits.
        Assert.Equal((0, true), (Stored(Gas), Visit.Player.Get<OvUser>().Credits < ridudiv));
        Assert.Contains(Visit.Player.All<OvMainRoom>(), static room => room.ManufactureString == $"{Nutcracker}x3");
        AssertAgreed();

        // Alters only the game's side, so a call with +1 has to be undone by one with -1 before
        // anything is sent to the server.
        void Change(int more)
        {
            Visit.Do(() =>
            {
                My.Ship.GetItemByItemDesignId(Nutcracker)!.Quantity += more;
                My.Ship.TotalGas += more;
            });
            Visit.Game.Run(0.5f);
        }
    }

    [Fact]
    public void Racks_for_which_nobody_has_chosen_rockets_arent_full_and_lead_to_the_choice()
    {
        // Visit can't serve here, as it gives the rack a target. Without targets there is no price
        // to tell, so the label says "Choose". The bar must be neither empty nor full with one
        // rocket aboard, and the button opens the crafting menu instead of ordering.
        HomeVisit home = new(prepare: static player =>
        {
            foreach (OvMainRoom rack in player.All<OvMainRoom>())
                player.Change<OvMainRoom>(static room => room.TargetManufactureString = "", rack.RoomId);
            foreach (OvMainItem item in player.All<OvMainItem>().Where(static item => item.ItemDesignId == Nutcracker))
                player.Change<OvMainItem>(static stack => stack.Quantity = 1, item.ItemId);
        });
        home.Do(static () => RearmMenuPanel.Open());
        home.Game.Run(1);
        RearmObjectPanel rockets = home.Ask(static () => RearmMenuPanel.Shown!.rearmTypePanels[1]);
        Assert.Equal("Choose", rockets.rearmTypeCostText.Value);
        Assert.InRange(rockets.rearmTypeBar.FillAmount, 0.01f, 0.99f);
        home.Game.Click("rearmAmmoButton");
        home.Game.Run(1);
        Assert.True(home.Ask(static () => AmmoCraftingMenuPanel.Shown != null));
    }

    [Fact]
    public void In_the_league_all_is_armed_for_nothing_also_beside_a_hangar_for_which_nobody_has_chosen()
    {
        const int Hangar = 22;
        using RestartingServer server = new(isRegional: true);
        HomeVisit home = new(shipLevel: 10, server: server);
        home.Player.JoinLeague(home.Game);
        home.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        home.Do(static () =>
        {
            // The room is redesigned before the loop, because the loop goes by RoomType when it
            // hands out targets: missile rooms get "2011x4", the others an empty one. The stock is
            // then emptied so that there is something to rearm.
            My.Ship.OvMainRooms.Last(static room => room.RoomType == RoomType.Missile).RoomDesignId = Hangar;
            foreach (OvMainRoom room in My.Ship.OvMainRooms)
                room.TargetManufactureString = room.RoomType == RoomType.Missile ? $"{Nutcracker}x4" : "";
            foreach (OvItem stored in My.Ship.Items)
                if (stored.ItemDesign is { ItemType: ItemType.Missile or ItemType.Craft }) stored.Quantity = 0;
            RearmMenuPanel.Open();
        });
        home.Game.Run(1);
        Assert.Equal("Choose", home.Ask(static () => RearmMenuPanel.Shown!.rearmTypePanels[4].rearmTypeCostText.Value));
        home.Game.Click("rearmAllButton");
        // What is paid for comes, and no other menu with it.
        Assert.Equal((false, true), home.Ask(static () => (AmmoCraftingMenuPanel.Shown != null,
            My.Ship.OvMainRooms.Any(static room => room is { RoomType: RoomType.Missile, rearming: true }))));
    }

    [Fact]
    public void Racks_that_were_filled_are_all_refilled_by_one_tap_after_a_battle()
    {
        const int Load = 20;
        HomeVisit home = new(shipLevel: 10);
        RoomMainEntity[] racks = home.Ask(() => home.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .Where(static room => room.RoomDesign!.RoomType == RoomType.Missile).ToArray());
        // This menu is opened only to learn which rocket the rack offers first. The loop closes it
        // before opening the next.
        home.Ask(() => AmmoCraftingMenuPanel.Open(racks[0]));
        OvItem rockets = home.Ask(static () => AmmoCraftingMenuPanel.Shown!.validItems[0]);
        // Stock is emptied in the game and on the server, so that the load ordered below starts
        // from nothing.
        home.Ask(() => rockets.Quantity = 0);
        home.Player.Change<OvMainItem>(static stack => stack.Quantity = 0, rockets.ItemId);
        // One rack after the other is ordered a full load and given an hour to finish it. Settle
        // comes before Skip so that the server knows the order before time moves on.
        foreach (RoomMainEntity rack in racks)
        {
            home.Do(() => AmmoCraftingMenuPanel.Shown?.CloseMenu());
            home.Game.Run(1);
            home.Do(() => AmmoCraftingMenuPanel.Open(rack)!.CraftItem(rockets, Load));
            home.Game.Settle();
            home.Game.Skip(TimeSpan.FromHours(1));
        }
        string all = $"{rockets.ItemDesignId}x{Load}";
        // Nothing in this test writes a target. It has to arise from the orders themselves, and
        // the refilling below depends on it.
        Assert.All(racks, rack => Assert.Equal(all, home.Player.Get<OvMainRoom>(rack.Id).TargetManufactureString));

        home.Do(() => AmmoCraftingMenuPanel.Shown!.CloseMenu());
        // Stands for the battle: all rockets are gone on both sides, while the targets stay. One
        // click must then queue twenty again in each rack and not only in the first.
        home.Player.Change<OvMainItem>(static stack => stack.Quantity = 0, rockets.ItemId);
        home.Ask(() => rockets.Quantity = 0);
        home.Do(static () => RearmMenuPanel.Open());
        home.Game.Run(1);
        home.Game.Click("rearmAmmoButton");
        home.Game.Settle();
        Assert.All(racks, rack => Assert.Equal(all, home.Player.Get<OvMainRoom>(rack.Id).ManufactureString));
    }

    [Fact]
    public void A_rack_that_works_on_during_the_question_makes_no_more_than_was_asked()
    {
        // Two places are free in the working rack, so the question has to name 2 x 15 = 30 gas.
        const int Free = 2, Price = Free * 15, SecondsForOne = 30;
        HomeVisit home = new(shipLevel: 10, prepare: static player => player.Do(static own =>
        {
            OvMainRoom[] racks = [.. own.All<OvMainRoom>().Where(static room => room.RoomType == RoomType.Missile)];
            foreach (OvMainRoom rack in racks)
            {
                int most = rack.RoomDesign!.ManufactureCapacity;
                rack.TargetManufactureString = $"{Nutcracker}x{most}";
                // Only the first rack works, and its queue is two short of its capacity. The
                // others stay empty, which lets the entity be found below by its non-empty queue.
                rack.ManufactureString = rack == racks[0] ? $"{Nutcracker}x{most - Free}" : "";
                rack.ManufactureStartDate = own.Now;
                own.Save(rack);
            }
            // Existing rockets are emptied before the new stack is saved; in the other order the
            // new one would be emptied as well.
            foreach (OvMainItem rockets in own.All<OvMainItem>().Where(static item => item.ItemDesign!.ItemType == ItemType.Missile))
            {
                rockets.Quantity = 0;
                own.Save(rockets);
            }
            own.Save(new OvMainItem { ItemDesignId = Nutcracker, Quantity = 1, ShipId = racks[0].ShipId });
        }));
        RoomMainEntity rack = home.Ask(() => home.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .First(static room => room.Room!.ManufactureString != ""));
        home.Do(() => AmmoCraftingMenuPanel.Open(rack));
        home.Game.Settle();
        int gas = home.Ask(static () => My.Ship.TotalGas);
        home.Do(static () => AmmoCraftingMenuPanel.Shown!.RearmRoom());
        home.Game.Run(1);
        Assert.Contains($"{Price} ", home.Game.TextOf("OptionPanel(Clone)/content"), StringComparison.Ordinal);
        // Ninety seconds are time enough for three rockets, so more places may be free at the
        // answer than when the question was put. The player must still pay just the 30 gas that
        // was read, on both sides.
        home.Game.Skip(TimeSpan.FromSeconds(3 * SecondsForOne));
        home.Game.ClickThrough("OptionPanel(Clone)/okButton");
        home.Game.Settle();
        Assert.Equal((gas - Price, gas - Price), (home.Ask(static () => My.Ship.TotalGas),
            home.Player.All<OvMainItem>().Find(static item => item.ItemDesignId == Gas)!.Quantity));
    }

    [Fact]
    public void Rockets_from_before_the_last_research_are_as_good_as_the_others_once_the_player_is_home()
    {
        const int Better = 2012, BetterResearch = 20;
        // The research is already completed, yet five rockets of the old design and four of the
        // better one are stored. Coming home has to turn the five into better ones: 0 and 5 + 4 =
        // 9.
        HomeVisit home = new(prepare: static player => player.Do(static own =>
        {
            own.Save(new OvResearch { ResearchDesignId = BetterResearch, ResearchState = ResearchState.Completed });
            OvMainItem simple = own.All<OvMainItem>().Find(static item => item.ItemDesignId == Nutcracker)!;
            simple.Quantity = 5;
            own.Save(simple);
            own.Save(new OvMainItem { ItemDesignId = Better, Quantity = 4, ShipId = simple.ShipId });
        }));
        home.Game.Settle();
        Assert.Equal((0, 9), (home.Aboard(Nutcracker), home.Aboard(Better)));
        // Nothing is left to be asked for at the next start.
        Assert.True(home.Ask(static () => My.Ship.OvMainRooms.All(static room => room.AreManufactureItemsInStep)));
        // One stack may remain for both designs together, so an emptied stack of the old design
        // left behind on the server fails the test too.
        Assert.Single(home.Player.All<OvMainItem>(), static item => item.ItemDesignId is Nutcracker or Better);
        Assert.False(home.Ask(static () => AlertController.IsAnyAlertOpen));
    }

    /// <summary>Nobody has put these rockets on a shopping list.</summary>
    [Fact]
    public void A_pantry_slip_fills_the_racks_and_mends_the_modules_for_both_sides()
    {
        const int Slip = 3901, Tripwire = 2311, SpentTripwire = 2411;
        HomeVisit home = new(shipLevel: 6, prepare: static player => player.Do(static own =>
        {
            OvMainRoom rack = own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Missile);
            // The rocket keeps a single piece and all other missiles go to zero, so the room in
            // the racks isn't taken up by other kinds.
            foreach (OvMainItem rockets in own.All<OvMainItem>().Where(static item => item.ItemDesign!.ItemType == ItemType.Missile))
            {
                rockets.Quantity = rockets.ItemDesignId == Nutcracker ? 1 : 0;
                own.Save(rockets);
            }
            own.Save(new OvMainItem { ItemDesignId = Slip, Quantity = 1, ShipId = rack.ShipId });
            // Save returns the stored item, whose id is needed to put the spent module into the
            // room.
            rack.ModuleItemIds = [own.Save(new OvMainItem { ItemDesignId = SpentTripwire, Quantity = 1, ShipId = rack.ShipId }).ItemId];
            own.Save(rack);
        }));
        home.Do(static () => ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(Slip)!));
        home.Game.Run(0.6f);
        home.Game.ClickThrough("useButton");
        home.Game.ClickThrough("OptionPanel(Clone)/okButton");
        home.Game.Settle();
        int room = home.Ask(static () => My.Ship.GetMaxStorageSpaceForAmmo(My.Ship.GetItemByItemDesignId(Nutcracker)!.ItemDesign!));
        // One rocket was aboard to begin with, so a storage limit of one would let the next check
        // pass without anything being filled.
        Assert.True(room > 1);
        Assert.Equal((room, room), (home.Player.All<OvMainItem>().Find(static item => item.ItemDesignId == Nutcracker)!.Quantity,
            home.Ask(static () => My.Ship.GetItemCountByItemDesignId(Nutcracker))));
        // The list must hold just the mended module: the spent one has to be replaced in its room,
        // not joined by a second. Afterwards there must be nothing left to rearm.
        Assert.Equal([Tripwire], home.Ask(static () =>
            My.Ship.Rooms.SelectMany(static room => room.ModuleItems).Select(static module => module.ItemDesignId).ToArray()));
        Assert.False(home.Ask(static () => My.Ship.IsFullRearmAvailable()));
    }

    [Fact]
    public void What_goes_out_of_the_airlock_is_gone()
    {
        Visit.Ask(() =>
            EjectionMenuPanel.Open(My.Ship.OvMainItems.First(static item => item.ItemDesignId == Nutcracker)));
        Visit.Game.Run(1);
        Visit.Game.Click("moreButton");
        Visit.Game.Click("confirmDiscardButton");
        Visit.Game.Run(2);
        // One tap on moreButton picks the only rocket. The zero comes from a stack that is still
        // stored with nothing in it; Stored would fail if the stack itself were removed.
        Assert.Equal((0, false), (Stored(Nutcracker), Visit.Ask(static () => EjectionMenuPanel.Shown != null)));
        AssertAgreed();
    }

    [Fact]
    public void Whoever_recycles_gear_has_more_place_and_reads_what_it_has_left()
    {
        const int Cap = 1101, Stack = 990_002;
        // The research that allows recycling is saved for the server here and added to the game's
        // ResearchManager below, since both sides have to know of it.
        OvResearch known = Visit.Player.Save(new OvResearch
            { ResearchDesignId = ItemUsage.RecyclingResearch, ResearchState = ResearchState.Completed });
        int ship = Visit.Ask(static () => My.Ship.ShipId);
        // Makes a new object at each call with the same item id, so that server and game speak of
        // one stack without sharing an instance.
        OvMainItem Caps() => new() { ItemId = Stack, ItemDesignId = Cap, ShipId = ship, Quantity = 3 };
        Visit.Player.Save(Caps());
        Visit.Do(() =>
        {
            ResearchManager.Instance.AddObjectToResearchDict(known);
            EjectionMenuPanel.Open((OvMainItem)My.Ship.AddItemToShip(Caps())!);
        });
        // Measured with the three caps aboard. Two are recycled, so one remains and two places
        // become free.
        int used = Visit.Ask(static () => My.Ship.TotalItemSpaceUsed);
        Visit.Game.Run(1);
        Visit.Game.Click("moreButton");
        Visit.Game.Click("moreButton");
        Visit.Game.Click("confirmDiscardButton");
        Visit.Game.Run(2);
        Assert.Equal((1, used - 2), (Stored(Cap), Visit.Ask(static () => My.Ship.TotalItemSpaceUsed)));
        // The message is held against the server's whole stock of Stardust, not against a
        // difference.
        Assert.Contains($"\n{Stored(ItemUsage.Stardust)}x Stardust", Visit.Game.TextOf("message"), StringComparison.Ordinal);
    }

    [Fact]
    public void Broken_modules_are_mended_wherever_they_are()
    {
        const int Stack = 990_001;
        (int broken, int whole, int price) = Visit.Ask(static () =>
        {
            // Takes the first destroyed design whose parent is a module, so the test isn't bound
            // to certain ids. The parent is what the repair yields, and the first entry of the
            // manufacturing cost is the price of one, expected below in minerals.
            ItemDesign design = ItemManager.Instance.GetItemDesignsList()
                .Find(static design => design is { IsDestroyed: true, ParentDesign.ItemSubType: ItemSubType.Module })!;
            return (design.ItemDesignId, design.ParentItemDesignId, design.ManufactureCost[0].quantity);
        });
        OvMainRoom room = Visit.Player.All<OvMainRoom>()[0];
        OvMainItem stack = Visit.Player.Save(new OvMainItem { ItemId = Stack, ItemDesignId = broken, ShipId = room.ShipId, Quantity = 2 });
        room.ModuleItemIds = [stack.ItemId];
        Visit.Player.Save(room);
        int before = Stored(Minerals);
        Visit.Do(() =>
        {
            OvMainShip ship = My.Ship;
            // The game gets its own item with the id the server uses, so that the repair it asks
            // for meets the stack saved above.
            ship.AddItemToShip(new OvMainItem { ItemId = stack.ItemId, ItemDesignId = broken, ShipId = room.ShipId, Quantity = 2 });
            RepairMenuPanel.Open(ship.GetItemByItemDesignId(broken)!);
        });
        Visit.Game.Run(1);
        Visit.Game.Click("moreButton");
        Visit.Game.Click("moreButton");
        Visit.Game.Click("confirmRepairButton");
        Visit.Game.Run(2);
        // Two taps choose both broken pieces: none of them left, two whole ones, and twice the
        // price paid.
        Assert.Equal((0, 2, before - 2 * price), (Stored(broken), Stored(whole), Stored(Minerals)));
        // The room must hold the id of the stack with the whole modules; otherwise the module
        // would be mended but no longer in its place.
        Assert.Equal([Visit.Player.All<OvMainItem>().Find(item => item.ItemDesignId == whole)!.ItemId],
            Visit.Player.Get<OvMainRoom>(room.RoomId).ModuleItemIds);
        AssertAgreed();
    }

    /// <summary>
    /// Server's side only, and only the first stack of the design. It throws if there is no such
    /// stack, so a zero means an empty one.
    /// </summary>
    private int Stored(int itemDesignId) => Visit.Player.All<OvMainItem>().Find(item => item.ItemDesignId == itemDesignId)!.Quantity;

    /// <summary>
    /// Compares rockets, gas and minerals between server and game and allows no open alert. All
    /// three designs need a stack on both sides, and the server must have answered before the call.
    /// </summary>
    private void AssertAgreed()
    {
        foreach (int id in new[] { Nutcracker, Gas, Minerals })
            Assert.Equal(Stored(id), Visit.Ask(() => My.Ship.GetItemByItemDesignId(id)!.Quantity));
        Assert.False(Visit.Ask(static () => AlertController.IsAnyAlertOpen));
    }
}
