/*
 * Checks how rockets, cannon charges and modules are ordered, paid for, made and picked up, by
 * comparing the game's copy of the ship with what the server has stored. A test puts the server
 * into a state through ship.Player, sends requests with ship.Do and lets time pass with ship.Wait.
 * Stock and ship.Stored read the server, while Aboard and rack.OvMainRoom read the game. What is
 * changed straight on the server is brought to the game by Hear. Answers collect in ship.Heard in
 * the order of the requests, with null where there was no error.
 */
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Tests.Home.Rooms;

/// <summary>What the game asks for its rooms, as the server sees it.</summary>
public sealed class AmmunitionTests
{
    /// <summary>
    /// One rocket costs 15 gas and takes 30 seconds, so an order of 2 takes 30 gas at once and is
    /// done after 60 seconds.
    /// </summary>
    private const int Gas = 2, Nutcracker = 2011, GasForOne = 15, SecondsForOne = 30;

    private readonly HomeShip ship = new(WithFewRockets());

    [Fact]
    public void Rockets_are_paid_for_when_they_are_ordered_and_those_called_off_are_paid_back()
    {
        RoomMainEntity rack = ship.Room(RoomType.Missile);
        // Full stores take back what was paid, too.
        OvMainItem tank = ship.Player.All<OvMainItem>().Find(static item => item.ItemDesignId == Gas)!;
        tank.Quantity = 10_000_000;
        int gas = ship.Player.Save(tank).Quantity;
        int rockets = Stock(Nutcracker);
        Order(rack, 2, ship.Player.Now);
        Assert.Equal(gas - (2 * GasForOne), Stock(Gas));
        // After 35 seconds the first rocket is done and the second has been in work for 5.
        ship.Player.Clock.Move(TimeSpan.FromSeconds(SecondsForOne + 5));
        // The game has seen one of them finished. Of the other it wants two now, then none.
        DateTime next = ship.Stored(rack).ManufactureStartDate.AddSeconds(SecondsForOne);
        // This start lies 30 seconds after the stored one, so the finished rocket is no longer
        // part of the order. Of the 2 wanted, one is already paid for and one is new: 15 gas more,
        // 45 in all.
        Order(rack, 2, next);
        Assert.Equal((gas - (3 * GasForOne), rockets + 1), (Stock(Gas), Stock(Nutcracker)));
        // Calling off both unfinished rockets gives back 30 of the 45 gas; the finished one stays
        // paid for and in stock.
        Order(rack, 0, next);
        Assert.Equal((gas - GasForOne, rockets + 1), (Stock(Gas), Stock(Nutcracker)));

        Order(rack, 100, ship.Player.Now);
        Assert.Equal([null, null, null, "This is more than the room can make at once."], ship.Heard);
        Assert.Equal(gas - GasForOne, Stock(Gas));
    }

    [Fact]
    public void Tasks_count_what_has_been_made_and_not_what_may_yet_be_called_off()
    {
        RoomMainEntity rack = ship.Room(RoomType.Missile);
        Order(rack, 3, ship.Player.Now);
        Assert.Equal(0, Counted());
        ship.Wait(TimeSpan.FromSeconds(SecondsForOne + 5));
        ship.Player.Ask("/UserService/HeartBeat4");
        Assert.Equal(1, Counted());
        Order(rack, 0, ship.Player.Now);
        Assert.Equal(1, Counted());
        Order(rack, 1, ship.Player.Now);
        // A rushed rocket can not be called off any more, so it counts at once: 1 + 1 = 2.
        ship.Do(() => RoomManager.Instance.RushMissileBuild(rack.Id));
        Assert.Equal(2, Counted());
    }

    [Fact]
    public void Whoever_can_not_wait_has_the_whole_queue_at_once()
    {
        RoomMainEntity rack = ship.Room(RoomType.Missile);
        int rockets = Stock(Nutcracker);
        Order(rack, 3, ship.Player.Now);
        ship.Do(() => RoomManager.Instance.RushMissileBuild(rack.Id));
        Assert.Equal((rockets + 3, ""), (Stock(Nutcracker), ship.Stored(rack).ManufactureString));
    }

    [Fact]
    public void What_is_done_when_the_rack_is_upgraded_has_been_made()
    {
        RoomMainEntity rack = ship.Room(RoomType.Missile);
        int goal = rack.RoomDesign!.RoomDesignId;
        // The stored room is set back to the design before its own, so that its former design
        // becomes a goal it can be upgraded to.
        ship.Player.Change<OvMainRoom>(static older => older.RoomDesignId = older.RoomDesign!.UpgradeFromRoomDesignId, rack.Id);
        int rockets = Stock(Nutcracker);
        Order(rack, 3, ship.Player.Now);
        HomeShip.Give(ship.Player, 1_000_000);
        // 65 seconds finish two of the three rockets and leave the third 5 seconds in work.
        ship.Wait(TimeSpan.FromSeconds(2 * SecondsForOne + 5));
        ship.Do(() => RoomManager.Instance.UpgradeRoom(rack.Id, goal, ship.Hear));
        Assert.Equal((null, rockets + 2, $"{Nutcracker}x1"), (ship.Heard[^1], Stock(Nutcracker), ship.Stored(rack).ManufactureString));
        // A building site makes nothing, whoever counts meanwhile.
        ship.Wait(TimeSpan.FromSeconds(SecondsForOne + 5));
        // A working rack would have finished the third rocket by now, as 100 seconds have passed
        // and 90 are enough. Collecting makes the server count, which must leave stock and queue
        // alone.
        ship.Do(() => RoomManager.Instance.CollectAllResources("Missile", ship.Hear));
        Assert.Equal((rockets + 2, $"{Nutcracker}x1"), (Stock(Nutcracker), ship.Stored(rack).ManufactureString));
    }

    [Fact]
    public void Better_rockets_that_somebody_gives_lie_beside_the_others_until_research_makes_them_the_same()
    {
        const int Better = 2012, Research = 20;
        int rockets = Stock(Nutcracker);
        OvMainItem gift = ship.Player.Save(new OvMainItem { ItemDesignId = Better, ShipId = ship.Record.ShipId, Quantity = 3 });
        ship.Do(() => ship.Record.AddItemToShip(gift));
        Assert.Equal((rockets, 3), (Aboard(Nutcracker), Aboard(Better)));

        OvResearch research = ship.Player.Save(new OvResearch
            { ResearchDesignId = Research, ShipId = ship.Record.ShipId, ResearchState = ResearchState.Researching });
        // Completing the research turns the old rockets into the better design: 1 + 3 = 4 of them,
        // and none of the old.
        ship.Do(() => ResearchManager.Instance.CompleteResearch(research, restartIfNew: false));
        Assert.Equal((0, rockets + 3), (Aboard(Nutcracker), Aboard(Better)));
        // Single throws if the server still holds two stacks, so this also proves that they were
        // merged into one.
        Assert.Equal(rockets + 3,
            ship.Player.All<OvMainItem>().Single(static item => item.ItemDesignId is Nutcracker or Better).Quantity);
    }

    [Fact]
    public void Better_rockets_are_counted_once_also_when_some_were_fired_before_the_game_saw_the_end_of_the_research()
    {
        const int Better = 2012, Research = 20, SecondsLeft = 2;
        int duration = ship.Player.See(static own => own.World.Get<ResearchDesign>(Research).ResearchTime);
        ship.Player.Save(new OvMainItem { ItemDesignId = Better, ShipId = ship.Record.ShipId, Quantity = 3 });
        // Begun so long ago that 2 seconds are left: with a duration of 100 seconds the start
        // would lie 98 seconds before now.
        ship.Player.Save(new OvResearch
        {
            ResearchDesignId = Research,
            ShipId = ship.Record.ShipId,
            ResearchState = ResearchState.Researching,
            ResearchStartDate = ship.Player.Now.AddSeconds(SecondsLeft - duration),
        });
        Hear();
        ship.Wait(TimeSpan.FromSeconds(SecondsLeft));
        OvMainItem stack = ship.Player.All<OvMainItem>().Single(static item => item.ItemDesignId == Better);
        // One rocket is taken from the server's stack as if fired, and Hear brings the lower
        // number to the game before the game completes the research.
        ship.Player.Change<OvMainItem>(static item => item.Quantity--, stack.ItemId);
        Hear();
        ship.Do(static () =>
            ResearchManager.Instance.CompleteResearch(ResearchManager.Instance.GetResearch(Research)!, restartIfNew: false));
        // The number is read from the server and not reckoned here: a game that added the old
        // rockets a second time would have more aboard.
        Assert.Equal((0, Stock(Better)), (Aboard(Nutcracker), Aboard(Better)));
    }

    /// <summary>Nobody looks after them meanwhile, neither in the fight nor while its results are read.</summary>
    [Fact]
    public void What_racks_have_made_during_a_fight_is_there_after_it()
    {
        RoomMainEntity rack = ship.Room(RoomType.Missile);
        ship.Do(static () => BattleManager.Instance.currentBattle = new());
        ship.Do(() => RoomManager.Instance.SetTargetManufactureString(rack.Id, "", ship.Hear));
        Order(rack, 4, ship.Player.Now);
        ship.Wait(TimeSpan.FromSeconds(SecondsForOne + 5));
        // The salvage of what was fired lies at the rack.
        ship.Player.Change<OvMainRoom>(static room => room.SalvageString = $"{Nutcracker}x2", rack.Id);
        ship.Do(() => RoomManager.Instance.SetTargetManufactureString(rack.Id, "", ship.Hear));
        ship.Wait(TimeSpan.FromSeconds(SecondsForOne));
        ship.Do(static () => BattleManager.Instance.currentBattle = null);
        ship.Wait(TimeSpan.FromSeconds(1));
        // The ship is not shown, so the queue aboard does not advance by itself and the test
        // brings it up to date by hand, once the fight is over.
        ship.Do(rack.OvMainRoom!.UpdateManufactureQueue);
        // A little over 65 seconds finish two of the four rockets and leave 2 in the queue; the
        // salvage, also 2, has not been picked up.
        Assert.Equal((Stock(Nutcracker), $"{Nutcracker}x2", $"{Nutcracker}x2"),
            (Aboard(Nutcracker), rack.OvMainRoom!.ManufactureString, rack.OvMainRoom.SalvageString));
    }

    [Fact]
    public void What_is_taken_from_a_rack_lies_in_the_stores_beside_what_the_rack_has_made_since()
    {
        RoomMainEntity rack = ship.Room(RoomType.Missile);
        Order(rack, 4, ship.Player.Now);
        ship.Player.Change<OvMainRoom>(static room => room.SalvageString = $"{Nutcracker}x2", rack.Id);
        Hear();
        ship.Do(static () => BattleManager.Instance.currentBattle = new());
        ship.Do(() => RoomManager.Instance.CollectSalvage(rack.Id, ship.Hear));
        ship.Wait(TimeSpan.FromSeconds(SecondsForOne));
        ship.Do(static () => BattleManager.Instance.currentBattle = null);
        ship.Wait(TimeSpan.FromSeconds(1));
        ship.Do(rack.OvMainRoom!.UpdateManufactureQueue);
        // One of the four rockets is finished after some 32 seconds, hence 3 in the queue. A
        // rocket or salvage that the game counted twice or left out would show as a difference
        // between the two sides.
        Assert.Equal((Stock(Nutcracker), $"{Nutcracker}x3"), (Aboard(Nutcracker), rack.OvMainRoom!.ManufactureString));
    }

    [Fact]
    public void Salvage_for_which_a_new_rocket_has_left_no_place_stays_at_the_rack()
    {
        RoomMainEntity rack = ship.Room(RoomType.Missile);
        // The whole number of rockets that still fit; the integer division drops space too small
        // for one. If 10 fit, 9 are added to the stack and one place stays free for the rocket
        // ordered below.
        int free = ship.Player.See(own => ManufactureQueue.FreeSpace(own.Get<OvMainRoom>(rack.Id), own.Ship)
            / own.World.Get<ItemDesign>(Nutcracker).ItemSpace);
        ship.Player.Change<OvMainItem>(stack => stack.Quantity += free - 1,
            ship.Player.All<OvMainItem>().Single(static item => item.ItemDesignId == Nutcracker).ItemId);
        ship.Player.Change<OvMainRoom>(static room => room.SalvageString = $"{Nutcracker}x1", rack.Id);
        Order(rack, 1, ship.Player.Now);
        Hear();
        ship.Wait(TimeSpan.FromSeconds(SecondsForOne));
        ship.Do(() => rack.CollectSalvage(notifyServer: true));
        ship.Wait(TimeSpan.FromSeconds(1));
        Assert.Equal((Stock(Nutcracker), $"{Nutcracker}x1"), (Aboard(Nutcracker), rack.OvMainRoom!.SalvageString));
    }

    [Fact]
    public void What_is_found_at_a_rack_whose_upgrade_has_just_ended_can_be_picked_up()
    {
        RoomMainEntity rack = ship.Room(RoomType.Missile);
        int goal = rack.RoomDesign!.RoomDesignId;
        ship.Player.Change<OvMainRoom>(older =>
        {
            older.RoomDesignId = older.RoomDesign!.UpgradeFromRoomDesignId;
            older.UpgradeRoomDesignId = goal;
            older.ServerRoomStatus = RoomStatus.Upgrading;
            older.ConstructionStartDate = ship.Player.Now;
        }, rack.Id);
        OvMainRoom site = ship.Stored(rack);
        // The game gets the same building site by a direct copy, so it knows of the upgrade from
        // its start and not only of its result.
        ship.Do(() => rack.OvMainRoom!.CopyFrom(site));
        ship.Wait(TimeSpan.FromSeconds(site.UpgradeToRoomDesign!.ConstructionTime + 5));
        ship.Player.Change<OvMainRoom>(static room => room.SalvageString = $"{Nutcracker}x2", rack.Id);
        Hear();
        Assert.Equal($"{Nutcracker}x2", rack.OvMainRoom!.SalvageString);
    }

    [Fact]
    public void Rockets_can_be_ordered_until_the_very_end_of_the_research_that_betters_them()
    {
        const int Research = 20, SecondsLeft = 2;
        RoomMainEntity rack = ship.Room(RoomType.Missile);
        int duration = ship.Player.See(static own => own.World.Get<ResearchDesign>(Research).ResearchTime);
        ship.Player.Save(new OvResearch
        {
            ResearchDesignId = Research,
            ShipId = ship.Record.ShipId,
            ResearchState = ResearchState.Researching,
            ResearchStartDate = ship.Player.Now.AddSeconds(SecondsLeft - duration),
        });
        Order(rack, 2, ship.Player.Now);
        Assert.Equal((null, $"{Nutcracker}x2"), (ship.Heard[^1], ship.Stored(rack).ManufactureString));
    }

    [Fact]
    public void A_cannon_is_loaded_for_gas_and_each_charge_counts_for_tasks()
    {
        RoomMainEntity cannon = ship.Room(RoomType.Cannon);
        OvMainRoom stored = ship.Stored(cannon);
        // CapacityUsed counts the charges that are loaded, so this leaves 2 missing and the refill
        // costs twice the price of one.
        stored.CapacityUsed = stored.RoomDesign!.Capacity - 2;
        ship.Player.Save(stored);
        int gas = Stock(Gas);
        ship.Do(() => RoomManager.Instance.RefillRoom(cannon.Id));
        Assert.Equal((gas - (2 * cannon.RoomDesign!.RefillCost[0].quantity), cannon.RoomDesign.Capacity),
            (Stock(Gas), ship.Stored(cannon).CapacityUsed));
        Assert.Equal(2, Counted());
    }

    [Fact]
    public void Everything_that_the_ship_lacks_is_made_good_for_what_the_game_says_it_costs()
    {
        const int SpentTripwire = 2411, Tripwire = 2311;
        RoomMainEntity cannon = ship.Room(RoomType.Cannon);
        RoomMainEntity rack = ship.Room(RoomType.Missile);
        OvMainItem spent = ship.Player.Save(new OvMainItem { ItemDesignId = SpentTripwire, ShipId = ship.Record.ShipId, Quantity = 1 });
        OvMainRoom storedRack = ship.Stored(rack);
        OvMainRoom storedCannon = ship.Stored(cannon);
        // An empty cannon, a rack that wants 4 rockets with 1 in stock, and a spent module: each
        // gives the rebuild something to make good. The rack has to queue 4 - 1 = 3.
        storedCannon.CapacityUsed = 0;
        storedRack.TargetManufactureString = $"{Nutcracker}x4";
        storedRack.ModuleItemIds = [spent.ItemId];
        ship.Player.Save(storedRack);
        ship.Player.Save(storedCannon);
        (int minerals, int gas) = ship.Player.See(owner => (new Rearmament(owner.Ship).MineralCost, new Rearmament(owner.Ship).GasCost));
        int mineralsBefore = ship.StoredMinerals;
        int gasBefore = ship.StoredGas;

        ship.Do(() => RoomManager.Instance.RebuildAmmo(AmmoCategory.None, null));
        Assert.Equal((mineralsBefore - minerals, gasBefore - gas), (ship.StoredMinerals, ship.StoredGas));
        // Without this the comparison above would also hold if the costs were zero and nothing had
        // been charged.
        Assert.True(minerals > 0 && gas > GasForOne);
        Assert.Equal((cannon.RoomDesign!.Capacity, $"{Nutcracker}x3"),
            (ship.Stored(cannon).CapacityUsed, ship.Stored(rack).ManufactureString));
        Assert.Equal(Tripwire, ship.Player.Get<OvMainItem>(ship.Stored(rack).ModuleItemIds.Single()).ItemDesignId);
        // The ship on the screen has heard of it.
        Assert.Equal((cannon.RoomDesign.Capacity, $"{Nutcracker}x3"), (cannon.Room!.CapacityUsed, rack.Room!.ManufactureString));
    }

    [Fact]
    public void Modules_hang_where_there_is_a_socket_and_only_as_many_as_the_player_has()
    {
        const int Tripwire = 2311, Sockets = 97;
        ship.Player.Save(new OvResearch { ResearchDesignId = Sockets, ResearchState = ResearchState.Completed });
        OvMainItem module = ship.Player.Save(new OvMainItem { ItemDesignId = Tripwire, ShipId = ship.Record.ShipId, Quantity = 1 });
        RoomMainEntity rack = ship.Room(RoomType.Missile);
        RoomMainEntity shield = ship.Room(RoomType.Shield);
        ship.Do(() => RoomManager.Instance.UpdateItemsForRoom(rack.Id, $"{module.ItemId}"));
        // The one module already hangs in the rack, so the same id is not accepted for the shield.
        ship.Do(() => RoomManager.Instance.UpdateItemsForRoom(shield.Id, $"{module.ItemId}"));
        Assert.Equal([module.ItemId], ship.Stored(rack).ModuleItemIds);
        Assert.Empty(ship.Stored(shield).ModuleItemIds);
        ship.Do(() => RoomManager.Instance.MoveItemToRoom(rack.Id, shield.Id, module.ItemId));
        Assert.Empty(ship.Stored(rack).ModuleItemIds);
        Assert.Equal([module.ItemId], ship.Stored(shield).ModuleItemIds);
    }

    private static Player WithFewRockets()
    {
        Player player = Player.AtHome(shipLevel: 5);
        OvMainItem rockets = player.All<OvMainItem>().Find(item => item.ItemDesignId == Nutcracker)!;
        // The rearmament test reckons with this single rocket: 4 wanted less 1 in stock makes 3 to
        // build.
        rockets.Quantity = 1;
        player.Save(rockets);
        return player;
    }

    /// <summary>
    /// Takes the furthest progress among the player's tasks of this kind on the server. Max throws
    /// on an empty sequence, so the player must have at least one such task.
    /// </summary>
    private int Counted() => ship.Player.See(static own => own.All<OvTask>()
        .Where(task => own.World.Get<TaskDesign>(task.TaskDesignId).ObjectiveType == ObjectiveType.CraftItemCount)
        .Max(static task => task.ProgressValue));

    /// <summary>The game finds out what has changed on the server.</summary>
    private void Hear()
    {
        // Doubt makes the game ask again, and the second that follows lets the answer arrive.
        // Tests with a deadline have to count that second in.
        ship.Do(ChangeManager.Instance.Doubt);
        ship.Wait(TimeSpan.FromSeconds(1));
    }

    /// <summary>
    /// Counts in the game's record and adds up stacks of the same design; Stock reads the server
    /// and takes the first stack, or 0 if there is none.
    /// </summary>
    private int Aboard(int design) =>
        ship.Record.OvMainItems.Where(item => item.ItemDesignId == design).Sum(static item => item.Quantity);

    private int Stock(int itemDesignId) => ship.Player.All<OvMainItem>().Find(item => item.ItemDesignId == itemDesignId)?.Quantity ?? 0;

    /// <summary>
    /// Sends the whole queue as wanted from the start on, not an addition to it: 3 becomes 2011x3,
    /// and 0 the empty string, which calls off the rest. The format "s" drops fractions of a
    /// second. Each call adds one answer to ship.Heard.
    /// </summary>
    private void Order(RoomMainEntity rack, int quantity, DateTime start) => ship.Do(() => RoomManager.Instance.BuyMissile(
        rack.Id, quantity == 0 ? "" : $"{Nutcracker}x{quantity}", "", start.ToString("s"), ended => ship.Hear(ended)));
}
