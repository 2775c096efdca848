/*
 * Plays through the collecting of what rooms have made, on the game's side and the local server's
 * at once. Most tests prepare a Player on the server, board the ship with PlayAboard, let time
 * pass, collect, and then settle so that calls to the server are answered. AssertAgreed then
 * compares the two sides through Books, which catches amounts that only one of them has counted.
 * Changes made through the player reach the server's data, while those made inside game.Do or
 * through My.Ship are the game's own. What a test prepares for the game to load must therefore be
 * saved before boarding.
 */
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Social;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Ships;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Entities;

public sealed class CollectingTests
{
    [Fact]
    public void What_a_room_has_made_stays_there_as_far_as_it_does_not_fit()
    {
        HomeShip home = new(Player.AtHome(shipLevel: 3));
        RoomMainEntity drill = (RoomMainEntity)home.Entity.roomEntities.First(room =>
            room.RoomDesign is { ManufactureType: ItemType.Mineral, RoomType: not RoomType.Storage });
        home.Do(drill.CheckRoomResources);
        int most = drill.RoomDesign!.ManufactureCapacity;
        // Three cases: with no free place everything stays in the room, with 10 free the room
        // keeps most - 10, and with 100,000 the store takes it all and the pickup may be gone,
        // which counts as 0.
        Assert.All([0, 10, 100_000], free =>
        {
            // Two days are enough to fill the room again after the previous round, so each round
            // starts from the full capacity.
            home.Wait(TimeSpan.FromDays(2));
            home.Do(() => home.Entity.Live(1));
            Assert.Equal(most, drill.Pickup!.Quantity);

            int before = Math.Max(0, home.Record.MineralCapacity - free), taken = Math.Min(free, most);
            // The server and the game's record get the same starting amount, or the comparison
            // after collecting would fail for a reason that has nothing to do with the room.
            HomeShip.Give(home.Player, before);
            home.Record.TotalMinerals = before;
            home.Do(() => drill.CollectResources(animate: true, notifyServer: true));
            Assert.Equal((before + taken, before + taken), (home.Record.TotalMinerals, home.StoredMinerals));
            home.Do(() => home.Entity.Live(1));
            Assert.Equal(most - taken, drill.Pickup?.Quantity ?? 0);
            // What a room has made depends on the time since this date. If the two sides kept
            // different dates, they would drift apart later even though the amounts agree now.
            Assert.Equal(drill.Room!.ManufactureStartDate, home.Stored(drill).ManufactureStartDate);
        });
    }

    /// <summary>Also those who came before it.</summary>
    [Fact]
    public void Nobody_stands_behind_what_waits_to_be_collected()
    {
        Bench game = Player.AtHome(shipLevel: 7).PlayAboard();
        game.Show("MainScene");
        game.Skip(TimeSpan.FromHours(8));
        game.Run(5);
        // Rooms of one column are left out because they offer no other place to stand than
        // position 0. The single crew member makes index 0 below the right one to ask.
        RoomMainEntity[] rooms = [.. game.Stage.Find<MainSceneController>()!.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .Where(static room => room is { Pickup: not null, friendlyCharactersInRoom.Count: 1, RoomDesign.Columns: > 1 })];
        // Assert.All passes on an empty list, so without this line the test would prove nothing if
        // no room matched.
        Assert.NotEmpty(rooms);
        Assert.All(rooms, static room => Assert.NotEqual(0, room.friendlyCharactersInRoom[0].currentGridPosition));
    }

    [Fact]
    public void A_click_anywhere_on_a_room_takes_what_waits_there()
    {
        Player player = Player.AtHome(shipLevel: 3);
        // With an empty gas store, any gas found after the click must have come out of the room.
        HomeShip.GiveGas(player, 0);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Skip(TimeSpan.FromHours(1));
        game.Run(2);
        RoomMainEntity gas = game.Ask(() => MainSceneController.Instance!.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .First(static room => room.Pickup?.type == ItemType.Gas));
        // The click goes to the room's own object and not to the pickup's button. It must collect
        // and still select the room as a plain click does.
        game.Do(() => MainSceneUIManager.Instance!.RoomInputEvent(gas.Object!, PointerMoment.Click, new()));
        game.Settle();
        Assert.InRange(game.Ask(static () => My.Ship.TotalGas), 1, int.MaxValue);
        Assert.Same(gas.Object, game.Ask(static () => MainSceneUIManager.Instance!.selectedObject));
    }

    [Fact]
    public void A_mint_has_a_few_ridudiv_a_day_for_its_captain()
    {
        const int TidyCaptain = 12, Mint = 40;
        // The preparation runs on the server before the game loads. It completes the captain's
        // research, turns a mineral room into a mint and starts its work now, so that exactly the
        // three skipped days count.
        HomeVisit visit = new(prepare: static player => player.Do(static own =>
        {
            own.Save(new OvResearch { ResearchDesignId = TidyCaptain, ShipId = own.Ship.ShipId, ResearchState = ResearchState.Completed });
            OvMainRoom drill = own.All<OvMainRoom>().First(static room => room.RoomDesign!.RoomType == RoomType.Mineral);
            drill.RoomDesignId = Mint;
            drill.ManufactureStartDate = own.Now;
            own.Save(drill);
        }));
        int before = visit.Ridudiv;
        visit.Game.Skip(TimeSpan.FromDays(3));
        visit.Game.Run(2);
        visit.Game.Click("ridudivPanel");
        visit.Game.Run(1);
        Assert.Equal("COLLECT: 12", visit.Game.TextOf("resourceSubMenuCollectButtonText"));
        visit.Game.Click("resourceSubMenuCollectButton");
        visit.Game.Settle();
        // The 12 must arrive both in the game's purse and in the user's record on the server.
        Assert.Equal((before + 12, before + 12), (visit.Ridudiv, visit.Player.Get<OvUser>().Credits));
    }

    /// <summary>The game looks at its rooms now and then; the server knows each second.</summary>
    [Fact]
    public void Game_and_server_agree_on_what_rooms_made_before_the_game_looked()
    {
        Player player = Player.AtHome(shipLevel: 3);
        player.Do(static own => own.Receive(new(CurrencyType.Mineral, 50_000), Rest.Comes));
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        Books books = new(game, player);
        game.Do(static () =>
        {
            RoomMainEntity drill = MainSceneController.Instance!.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
                .First(static room => room.RoomDesign is { ManufactureType: ItemType.Mineral, UpgradedRoomDesigns.Count: > 0 });
            RoomDesign next = drill.RoomDesign!.UpgradedRoomDesigns[0];
            RoomWorksite.Instance!.StartRoomUpgrade(drill, next, RoomPrice.Of(next));
        });
        game.Settle(1);
        // Moves only the clock and lets no frame run before CollectAll. The game therefore
        // collects without having looked at its rooms during that hour, and has to account for it
        // all the same.
        game.Clock.Move(TimeSpan.FromHours(1));
        game.Do(CollectAll);
        game.Settle(1);
        game.Skip(TimeSpan.FromDays(2));
        game.Settle(1);
        AssertAgreed(books);
    }

    /// <summary>
    /// Covers both ways to collect, all rooms at once and a single room, as each has to cope with a
    /// store that is fuller than the game believes.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_finds_less_place_than_the_game_has_heard_of_stays_in_its_room(bool isAll)
    {
        Player player = Player.AtHome(shipLevel: 3);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Skip(TimeSpan.FromHours(3));
        // Fills the store on the server behind the game's back, after the game has loaded its own
        // figures. The game still thinks there is place, so only the server's answer can tell it
        // otherwise.
        player.Do(static own => own.Receive(new(CurrencyType.Mineral, 10_000_000), Rest.Lost));
        game.Do(() =>
        {
            if (isAll) CollectAll();
            else MainSceneController.Instance!.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
                .First(static room => room.Pickup is ResourceItemMainEntity { type: ItemType.Mineral })
                .CollectResources(animate: false, notifyServer: true);
        });
        game.Settle(1);
        AssertAgreed(new(game, player));
    }

    /// <summary>The server sees the end of a research a little sooner, and tells what is in the stores by then.</summary>
    [Theory]
    [InlineData(100)]
    [InlineData(2)]
    public void Rockets_and_what_is_left_of_them_are_the_same_for_both_while_they_get_better(int secondsLeft)
    {
        const int Nutcracker = 2011, BetterNutcracker = 20;
        Player player = Player.AtHome(shipLevel: 5);
        // The research ends 230 seconds from now. The game is skipped to 130 or 228 seconds, so
        // collecting happens either well before the end or just ahead of it, when the better
        // rocket may arrive while the answer is still under way.
        DateTime end = player.Now.AddSeconds(230);
        player.Do(own =>
        {
            OvMainRoom rack = own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Missile);
            // The rack has ten rockets in the making and a hundred as remains, written as design
            // number, x and quantity. Both are of the design that the research improves.
            rack.ManufactureString = $"{Nutcracker}x10";
            rack.SalvageString = $"{Nutcracker}x100";
            own.Save(rack);
            own.Save(new OvResearch
            {
                ResearchDesignId = BetterNutcracker,
                ResearchState = ResearchState.Researching,
                ResearchStartDate = end.AddSeconds(-own.World.Get<ResearchDesign>(BetterNutcracker).ResearchTime),
            });
        });
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        // Measured from the clock as it stands after boarding, so time that has passed by then
        // isn't added on top.
        game.Skip(end.AddSeconds(-secondsLeft) - player.Now);
        game.Run(0.5f);
        game.Do(static () =>
        {
            MainSceneUIManager.Instance!.resourcePanel.ShowResourceSubMenu(ResourceEntry.Minerals);
            ResourceCollection.Instance!.ResourceSubMenuCollectButtonClicked();
        });
        game.Settle(5);
        AssertAgreed(new(game, player));
    }

    /// <summary>
    /// The offer is made with 200 in store, so it asks for capacity - 200. With 100 more by the
    /// time of the click, only capacity - 300 is missing and the store ends up full. With 100 less,
    /// capacity - 100 is missing but no more than the asked amount is bought, which leaves the
    /// store 100 short.
    /// </summary>
    [Theory]
    [InlineData(100, 0)]
    [InlineData(-100, 100)]
    public void A_store_is_filled_with_what_it_lacks_when_the_player_agrees_but_never_with_more_than_was_asked(int income, int left)
    {
        Player player = Player.AtHome(shipLevel: 5);
        HomeShip.Give(player, 200);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(static () =>
        {
            MainSceneUIManager.Instance!.resourcePanel.ShowResourceSubMenu(ResourceEntry.Minerals);
            ResourceCollection.Instance!.ResourceSubMenuButtonClicked();
        });
        game.Run(1);
        // Changes the stock on both sides while the question is open. The purchase must reckon
        // with the new amount when the button is clicked, not with the one it was shown for.
        HomeShip.Give(player, 200 + income);
        int capacity = game.Ask(() =>
        {
            My.Ship.TotalMinerals = 200 + income;
            return My.Ship.MineralCapacity;
        });
        game.Click("okPurchaseButton");
        game.Settle(1);
        Assert.Equal(capacity - left, game.Ask(static () => My.Ship.TotalMinerals));
        AssertAgreed(new(game, player));
    }

    /// <summary>
    /// The number is the free place left in the gas store. With 10, the store rather than the rooms
    /// may limit what can be collected, and the message must take that into account.
    /// </summary>
    [Theory]
    [InlineData(5000)]
    [InlineData(10)]
    public void Whoever_lacks_gas_reads_how_much_they_can_collect_if_that_would_do(int place)
    {
        Player player = Player.AtHome(shipLevel: 3);
        int before = player.See(static own => own.Ship.GasCapacity) - place;
        HomeShip.GiveGas(player, before);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Skip(TimeSpan.FromHours(1));
        // A million is more than the rooms could make up for, so the message must not raise the
        // hope.
        game.Do(static () => Lack(1_000_000));
        Assert.DoesNotContain("collect", game.TextOf("content"), StringComparison.Ordinal);
        game.Do(() =>
        {
            // Only one unit is missing now, which the rooms can supply. Collecting comes after the
            // message has been written, so the rise in TotalGas can serve as the expected number.
            Lack(before + 1);
            CollectAll();
        });
        Assert.EndsWith($"You can collect {game.Ask(() => (My.Ship.TotalGas - before).ToWholeString())} Gas from your rooms.",
            game.TextOf("content"), StringComparison.Ordinal);

        // Raises the lack directly, without a purchase behind it, and the empty callback stands
        // for what would follow a successful payment.
        static void Lack(int gas) => PaymentHelper.Instance.Raise(ResourceCollection.Instance!, gas.ToGasObject(), static () => { });
    }

    [Fact]
    public void Whatever_lies_in_a_crate_goes_into_its_own_store()
    {
        const int Hat = 1141;
        Player player = Player.AtHome(shipLevel: 5);
        int ridudiv = player.See(static own =>
        {
            OvMainRoom rack = own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Missile);
            // Two entries separated by a bar: one hat, which belongs with the items, and 3
            // ridudiv, which belong in the purse.
            rack.SalvageString = $"{Hat}x1|ridudiv:3";
            own.Save(rack);
            return own.Get<OvUser>().Credits;
        });
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(static () => MainSceneController.Instance!.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .First(static room => room.OvMainRoom is { SalvageString: not "" }).CollectSalvage(notifyServer: true));
        game.Settle(1);
        // Quantity is nullable here, so a hat that never arrived shows up as null against 1 and
        // not as an exception.
        Assert.Equal((1, ridudiv + 3), game.Ask(static () => (My.Ship.GetItemByItemDesignId(Hat)?.Quantity, My.Purse.Ridudiv)));
        AssertAgreed(new(game, player));
    }

    /// <summary>Each piece of fine gear is a stack of its own, and the newest is gone.</summary>
    [Fact]
    public void A_hat_is_still_there_when_a_crate_has_been_collected_with_a_full_locker()
    {
        const int Nutcracker = 2011, IronOre = 5, Hat = 1141;
        Player player = Player.AtHome(shipLevel: 5);
        player.Do(static own =>
        {
            OvMainRoom rack = own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Missile);
            rack.SalvageString = $"{Nutcracker}x1";
            own.Save(rack);
            // Without its own stack the rocket can't simply be added to one that is there, and
            // needs a place in the locker.
            own.Delete(own.All<OvMainItem>().Find(static item => item.ItemDesignId == Nutcracker)!);
            // Two stacks share the hat's design, and the one saved later is empty, so a search by
            // design alone may meet either. The 500 ore fill up the locker.
            foreach ((int design, int quantity) in new[] { (Hat, 1), (Hat, 0), (IronOre, 500) })
                own.Save(new OvMainItem { ItemDesignId = design, Quantity = quantity, ShipId = rack.ShipId });
        });
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(static () => MainSceneController.Instance!.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .First(static room => room.OvMainRoom is { SalvageString: not "" }).CollectSalvage(notifyServer: true));
        game.Settle(1);
        // Adds up both hat stacks, so the count stays 1 no matter which of the two a search would
        // find first.
        Assert.Equal(1, game.Ask(static () =>
            My.Ship.OvMainItems.Where(static item => item.ItemDesignId == Hat).Sum(static item => item.Quantity)));
        AssertAgreed(new(game, player));
    }

    [Fact]
    public void What_is_left_of_ammunition_stays_at_its_room_when_the_server_does_not_hand_it_out()
    {
        const int Nutcracker = 2011;
        using RestartingServer server = new();
        Player player = Player.AtHome(shipLevel: 5, server);
        player.Do(static own =>
        {
            OvMainRoom rack = own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Missile);
            rack.SalvageString = $"{Nutcracker}x1";
            own.Save(rack);
            // There is room for it.
            own.Delete(own.All<OvMainItem>().Find(static item => item.ItemDesignId == Nutcracker)!);
        });
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        // Refuses just this one call, and only once the game has loaded, so everything else is
        // answered as usual. The game has to undo a collection that it may already have shown.
        server.Refuses = static path => path.EndsWith("/CollectSalvageItems", StringComparison.Ordinal);
        game.Do(static () => MainSceneController.Instance!.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .First(static room => room.OvMainRoom is { SalvageString: not "" }).CollectSalvage(notifyServer: true));
        game.Settle(1);
        AssertAgreed(new(game, player));
    }

    [Fact]
    public void The_bridge_collects_everything_as_soon_as_the_captain_has_learned_how()
    {
        const int TidyCaptain = 12;
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.Show("MainScene");
        game.Skip(TimeSpan.FromMinutes(2));
        game.Run(4);
        // By now the rooms have had more than two minutes to work, so the missing research is what
        // holds the button back.
        Assert.False(IsOffered());
        game.Do(static () => ResearchManager.Instance.AddObjectToResearchDict(
            new() { ResearchId = 1, ResearchDesignId = TidyCaptain, ResearchState = ResearchState.Completed }));
        game.Run(4);
        Assert.True(IsOffered());
        game.Do(CollectAll);
        game.Run(0.1f);
        // Once the rooms are empty the offer must vanish almost at once, well before they have
        // made anything new.
        Assert.False(IsOffered());

        bool IsOffered() => game.Stage.FindAll<Button>()
            .Any(static button => button.Object.Name.EndsWith("CollectAllItem", StringComparison.Ordinal));
    }

    [Fact]
    public void What_other_ships_have_made_is_not_there_to_take()
    {
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.Show("MainScene");
        game.Do(static () => MatchmakingController.Inspect(7));
        game.Run(8);
        // Gives the other ship's rooms an hour to make something, so that missing buttons aren't
        // just due to empty rooms.
        game.Skip(TimeSpan.FromHours(1));
        game.Run(1);
        // Without this check the next one could pass in any scene that happens to show no such
        // buttons.
        Assert.Equal("InspectScene", game.Stage.Scenes.Active.Name);
        Assert.DoesNotContain(game.Stage.FindAll<Button>(),
            static button => button.Object.Name.EndsWith("ResourceItem", StringComparison.Ordinal));
    }

    [Fact]
    public void An_overfull_store_has_no_place_for_more_but_keeps_nothing_else_away()
    {
        const int Stapler = 1401;
        HomeVisit visit = new(prepare: static player =>
            player.Save(new OvMainItem { ItemDesignId = Stapler, Quantity = 1000, ShipId = player.Get<OvShip>().ShipId }));
        // One above capacity, so the free place would come out as -1. Minerals and the item are
        // refused, as 1000 staplers leave no place for another, while gas must still fit.
        visit.Do(static () => My.Ship.TotalMinerals = My.Ship.MineralCapacity + 1);
        Assert.Equal((true, false, false), visit.Ask(static () => (Fits(new(CurrencyType.Gas, 1)), Fits(new(CurrencyType.Mineral, 1)),
            Fits(new(CurrencyType.Item, 1) { resourceId = Stapler }))));

        static bool Fits(OvResourceGroup goods) => ResourceItemMainEntity.HasSufficientStorageToCollectRewards([goods]);
    }

    /// <summary>Also while it is upgraded, and after that.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(false, 10)]
    [InlineData(true, 0)]
    public void The_fleets_printer_offers_each_member_what_is_done_and_nothing_before(bool isTaken, int minutesOfWork)
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.FoundStarbase("Wet Paint");
        // Whoever builds one waits for the first print as for all others.
        player.Clock.Move(TimeSpan.FromDays(1));
        int printer = player.See(static own =>
        {
            // The starbase belongs to a user of its own, found through the fleet, and its printer
            // is prepared there rather than on the player's ship.
            LocalServer.Player starbase = own.World.Player(own.World.Find<OvAlliance>(own.Get<OvUser>().AllianceId)!.AllianceShipUserId);
            OvMainRoom room = starbase.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Printer);
            RoomWorks.Begin(room, room.RoomDesign!.UpgradedRoomDesigns[0], own.Now);
            return starbase.Save(room).RoomId;
        });
        // With 0 minutes the upgrade has only just begun; with 10 it has had time to end. A
        // finished print must be on offer in both cases.
        player.Clock.Move(TimeSpan.FromMinutes(minutesOfWork));
        // Takes the print on the server before the game starts, so the game must learn from the
        // loaded data that nothing is left.
        if (isTaken) player.Ask("/AllianceService/InteractWithStarbaseRoom", ("roomId", printer));
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(static () => MatchmakingController.InspectStarbase(My.Fleet!));
        game.Run(8);
        game.Skip(TimeSpan.FromMinutes(2));
        game.Run(3);
        Assert.Equal("InspectScene", game.Stage.Scenes.Active.Name);
        Assert.Equal(isTaken ? 0 : 1, Prints().Length);
        game.Do(() => Assert.Equal(!isTaken, AllianceManager.Instance.HasPrint));
        if (isTaken) return;
        game.Do(() =>
        {
            Button print = Prints()[0];
            // The room is looked up before the click, because the click may take the print and its
            // picture away.
            RoomEntity printer = EntityPicture.Of<ItemMainEntity>(print.Object)!.sourceRoom!;
            // Calls the handler directly so that the check below follows in the same step.
            // CheckPrint must not put the print on offer again while the answer is pending.
            print.Click?.Invoke();
            // The server hasn't answered yet.
            printer.CheckPrint();
        });
        game.Run(15);
        Assert.Empty(Prints());

        Button[] Prints() => [.. game.Stage.FindAll<Button>()
            .Where(static button => button.Object.Name.StartsWith("Print Shop", StringComparison.Ordinal))];
    }

    /// <summary>An unknown name shows as a wrong picture, not as a fault.</summary>
    [Fact]
    public void Every_picture_and_movement_that_ships_and_crew_ask_for_exists()
    {
        Player.AtHome().PlayAboard().Game.Do(() =>
        {
            Assert.All(new[] { "blankPixel", "Shield", "ShieldActive", "roomHpBar", "RoomBuildPartical", "characterLevelUpSign",
                "MergeBronzeBadge", "MergeSilverBadge",
                "MergeGoldBadge", "BF_Tick", "SupplyItem_Icon", "Mineral_2_Blue", "gasCollectIcon", "iconCash", "All_itemCrate",
                "AmmoRecycleBoxIcon", "AmmoRecycleIcon", "PrinterCrateClosed", "PrinterCrateOpened", "CharacterEmojiEGG",
                "Character_fatigue_emoji_00", "Character_fatigue_emoji_10", "powerDrill", "extinguisher",
                "gauntlet_lv1", "CharacterWeapons_IronLaserGun", "CharactersBreedingTube", "RoomStatesBar", "RoomTargetWhite",
                "RoomTargetWhiteCross", "shipUpgradingBarFrame",
                "shipUpgradingBar", "Weapon_Stun_Icon", "superPowerIconLarge" }, key => Assert.NotNull(SpriteManager.GetSpriteByKey(key)));
            Assert.All(new[] { "stun_animation", "iceEffectAnimation", "blood-lust-animation", "self_invulnerability_Animation",
                "CrewDeath", "TeleportAnimationSent",
                "TeleportAnimationArrived", "GymStrengthAnimation", "MeleeAttackAnimation", "CharacterShootsLaser",
                "BlasterAnimation_middile", "Fire1", "Fire2" },
                key => Assert.Equal(key, AnimationManager.Instance.GetAnimationByKey(key).Key));
        });
    }

    /// <summary>The map's new offers come with a notice, and these games don't listen.</summary>
    private static void AssertAgreed(Books books) =>
        Assert.DoesNotContain(books.Compare(), static difference => !difference.StartsWith("Marker ", StringComparison.Ordinal));

    /// <summary>
    /// Skips the flying pictures but does call the server, so both sides have the goods once the
    /// bench has settled.
    /// </summary>
    private static void CollectAll() => ResourceCollection.Instance!.CollectAllResources(null, animate: false, serverCall: true);
}
