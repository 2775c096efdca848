using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Menus.Ammo;
using Orvane.Game.Home.Menus.Research;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Settings.Options;
using Orvane.Game.Social;
using Orvane.Game.Social.Chat;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store.Ads;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Tests.Home.Scene.Carrying;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Tests.Social.Fleet;

/// <summary>Members of each rank at the helm of their fleet's starbase.</summary>
[TakesLong]
public sealed class HelmTests
{
    /// <summary>A name that nobody asks for is a mistyped one, and what was meant would be refused at the helm.</summary>
    [Fact]
    public void The_table_of_the_helm_names_requests_of_the_game()
    {
        using PEReader file = new(File.OpenRead(typeof(Request).Assembly.Location));
        MetadataReader game = file.GetMetadataReader();
        HashSet<string> asked = [];
        for (UserStringHandle text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = game.GetNextHandle(text))
            asked.Add(game.GetUserString(text).Split('?')[0]);
        Assert.DoesNotContain(HelmRules.Requests, request => !asked.Contains(request));
    }

    [Fact]
    public void A_founded_starbase_collects_builds_and_arms_and_game_and_server_count_the_same()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.FoundStarbase("Wet Paint");
        // Its boost gauge is empty until tomorrow.
        player.Do(static own => StarbaseOf(own).Change(starbase => starbase.LastBoostDate = own.Now.AddDays(1)));
        Bench game = player.TakeHelm(player.Start(), AllianceMembership.ViceAdmiral);
        Books books = new(game, player);
        int Supplies() => game.Ask(static () => My.Purse.Supplies);

        int before = Supplies();
        // Hours in one frame are a computer's sleep, after which the game would begin anew.
        game.Do(static () => HeartbeatManager.Instance.StopHeartbeatCheck());
        game.Skip(TimeSpan.FromHours(9));
        game.Run(1);
        // Each member fetches their own print, and not from the helm.
        Assert.Equal([true, false], [OffersToCollect(RoomType.Supply), OffersToCollect(RoomType.Printer)]);
        Assert.Equal([true, false], [SaysFull(RoomType.Supply), SaysFull(RoomType.Laser)]);
        int waiting = game.Ask(static () =>
        {
            int made = My.Ship.Rooms.Where(static room => room.RoomType == RoomType.Supply)
                .Sum(static room => Production.Waiting(room, My.Now));
            ResourceCollection.Instance!.CollectAllResources(null, animate: false, serverCall: true);
            return made;
        });
        game.Settle(1);
        // The mining lasers bring nothing there.
        Assert.InRange(waiting, 1000, int.MaxValue);
        Assert.Equal(before + waiting, Supplies());
        Assert.Empty(books.Compare());

        int pantry = game.Ask(static () => RoomOf(RoomType.Supply));
        before = Supplies();
        game.Do(() => RoomWorksite.Instance!.StartRoomUpgrade(EntityOf(pantry), EntityOf(pantry).RoomDesign!.UpgradedRoomDesigns[0],
            RoomPrice.Of(EntityOf(pantry).RoomDesign!.UpgradedRoomDesigns[0])));
        game.Settle(1);
        int price = before - Supplies();
        game.Do(() => Select(pantry));
        game.Run(0.5f);
        game.Click("roomCancelButton");
        game.Run(4);
        game.Click("okButton");
        game.Settle(1);
        Assert.Equal(before - price, Supplies());
        Assert.Empty(books.Compare());

        int fleet = game.Ask(static () => My.Purse.Ridudiv);
        game.ShowPanel(nameof(BoostGaugeMenuPanel));
        game.Click("refillButton");
        game.Settle(1);
        Assert.True(game.Ask(static () => My.Purse.Ridudiv) < fleet);
        Assert.Empty(books.Compare());
        Assert.Contains(game.Ask(static () => My.Ship.Items), static item => item.ItemDesign!.ItemType == ItemType.Missile);
        Assert.DoesNotContain(game.Ask(static () => ShipManager.Instance.GetShipDesignList()),
            hull => game.Ask(() => HullWorks.IsOpen(My.User, My.Ship.ShipDesign!, hull, My.Ship.OriginalRaceId)));
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);

        bool OffersToCollect(RoomType type)
        {
            game.Do(() => RoomMenuPanel.Open(EntityOf(RoomOf(type))));
            game.Run(1);
            bool isOffered = game.Ask(static () => RoomMenuPanel.Shown!.collectButton.Object.Active);
            game.Do(static () => RoomMenuPanel.Shown!.CloseMenu());
            game.Run(1);
            return isOffered;
        }

        bool SaysFull(RoomType type) => game.Ask(() => EntityOf(RoomOf(type)).Figure!.notification!.Active);
    }

    /// <summary>At the helm they are another account, whose session doesn't open what is theirs.</summary>
    [Fact]
    public void A_mining_laser_promises_no_ore_where_nobody_mines()
    {
        const int MiningLaser = 6;
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.JoinStarbase();
        Bench game = player.Start();
        Assert.Contains("Man. Rate", Titles());
        player.TakeHelm(game, AllianceMembership.Major);
        Assert.DoesNotContain("Man. Rate", Titles());
        game.Do(static () => RoomMenuPanel.Open(MainSceneController.Instance!.playerShipEntity!.roomEntities
            .First(static room => room.RoomDesign?.RoomType == RoomType.Laser)));
        game.Run(1);
        Assert.Equal((false, false), (game.IsShown("collectButton"), game.IsShown("roomMenuChargesPanel")));

        string[] Titles()
        {
            game.Do(static () => RoomInfoPopupPanel.Open(RoomManager.Instance.GetRoomDesignById(MiningLaser)!));
            game.Run(1);
            string[] shown = game.Ask(() => game.Stage.FindAll<Text>().Where(static text => text.Object.IsShown)
                .Select(static text => text.Value).ToArray());
            game.Do(static () => RoomInfoPopupPanel.Shown!.CloseMenu());
            return shown;
        }
    }

    [Fact]
    public void A_lieutenant_calls_no_rockets_off_and_may_fill_up_the_supplies()
    {
        const string Queue = "2013x2";
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.JoinStarbase();
        Bench game = player.TakeHelm(player.Start(), AllianceMembership.Lieutenant);
        OvMainRoom rack = game.Ask(static () => EntityOf(RoomOf(RoomType.Missile)).OvMainRoom!);
        game.Do(() =>
        {
            (rack.ManufactureString, rack.ManufactureStartDate) = (Queue, My.Now);
            AmmoCraftingMenuPanel.Open(EntityOf(rack.RoomId));
        });
        game.Run(1);
        game.Click("AmmoCraftingQueue0");
        game.Run(1);
        Assert.Equal(Queue, rack.ManufactureString);

        // A long press asks for a number, but not those who may have none made.
        Vector2 price = Hands.MiddleOf(game.Stage.FindAll<AmmoCraftingSelection>()[0].buildButton.Object);
        game.Do(() => game.Stage.Pointer.Set(price, isDown: true));
        game.Run(0.5f);
        game.Do(() => game.Stage.Pointer.Set(price, isDown: false));
        game.Run(0.5f);
        Assert.Equal(("Access Denied", false), (game.TextOf("AlertPanel(Clone)/title"), game.IsShown("quantityPanel")));
        game.Press(Key.Escape);
        game.Run(1);

        game.Do(static () => AmmoCraftingMenuPanel.Shown!.CloseMenu());
        game.Run(1);
        int before = game.Ask(static () => My.Purse.Supplies);
        // The server knows better.
        game.Do(static () => My.Purse.Supplies = 0);
        game.ClickThrough("supplyPanel", "resourceSubMenuButton", "okPurchaseButton");
        game.Settle(1);
        Assert.Equal(before + game.Ask(static () => My.Ship.ShipDesign!.SupplyCapacity), game.Ask(static () => My.Purse.Supplies));
    }

    [Fact]
    public void A_commander_is_offered_the_end_of_another_work_and_reads_who_may_pay_for_it()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.JoinStarbase();
        Bench game = player.TakeHelm(player.Start(), AllianceMembership.Commander);
        game.Do(static () =>
        {
            OvMainRoom site = My.Ship.OvMainRooms.MaxBy(static room => room.RoomDesign!.ConstructionTime)!;
            RoomWorks.Begin(site, site.RoomDesign!, My.Now);
            Builders.WhenFree(MainSceneController.Instance!, default, static () => Assert.Fail("Nobody is free."));
        });
        game.Run(1);
        Assert.Equal("Construction Limit Reached", game.TextOf("OptionPanel(Clone)/title"));
        game.ClickThrough("okButton");
        Assert.Equal("Access Denied", game.TextOf("AlertPanel(Clone)/title"));
    }

    [Fact]
    public void A_player_back_from_the_helm_hears_their_own_notices_though_the_server_was_away_meanwhile()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.JoinStarbase();
        Bench game = player.TakeHelm(player.Start(), AllianceMembership.Major);
        game.Await(Hears);
        server.Stop();
        game.Await(() => !Hears());
        server.Restart();
        game.Await(Hears);
        game.Click("missionButton");
        game.Run(1);
        game.RunUntilHome();
        game.Await(Hears);

        bool Hears() => game.Ask(static () => PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(My.User.Id)));
    }

    [Fact]
    public void A_player_who_is_relieved_at_the_helm_reads_by_whom()
    {
        using RestartingServer server = new();
        (Player admiral, Player other) = FoundStarbase(server);
        Bench game = other.TakeHelm(other.Start(), AllianceMembership.Lieutenant);
        game.Await(() => game.Ask(static () => PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(My.User.Id))));

        admiral.TakeHelm(admiral.Start(), AllianceMembership.FleetAdmiral);
        game.Await(() => game.IsShown("reconnectButton"));
        // It stands there as long as they are away from the keys.
        game.Skip(TimeSpan.FromMinutes(2.5));
        game.Settle(1);
        Assert.StartsWith($"{admiral.Get<OvUser>().Name} has taken the helm", game.TextOf("DisconnectionPanel(Clone)/messageText"));
        game.Click("reconnectButton");
        game.Run(1);
        game.RunUntilHome();
        Assert.Equal(other.Id, game.Ask(static () => My.User.Id));
    }

    [Theory]
    [InlineData(AllianceMembership.None, "You don't belong to this fleet any more.")]
    [InlineData(AllianceMembership.Ensign, "The helm takes the rank of Lieutenant or higher.")]
    public void A_new_rank_counts_at_the_helm_at_once_and_who_may_not_stay_goes_home(AllianceMembership last, string reason)
    {
        using RestartingServer server = new();
        (Player admiral, Player other) = FoundStarbase(server);
        Bench game = other.TakeHelm(other.Start(), AllianceMembership.Lieutenant);
        game.Await(() => game.Ask(static () => PusherManager.Instance.IsSubscribed(ChannelNames.OfFleet(My.User.AllianceId))
            && PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(My.User.Id))));
        Assert.False(game.Ask(static () => FleetRights.Has(HelmDeed.BuildRooms)));
        Decide(AllianceMembership.Commander);
        game.Await(() => game.Ask(static () => FleetRights.Has(HelmDeed.BuildRooms)));

        // A third one looks at the starbase meanwhile, and sees what the others do.
        Player third = Player.AtHome(5, server);
        third.Clock.Move(admiral.Now - third.Now);
        third.Ask("/AllianceService/JoinAlliance", ("allianceId", admiral.Get<OvUser>().AllianceId));
        Bench visitor = third.Start();
        visitor.RunUntilHome();
        visitor.Run(1);
        visitor.Do(static () => MatchmakingController.InspectStarbase(My.Fleet!));
        visitor.RunUntilShown("donateButton");
        string before = visitor.TextOf("targetSupplyText");
        const int Laboratory = 15;
        admiral.Do(static own =>
        {
            LocalServer.Player starbase = StarbaseOf(own);
            starbase.Change(static account => account.Credits += 77);
            starbase.Save(new OvMainRoom
            {
                RoomDesignId = Laboratory, ShipId = starbase.Ship.ShipId, Row = 10, Column = 16, ServerRoomStatus = RoomStatus.Building,
                ConstructionStartDate = own.Now,
            });
        });
        visitor.Run(12);
        visitor.Settle(3);
        Assert.NotEqual(before, visitor.TextOf("targetSupplyText"));
        visitor.Do(static () => Assert.Contains(MatchmakingController.Instance!.targetShipEntity!.roomEntities,
            static room => room.Room is { RoomDesignId: Laboratory, constructing: true }));
        admiral.Do(static own =>
        {
            OvMainRoom laboratory = StarbaseOf(own).All<OvMainRoom>().Find(static room => room.RoomDesignId == Laboratory)!;
            laboratory.ServerRoomStatus = RoomStatus.Normal;
            StarbaseOf(own).Save(laboratory);
        });
        visitor.Run(12);
        visitor.Settle(3);
        visitor.Do(static () => Assert.Contains(MatchmakingController.Instance!.targetShipEntity!.roomEntities,
            static room => room.Room is { RoomDesignId: Laboratory, constructing: false }));
        Assert.Single(visitor.Stage.FindAll<ShipFigure>());
        Assert.DoesNotContain(visitor.Log, static line => line.Level == LogLevel.Error);

        Decide(last);
        game.Await(() => game.IsShown("reconnectButton"));
        Assert.StartsWith(reason, game.TextOf("DisconnectionPanel(Clone)/messageText"));
        Assert.Null(admiral.Ask("/AllianceService/GetControllingStarbaseUser",
            ("starbaseUserId", admiral.See(static own => StarbaseOf(own).Id))).Element("User"));
        game.Run(0.5f);
        game.Click("reconnectButton");
        game.Run(1);
        game.RunUntilHome();
        Assert.Equal((other.Id, last), game.Ask(static () => (My.User.Id, My.User.AllianceMembership)));

        void Decide(AllianceMembership rank) =>
            Assert.Null(admiral.Ask("/AllianceService/SetMembership", ("userId", other.Id), ("allianceMembership", rank)).Refusal());
    }

    [Fact]
    public void The_starbase_speaks_the_language_of_whoever_steers_it_and_its_hull_is_mended_by_the_fleet()
    {
        const int Left = 40;
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.FoundStarbase("Wet Paint");
        player.Change<OvUser>(static user => user.LanguageKey = "de");
        player.Do(static own =>
        {
            LocalServer.Player starbase = StarbaseOf(own);
            OvShip ship = starbase.Get<OvShip>();
            (ship.Hp, ship.UpdateDate) = (Left, own.Now);
            starbase.Save(ship);
            // Somebody has mended it for nothing today.
            starbase.Change(static user => user.ServerDailyRewardStatus |= (int)DailyRewardStatus.FreeShipHullRepair);
        });
        Bench game = player.TakeHelm(player.Start(), AllianceMembership.Lieutenant);
        Assert.Equal("Zurück", game.TextOf("missionButtonText"));
        // Their own ship has jumped home; the starbase stays where it is.
        Assert.Single(game.Sounds.Played, "warp_travel.ogg");

        Books books = new(game, player);
        int before = game.Ask(static () => My.Purse.Ridudiv);
        game.ClickThrough("shipRepairTimerIcon", "ridudivRepairButton", "okButton");
        game.Settle(1);
        Assert.InRange(before - game.Ask(static () => My.Purse.Ridudiv), 1, game.Ask(static () => (int)My.Ship.MaxHp / 100) - Left);
        Assert.Equal(game.Ask(static () => My.Ship.MaxHp / 100), game.Ask(static () => My.Ship.ShipCurrentHP));
        Assert.Empty(books.Compare());
    }

    [Fact]
    public void Whoever_passes_the_quiz_or_takes_another_language_at_the_helm_goes_home_with_that()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.JoinStarbase();
        Bench game = player.TakeHelm(player.Start(), AllianceMembership.Lieutenant);
        List<Outcome> heard = [];
        game.Do(() => UserManager.Instance.SubmitQuiz(0, "", heard.Add));
        game.Settle(1);
        Assert.True(Assert.Single(heard).Succeeded);
        game.Do(static () => GameLanguage.ChangeGameLanguage("de"));
        game.Settle(1);
        game.RunUntilHome();
        Assert.Equal((player.Id, "de"), game.Ask(static () => (My.User.Id, GameLanguage.Current)));
    }

    [Fact]
    public void Applicants_are_let_in_from_the_helm_by_those_who_may_do_it_at_home()
    {
        using RestartingServer server = new();
        (Player admiral, Player other) = FoundStarbase(server);
        other.Change<OvUser>(static user => user.AllianceMembership = AllianceMembership.Candidate);
        Bench game = admiral.TakeHelm(admiral.Start(), AllianceMembership.Major);
        game.Do(() => MessageManager.Instance.AddNewMessage(new()
        {
            MessageId = 1_300_000_000, MessageType = MessageType.Alliance, ActivityType = ActivityType.Application, UserId = other.Id,
            AllianceId = My.User.AllianceId, MessageString = "Please?", MessageDate = My.Now,
        }, isPusher: true));
        game.ShowPanel(nameof(ChatMenuPanel));
        game.Run(1);
        Assert.False(game.Named("acceptMemberButton").Interactable);
        admiral.Change<OvUser>(static user => user.AllianceMembership = AllianceMembership.Commander);
        game.Do(static () => UserManager.OriginalOvUser!.AllianceMembership = AllianceMembership.Commander);
        game.Run(0.5f);
        game.Click("acceptMemberButton");
        game.Settle(1);
        Assert.Equal(AllianceMembership.Ensign, other.Get<OvUser>().AllianceMembership);
    }

    [Fact]
    public void Whoever_is_lent_to_the_fleet_comes_into_the_list_that_is_open_at_its_helm()
    {
        const int Given = 500, Level = 20;
        using RestartingServer server = new();
        (Player admiral, Player other) = FoundStarbase(server);
        foreach (OvMainCharacter member in admiral.All<OvMainCharacter>())
            admiral.Change<OvMainCharacter>(static one => one.Level = Level, member.CharacterId);
        string[] atHome = [.. admiral.Ask("/AllianceService/ListCharactersGivenInAlliance", ("allianceId", admiral.Get<OvUser>().AllianceId),
            ("skip", 0), ("take", 0)).Element("Characters")!.Elements().Select(static member =>
                $"{(string?)member.Attribute("CharacterName")} {(string?)member.Attribute("Level")}").Order()];
        Bench game = admiral.TakeHelm(admiral.Start(), AllianceMembership.FleetAdmiral);
        game.Click("characterInventoryButton");
        game.Settle(1);
        (int crew, int supplies) = (Guests(), Supplies());
        CrewMenuFigure[] cards = [.. game.Stage.FindAll<CrewMenuFigure>()];
        Assert.NotEmpty(cards);
        // They are the same people as at home.
        Assert.Equal(atHome, game.Ask(static () => My.Ship.Characters.Select(static member => $"{member.CharacterName} {member.Level}")
            .Order().ToArray()));
        Assert.All(cards, static card => Assert.True(card.allianceIcon is { IsShown: true }, "A guest's card has no sign of the fleet."));

        OvMainCharacter lent = other.All<OvMainCharacter>().First(static member => !member.IsCaptain);
        Assert.Null(other.Ask("/AllianceService/GiveCharacter", ("characterId", lent.CharacterId)).Refusal());
        other.Do(static own => StarbaseOf(own).Change(static starbase => starbase.Credits += Given));
        game.Await(() => (Guests(), Supplies()) == (crew + 1, supplies + Given));

        // The list has more of them than there is room for on the screen.
        int Guests() => game.Ask(static () => My.Ship.Characters.Count(static member => member is { IsBorrowedCrew: true, RoomId: 0 }));
        int Supplies() => game.Ask(static () => My.Purse.Supplies);
    }

    /// <summary>At home there is always one that can be begun.</summary>
    [Fact]
    public void The_first_laboratory_of_a_starbase_tells_what_its_researches_take()
    {
        const int Laboratory = 15, Row = 10, Column = 16;
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.FoundStarbase("Wet Paint");
        player.Do(static own =>
        {
            LocalServer.Player starbase = StarbaseOf(own);
            starbase.Save(new OvMainRoom
            {
                RoomDesignId = Laboratory, ShipId = starbase.Ship.ShipId, Row = Row, Column = Column, ServerRoomStatus = RoomStatus.Normal,
            });
        });
        Bench game = player.TakeHelm(player.Start(), AllianceMembership.ViceAdmiral);
        game.ShowPanel(nameof(ResearchMenuPanel));
        // Without it the paint shop, which is offered there, would stay closed for ever.
        Assert.Equal((true, true), (game.IsShown("Paint Shop Unavailable"), game.IsShown("noResearchText")));
        game.Click("Tidy Captain Unavailable");
        game.Run(0.1f);
        Assert.Equal((true, true, false),
            (game.IsShown("researchMenuSelectedItemNameText"), game.IsShown("researchNeedText"), game.IsShown("noResearchText")));
        Assert.Equal(("Tidy Captain", "Needs lab level 2"),
            (game.TextOf("researchMenuSelectedItemNameText"), game.TextOf("researchNeedText")));
        // No album can be had there, so nobody is sent to look for one.
        game.Do(MenuPanelController.CloseAllMenuPanels);
        game.ShowPanel("ShipColorPickerPanel");
        Assert.Equal("No sticker holds on a starbase.", game.TextOf("stickerDisableText"));
        Assert.Equal((true, false), (game.IsShown("paintLaboratoryButton"), game.IsShown("stickerLaboratoryButton")));
    }

    /// <summary>Its card is no button that could be gray.</summary>
    [Fact]
    public void A_member_whose_rank_is_too_low_cannot_take_a_room_out_of_the_store()
    {
        const int Laboratory = 15;
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.FoundStarbase("Wet Paint");
        player.Do(static own =>
        {
            LocalServer.Player starbase = StarbaseOf(own);
            starbase.Save(new OvMainRoom
            {
                RoomDesignId = Laboratory, ShipId = starbase.Ship.ShipId, Row = -1, Column = -1, ServerRoomStatus = RoomStatus.Inventory,
            });
        });
        Bench game = player.TakeHelm(player.Start(), AllianceMembership.Lieutenant);
        ShipHands hands = new(new HomeVisit(player, game));
        hands.TakeOut("roomInventoryButton", () => hands.StoredRoom);
        Assert.Null(hands.Display.hand.Load);
        game.Run(0.5f);
        Assert.Equal("You don't have permission to perform this action! This takes the rank of Major or higher.", game.TextOf("message"));
    }

    [Fact]
    public void Everybody_at_the_helm_looks_after_the_starbase_s_own_crew()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.JoinStarbase();
        Bench game = player.TakeHelm(player.Start(), AllianceMembership.Lieutenant);
        CharacterMainEntity member = game.Ask(static () => MainSceneController.Instance!.playerShipEntity!.characterEntities
            .OfType<CharacterMainEntity>().First(static member => member.Character is { IsBorrowedCrew: false, EquippedItems.Count: 1 }));
        int pet = member.Character!.EquippedItemIds.Single();
        game.Do(() => CharacterMenuPanel.Open(member));
        game.Run(1);
        game.ClickThrough("favouriteButton", "inventoryTab", "unequipAllButton");
        Assert.Equal((true, 0), (Stored().IsFavourite, Stored().EquippedItemIds.Count));
        game.ClickThrough("equipButton");
        Assert.Equal(pet, Stored().EquippedItemIds.Single());
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);

        OvMainCharacter Stored() => player.See(own => StarbaseOf(own).Get<OvMainCharacter>(member.Id));
    }

    /// <summary>Its own people live there, so the embassy has a place for whoever is lent.</summary>
    [Fact]
    public void A_starbase_with_a_crew_of_its_own_takes_lent_crew_and_lists_whoever_was_stored()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.JoinStarbase();
        ShipHands hands = new(new HomeVisit(player, player.TakeHelm(player.Start(), AllianceMembership.Major)));
        CharacterEntity own = hands.Somebody;
        OvRoom post = own.CurrentRoom!.Room!;
        hands.Choose(own, "characterRemoveButton");
        hands.Game.Run(2);
        Assert.Equal(0, PostOf(own.Id));
        hands.Game.Click("characterInventoryButton");
        hands.Game.Settle(1);
        int guest = hands.Game.Stage.FindAll<StoredCrewCell>().First(static card => card.Record.IsBorrowedCrew).Record.CharacterId;
        foreach (int member in new[] { own.Id, guest })
        {
            hands.TakeOut("characterInventoryButton",
                () => hands.Game.Stage.FindAll<StoredCrewCell>().FirstOrDefault(card => card.Record.CharacterId == member)?.Object);
            hands.PutDown(Hands.MiddleOf(hands.Room(room => room.RoomType == RoomType.Council).Object!));
            Assert.NotEqual(0, PostOf(member));
        }

        int PostOf(int member) => player.See(captain => StarbaseOf(captain).Get<OvMainCharacter>(member).RoomId);
    }

    /// <summary>One captain founds it, and the other joins the fleet.</summary>
    private static (Player Admiral, Player Other) FoundStarbase(RestartingServer server)
    {
        Player admiral = Player.AtHome(5, server), other = Player.AtHome(5, server);
        admiral.FoundStarbase("Wet Paint");
        other.Clock.Move(admiral.Now - other.Now);
        other.Ask("/AllianceService/JoinAlliance", ("allianceId", admiral.Get<OvUser>().AllianceId));
        return (admiral, other);
    }

    private static LocalServer.Player StarbaseOf(LocalServer.Player member) =>
        member.World.Player(member.World.Find<OvAlliance>(member.Get<OvUser>().AllianceId)!.AllianceShipUserId);

    private static void Select(int room) => MainSceneUIManager.Instance!.RoomSelected(EntityOf(room));

    private static int RoomOf(RoomType type) => My.Ship.Rooms.First(room => room.RoomType == type).RoomId;

    private static RoomMainEntity EntityOf(int room) =>
        MainSceneController.Instance!.playerShipEntity!.roomEntities.OfType<RoomMainEntity>().First(entity => entity.Id == room);
}
