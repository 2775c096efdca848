/*
 * Tests the ship that a player has in the league beside the one at home: what is changed on it
 * stays there, while gas, ridudiv and research are shared with home. A typical test writes server
 * records in the prepare step of a HomeVisit, signs the player up with JoinLeague, goes over with
 * GoToLeague and then works the ship through ShipHands. GoHome leads back for a comparison. The
 * order matters, because the league's ship starts out from what the player has at home when
 * signing up. The server belongs to the fixture and is shared by the tests.
 */
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Starbase;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Settings.Pages;
using Orvane.Game.Social;
using Orvane.Game.Social.Chat.Inbox;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Social.Fleet.Lending;
using Orvane.Game.Store.Payments;
using Orvane.Game.Store.Visitors;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Tests.Home.Scene.Carrying;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Tests.Regional.League.Home;

/// <summary>The ship that a player has in the league.</summary>
[TakesLong]
public sealed class LeagueHomeTests(SharedRegion region) : IClassFixture<SharedRegion>
{
    /// <summary>
    /// These are item design IDs, so they have to agree with the design data that the server uses.
    /// </summary>
    private const int Stapler = 1401, Trampoline = 2381, PieceOfCup = 3715, OrdersForGuns = 3802;
    /// <summary>
    /// The price is the gas for one step from level 2 to level 3; the test that pays it first sets
    /// the whole crew to level 2.
    /// </summary>
    private const int ModuleResearch = 97, BorrowedLadders = 4, PriceOfThirdLevel = 25;

    private readonly RestartingServer server = region.Server;

    [Fact]
    public void A_research_that_ends_while_the_player_is_in_the_league_betters_the_rockets_of_both_ships()
    {
        const int Nutcracker = 2011, Better = 2012, Research = 20;
        // The research is already running when the player signs up, so it ends while they are on
        // the other ship.
        HomeVisit visit = new(server: server, prepare: static player => player.Save(new OvResearch
        {
            ResearchDesignId = Research, ResearchState = ResearchState.Researching, ResearchStartDate = player.Now,
            ShipId = player.Get<OvShip>().ShipId,
        }));
        visit.Player.JoinLeague(visit.Game);
        int rockets = visit.Aboard(Nutcracker);
        // With no rockets aboard the later comparisons would find 0 equal to 0 and prove nothing.
        Assert.True(rockets > 0);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        OvResearch research = visit.Ask(static () => ResearchManager.Instance.GetCurrentResearch(false)!);
        // Skips just the time that the client still shows as remaining; the second after it lets
        // the game notice that the research is done.
        visit.Game.Skip(TimeSpan.FromSeconds(visit.Ask(() => research.ResearchTimeRemaining)));
        visit.Game.Run(1);
        // Every rocket changes its design and none is added or lost: the old count goes to 0 and
        // the better design has the full number.
        Assert.Equal((ResearchState.Completed, 0, rockets), (research.ResearchState, visit.Aboard(Nutcracker), visit.Aboard(Better)));
        GoHome(visit.Game);
        // The same exchange has to be found at home, although the research ended while the player
        // was away.
        Assert.Equal((0, rockets), (visit.Aboard(Nutcracker), visit.Aboard(Better)));
        // A second visit shows that the exchange is neither undone nor made twice on the league's
        // ship.
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        Assert.Equal((0, rockets), (visit.Aboard(Nutcracker), visit.Aboard(Better)));
    }

    [Fact]
    public void What_is_changed_in_the_league_stays_there_and_the_own_ship_is_as_it_was()
    {
        HomeVisit visit = new(server: server, prepare: static player =>
        {
            foreach (int design in new[] { Stapler, Trampoline, PieceOfCup, OrdersForGuns })
                player.Save(new OvMainItem { ItemDesignId = design, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
            player.Save(new OvResearch { ResearchDesignId = ModuleResearch, ResearchState = ResearchState.Completed });
        });
        Bench game = visit.Game;
        visit.Player.JoinLeague(game);
        // Taken after the sign-up and before the league is entered, as the measure for the ship at
        // home at the end.
        string[] atHome = Aboard();
        game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        ShipHands hands = new(visit);

        // A laser is dragged to a free place that Place has found for its design, and then has to
        // report that very column and row.
        RoomMainEntity moved = hands.Room(room => room.RoomDesign is { RoomType: RoomType.Laser });
        (Grid free, Vector2 pixel) = hands.Place(moved.RoomDesign!, moved: moved);
        hands.Move(moved, pixel);
        Assert.Equal((free.column, free.row), (moved.Room!.Column, moved.Room.Row));
        CharacterEntity member = hands.Somebody;
        RoomMainEntity shield = hands.Room(static room => room is { RoomType: RoomType.Shield });
        hands.Move(member, ShipHands.MiddleOf(shield.Object!));
        hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(Trampoline));
        // At home it would be too low for a module.
        RoomMainEntity bunks = hands.Room(static room => room is { RoomType: RoomType.Bedroom });
        hands.PutDown(ShipHands.MiddleOf(bunks.Object!));
        hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(Stapler));
        // Pieces can't be put together here.
        Assert.Equal((true, false), (hands.CardOf(Stapler) != null, hands.CardOf(PieceOfCup) != null));
        hands.PutDown(ShipHands.MiddleOf(member.Figure!.container!));
        // Checks three drags at once: the crew member stands in the shield room, the bedroom has
        // one module, and the member wears one item.
        Assert.Equal((shield, 1, 1), (member.CurrentRoom, bunks.Room!.ModuleItems.Count, member.Character!.EquippedItems.Count));
        hands.Choose(hands.Room(static room => room is { RoomType: RoomType.Medical }), "roomRemoveButton");
        game.Run(2);
        // Looks for a working room that can be refilled and is not full yet, because only there
        // does the refill change anything.
        RoomMainEntity empty = hands.Room(static room =>
            room is { RoomStatus: RoomStatus.Normal, RoomDesign.RefillCost.Length: > 0 } && room.CapacityUsed < room.RoomDesign.Capacity);
        game.Do(() => hands.Display.RoomSelected(empty));
        game.Run(0.5f);
        hands.Game.ClickThrough("roomRefillButton");
        Assert.Equal((empty.RoomDesign!.Capacity, "Full"), (empty.Room!.CapacityUsed, game.TextOf("roomRefillButton")));
        string[] inLeague = Aboard();
        // Gives the later comparisons their meaning: if nothing had changed in the league, a
        // single ship shared by both places would pass as well.
        Assert.NotEqual(atHome, inLeague);
        hands.CloseAll();
        // The item is only looked at, not used. The snapshot of the league's ship was taken just
        // before and has to hold until the second visit.
        visit.Do(static () => ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(OrdersForGuns)!));
        game.Run(0.6f);
        Assert.True(game.IsShown("useButton"));
        hands.CloseAll();

        GoHome(game);
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        // Rooms, places, fillings, modules and crew are all as they were before the first visit,
        // although each of them was touched in the league.
        Assert.Equal(atHome, Aboard());
        hands.CloseAll();
        hands.Agree();

        game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        Assert.Equal(inLeague, Aboard());

        // One line for each room and each crew member, sorted by ID so that the order in memory
        // doesn't matter. Items that merely lie in store are not part of it.
        string[] Aboard() => visit.Ask(static () => (string[])
        [
            .. My.Ship.Rooms.OrderBy(static room => room.RoomId)
            .Select(static room =>
                $"{room.RoomId} {room.RoomStatus} {room.Column} {room.Row} {room.CapacityUsed} {room.ModuleItemIdsString}"),
            .. My.Ship.Characters.OrderBy(static member => member.CharacterId)
            .Select(static member => $"{member.CharacterId} in {member.RoomId} with {member.ItemIds}"),
        ]);
    }

    [Fact]
    public void What_letters_bring_is_taken_in_the_league_too_and_waits_at_home()
    {
        // The letter carries two kinds of things: 7 ridudiv, which belong to the account and count
        // everywhere, and an item, which needs a ship to lie in.
        HomeVisit visit = new(server: server, prepare: static player =>
            player.Do(static own => LocalServer.Inbox.Deliver(own, $"Something for later.", $"ridudiv:7|item:{Stapler}")));
        Bench game = visit.Game;
        visit.Player.JoinLeague(game);
        game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        int money = visit.Player.Get<OvUser>().Credits;
        int[] aboard = Aboard();
        visit.Do(static () => AlertController.ShowNotification(MessageManager.Instance.inboxMessageDict.Values.First(static letter =>
            letter.ActivityType == ActivityType.Reward)));
        game.Run(1);
        Assert.Equal("Collect", game.TextOf("inboxCollectButtonText"));
        game.ClickThrough("toastButton");
        // The 7 ridudiv have to arrive both in the server's record and in the client's copy of the
        // user.
        Assert.Equal((money + 7, money + 7), (visit.Player.Get<OvUser>().Credits, visit.Ask(static () => My.User.Credits)));
        // The item must not turn up on the league's ship; it is found only after the way home.
        Assert.Equal(aboard, Aboard());
        GoHome(game);
        Assert.Contains(Stapler, Aboard());

        // Compares sorted design IDs and leaves quantities out, so it notices a new kind of item
        // but not a larger pile.
        int[] Aboard() => visit.Ask(static () => (int[])[.. My.Ship.OvMainItems.Select(static item => item.ItemDesignId).Order()]);
    }

    [Fact]
    public void Nobody_borrows_in_the_league_whom_they_have_lent_at_home()
    {
        HomeVisit visit = new(shipLevel: 5, server: server, prepare: static player =>
        {
            // Lending goes through a fleet, so the player founds one first. Their ID in its name
            // keeps it apart from the fleets of other players on the shared server.
            player.Found($"Fleet {player.Id}");
            // Takes the first member whom the rules allow to be lent, since some may be refused.
            // The assertion below makes the preparation itself fail if the server declines.
            int lent = player.See(static own =>
                own.Ship.Characters.First(member => CrewLeave.RefuseToLend(own.Ship, member) == null).CharacterId);
            Assert.Null(player.Ask("/AllianceService/GiveCharacter", ("characterId", lent)).Refusal());
        });
        Bench game = visit.Game;
        visit.Player.JoinLeague(game);
        game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        game.ShowPanel(nameof(AllianceRequestMenuPanel));
        game.Settle(1);
        Assert.True(game.IsShown("borrowButton"));
        // The offer stays visible but can't be clicked, which is why both states are checked.
        Assert.False(game.Named("borrowButton").Get<Button>()!.Interactable);
    }

    [Fact]
    public void Crew_grows_in_the_league_for_the_gas_at_home_and_there_nobody_else_grows()
    {
        // Ample experience at level 2 leaves gas as the price of the next level, whichever member
        // the hands pick later.
        HomeVisit visit = new(server: server, prepare: static player => player.All<OvMainCharacter>().ForEach(member =>
        {
            member.Xp = 1_000_000;
            member.Level = 2;
            player.Save(member);
        }));
        Bench game = visit.Game;
        visit.Player.JoinLeague(game);
        string[] atHome = Levels();
        game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        ShipHands hands = new(visit);
        int before = Gas();
        hands.Choose(hands.Somebody, "characterProfileButton", "levelUpButton");
        Assert.Contains("The crew here are copies.", game.TextOf("OptionPanel(Clone)/content"));
        game.Run(1);
        game.Click("OptionPanel(Clone)/okButton");
        game.Settle();
        // The price is 25 gas, taken once. The server's record and the total that the client shows
        // in the league both have to be lower by it.
        Assert.Equal((before - PriceOfThirdLevel, before - PriceOfThirdLevel), (Gas(), visit.Ask(static () => My.Ship.TotalGas)));
        hands.CloseAll();
        string[] inLeague = Levels();
        // A line reads ID, then level, and the second part is the level. IDs are left out, so a
        // difference can only come from somebody having grown.
        Assert.NotEqual(atHome.Select(static line => line.Split(' ')[1]), inLeague.Select(static line => line.Split(' ')[1]));
        GoHome(game);
        // Here the whole lines are compared, IDs included: the crew at home has to be the same
        // people at the same levels.
        Assert.Equal(atHome, Levels());
        game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        Assert.Equal(inLeague, Levels());
        Assert.DoesNotContain(game.Log, static line => line.Level > LogLevel.Info);

        // Reads the gas from the server's records, where it is an item with design 2, and not from
        // the client.
        int Gas() => visit.Player.All<OvMainItem>().First(static item => item.ItemDesignId == 2).Quantity;

        string[] Levels() =>
            visit.Ask(static () =>
                My.Ship.Characters.OrderBy(static member => member.CharacterId)
                    .Select(static member => $"{member.CharacterId} {member.Level}").ToArray());
    }

    [Fact]
    public void What_breaks_in_the_league_is_mended_there_and_who_retires_leaves_something_behind()
    {
        // Mending exchanges the design: the torn 2481 is expected to become 2381, which is
        // Trampoline above.
        const int TornTrampoline = 2481;
        HomeVisit visit = new(server: server, prepare: static player =>
        {
            OvMainItem torn =
                player.Save(new OvMainItem { ItemDesignId = TornTrampoline, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
            OvMainRoom shield = player.See(static owner => owner.All<OvMainRoom>().Find(static room => room.RoomType == RoomType.Shield)!);
            // The torn module is built into the shield room before the sign-up, so the league's
            // ship comes with it and there is something to repair.
            shield.ModuleItemIds = [torn.ItemId];
            player.Save(shield);
        });
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        ShipHands hands = new(visit);
        hands.Choose(hands.Room(static room => room.RoomType == RoomType.Shield).modules[0], "moduleRepairButton");
        visit.Game.Settle();
        Assert.Equal(Trampoline, hands.Room(static room => room.RoomType == RoomType.Shield).Room!.ModuleItems[0].ItemDesignId);

        // Counted before the member is dismissed and again after the recycling room has done its
        // work, so the whole course may cost one member and no more.
        int crew = hands.Ship.OvShip!.Characters.Length;
        hands.Choose(hands.Somebody, "characterRemoveButton");
        visit.Game.Run(2);
        hands.Choose(hands.Room(static room => room.RoomType == RoomType.Recycling), "roomRecycleButton", "blendButton");
        visit.Game.Run(3);
        hands.Game.ClickThrough("okButton");
        Assert.Equal(crew - 1, hands.Ship.OvShip!.Characters.Length);
        Assert.DoesNotContain(visit.Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void In_the_league_the_airlock_stays_shut_for_items_and_crew_go_back_to_where_they_were()
    {
        HomeVisit visit = new(server: server,
            prepare: static player =>
                player.Save(new OvMainItem { ItemDesignId = Stapler, Quantity = 1, ShipId = player.Get<OvShip>().ShipId }));
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        ShipHands hands = new(visit);
        // A point to the right of the middle and below it, (800, 390) on a screen of 1000 by 600,
        // which serves as open space beside the ship.
        Vector2 space = new(visit.Game.Stage.Screen.Width * 0.8f, visit.Game.Stage.Screen.Height * 0.65f);
        int crew = hands.Ship.characterEntities.Count;
        // At home this one shows only what saves time.
        visit.Game.Stage.Platform.Prefs.Set("LastItemFilter", (int)ItemFilter.TIM);
        hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(Stapler));
        hands.HoldOver(space);
        // The note is read while the item is still held out there. It is compared further down
        // with the note for a crew member at the same point, and both have to be empty.
        string promise = hands.Display.selectionMenu.noteText.Value;
        hands.PutDown(space);
        Assert.True(visit.Ask(static () => AlertController.IsAnyAlertOpen));
        hands.CloseAll();
        hands.Take(hands.Somebody);
        hands.HoldOver(space);
        // Nothing offers what is refused afterwards.
        Assert.Equal(("", ""), (promise, hands.Display.selectionMenu.noteText.Value));
        hands.PutDown(space);
        // Unlike the item, a crew member is refused with a fixed sentence, so the text is compared
        // and not just the presence of an alert.
        Assert.Equal("You're not allowed to fire your crews at this time.", visit.Game.TextOf("AlertPanel(Clone)/message"));
        hands.CloseAll();
        // That nobody can work there was no question of dismissing them.
        hands.Move(hands.Somebody, ShipHands.MiddleOf(hands.Room(static room => room.RoomType == RoomType.Wall).Object!));
        Assert.False(visit.Ask(static () => AlertController.IsAnyAlertOpen));
        // After the refused drops the item is still aboard and the crew is complete.
        Assert.Equal((1, crew), (visit.Aboard(Stapler), hands.Ship.characterEntities.Count));
        // Nor does a full locker advise to sell something.
        visit.Do(static () => My.Ship.GetItemByItemDesignId(Stapler)!.Quantity = My.Ship.ItemCapacity);
        // The stapler alone now has as many pieces as the ship can hold, so the locker counts as
        // full. The panel has to open, but without its advice.
        visit.Game.ClickThrough("itemStoragePanel");
        Assert.Equal((true, false),
            (visit.Game.IsShown("resourceSubMenuPanel"), visit.Game.IsShown("resourceSubMenuAdviceText")));
        Assert.DoesNotContain(visit.Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void Research_that_begins_in_the_league_is_paid_and_known_at_home()
    {
        const int Market = 80;
        // With a market there is a research that the ship has gas for.
        HomeVisit visit = new(server: server, prepare: static player =>
            player.Save(new OvResearch
            {
                ResearchDesignId = Market,
                ShipId = player.Get<OvShip>().ShipId,
                ResearchState = ResearchState.Completed,
            }));
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        ShipHands hands = new(visit);
        // Taken from the server's records before the research is bought, as the measure for its
        // price.
        int before = Gas();
        RoomMainEntity lab = hands.Room(static room => room.RoomType == RoomType.Research);
        // The mark on the laboratory says that there is something to research, so the test can
        // rely on the buy button below.
        Assert.True(lab.Figure!.notification!.Active);
        hands.Choose(lab, "roomResearchButton", "researchMenuBuyButton");
        visit.Game.Settle();
        OvResearch begun = visit.Player.All<OvResearch>().Single(static research => research.ResearchState == ResearchState.Researching);
        // A free research would make the next comparison true without any payment.
        Assert.True(begun.ResearchDesign!.GasCost > 0);
        // The cost has to be taken from the gas at home on the server, and the client in the
        // league has to show the same remainder.
        Assert.Equal((before - begun.ResearchDesign.GasCost, before - begun.ResearchDesign.GasCost),
            (Gas(), visit.Ask(static () => My.Ship.TotalGas)));
        // What the league's ship makes brings no older numbers along.
        visit.Do(static () =>
            RoomManager.Instance.RushMissileBuild(My.Ship.Rooms.First(static room => room.RoomDesign!.IsAmmoRoom).RoomId));
        visit.Game.Settle();
        // The rushed build has brought an answer about the league's ship, after which the client
        // still has to show the gas that the server has for home.
        Assert.Equal(Gas(), visit.Ask(static () => My.Ship.TotalGas));
        // Remembered to show that hurrying the research costs no ridudiv while the gauge can pay
        // for it.
        int ridudiv = visit.Ridudiv;
        // What is in the gauge goes first, also here.
        hands.Game.ClickThrough("researchMenuBuyButton", "okButton");
        visit.Game.Settle();
        Assert.Equal((ResearchState.Completed, ridudiv),
            (visit.Player.Get<OvResearch>(begun.ResearchId).ResearchState, visit.Player.Get<OvUser>().Credits));
        hands.CloseAll();
        GoHome(visit.Game);
        hands.CloseAll();
        hands.Agree();

        int Gas() => visit.Player.All<OvMainItem>().First(static item => item.ItemDesignId == 2).Quantity;
    }

    [Fact]
    public void What_is_finished_at_home_meanwhile_counts_for_the_tasks_at_once()
    {
        // The day on which this is asked for.
        HomeVisit visit = new(server: server, prepare: static player => player.Clock.Move(TimeSpan.FromDays(3)));
        // The order from here on counts: the client loads its tasks first, and only then does the
        // rack at home begin to work, so the progress on the client has to be brought up to date
        // later.
        visit.Player.JoinLeague(visit.Game);
        visit.Do(static () => TaskManager.Instance.DownloadTasks(null));
        visit.Player.Do(static own =>
        {
            OvMainRoom rack = own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Missile);
            // The order reads as a design, an x and a number: one piece of design 2011. It is
            // written straight into the server's record of the rack.
            rack.ManufactureString = "2011x1";
            rack.ManufactureStartDate = own.Now;
            own.Save(rack);
        });
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        visit.Game.Skip(TimeSpan.FromHours(1));
        // Rushing the rack on the league's ship is the only thing done between the skip and the
        // check, so the news from home has to come in along with it.
        visit.Do(static () =>
            RoomManager.Instance.RushMissileBuild(My.Ship.Rooms.First(static room => room.RoomDesign!.IsAmmoRoom).RoomId));
        visit.Game.Settle();
        // The rocket from home is counted once on the server, and the client shows the same
        // without loading its tasks again.
        Assert.Equal((1, 1),
            (visit.Player.All<OvTask>().Single(IsToMake).ProgressValue,
                visit.Ask(static () => TaskManager.Instance.GetAvailableTasks().Single(IsToMake).ProgressValue)));

        static bool IsToMake(OvTask task) => task.TaskDesignId == 104;
    }

    [Fact]
    public void A_hull_costs_as_much_in_the_league_as_at_home_takes_its_time_and_can_be_hurried()
    {
        // Minerals and gas are given far beyond need, so that no shortage stands in the way of the
        // larger hull.
        HomeVisit visit = new(server: server, minerals: 10_000_000, prepare: static player =>
        {
            HomeShip.GiveGas(player, 10_000_000);
            // Nothing is in the gauge, which would be offered first.
            player.Do(static own => own.Change(user => (user.Credits, user.LastBoostDate) = (100_000, own.Now.AddDays(1))));
        });
        visit.Player.JoinLeague(visit.Game);
        int own = Hull();
        // Looked up while My.Ship is still the ship at home, because both ships begin with the
        // same hull.
        ShipDesign larger = visit.Ask(static () => ShipManager.Instance.GetUpgradeShipDesignFromShipDesignId(My.Ship.ShipDesignId)!);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        ShipHands hands = new(visit);
        int rooms = hands.Ship.OvShip!.Rooms.Length, minerals = Minerals();
        hands.Game.ClickThrough("shipyardButton", "shipsSubMenuBuyButton", "okButton");
        visit.Game.Settle();
        // While the yard is at work the old hull stays in place and only the planned design is
        // set.
        Assert.Equal((own, larger.ShipDesignId), (Hull(), visit.Ask(static () => My.Ship.UpgradeShipDesignId)));
        // Only the mineral part of the price is compared; Single also demands that the design
        // lists exactly one such part.
        Assert.Equal(minerals - larger.UpgradeCost.Single(static entry => entry.resourceType == CurrencyType.Mineral).quantity, Minerals());
        int ridudiv = visit.Ridudiv;
        hands.Game.ClickThrough("speedUpButton");
        hands.Game.ClickThrough("okButton");
        // The hurried hull does not change at the click, so the game runs until the client reports
        // the new design.
        visit.Game.RunUntil(() => Hull() == larger.ShipDesignId);
        Arrive(visit.Game);
        Assert.Equal(rooms, hands.Ship.OvShip!.Rooms.Length);
        Assert.True(visit.Ridudiv < ridudiv);
        // The unlocked hulls are a list with commas, with the new one added after the player's
        // own. It belongs to the user and not to one of the ships.
        Assert.Equal($"{own},{larger.ShipDesignId}", visit.Ask(static () => My.User.UnlockedShipDesignIds));
        GoHome(visit.Game);
        // Only the league's ship has grown.
        Assert.Equal(own, Hull());
        Assert.DoesNotContain(visit.Game.Log, static line => line.Level > LogLevel.Info);

        int Hull() => visit.Ask(static () => My.Ship.ShipDesignId);
        int Minerals() => visit.Ask(static () => My.Ship.TotalMinerals);
    }

    [Fact]
    public void A_blueprint_is_used_up_at_home_when_the_league_s_ship_is_built_after_it()
    {
        const int Blueprint = 3921, Wreath = 401;
        // Two blueprints are given so that one is left: a remainder of 1 tells a single use apart
        // from none and from both.
        HomeVisit visit = new(shipLevel: 6, server: server, prepare: static player =>
            player.Save(new OvMainItem { ItemDesignId = Blueprint, Quantity = 2, ShipId = player.Get<OvShip>().ShipId }));
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        visit.Do(static () => Shipyard.Instance!.PurchaseShip(ShipManager.Instance.GetShipDesignById(Wreath)!));
        visit.Game.Settle();
        // The blueprint is counted on the client and on the server. Single also makes sure that
        // the player has it in one place and not once for each ship.
        Assert.Equal((Wreath, 1, 1), (visit.Ask(static () => My.Ship.UpgradeShipDesignId),
            visit.Ask(static () => My.Ship.GetItemByItemDesignId(Blueprint)!.Quantity),
            visit.Player.All<OvMainItem>().Single(static item => item.ItemDesignId == Blueprint).Quantity));
    }

    [Fact]
    public void A_store_that_leaves_the_league_s_ship_empties_none_at_home()
    {
        HomeVisit visit = new(server: server, minerals: 10_000_000, prepare: static player => player.Do(static own =>
        {
            OvMainRoom rack = own.All<OvMainRoom>().First(static room => room.RoomDesign!.IsAmmoRoom);
            // Leaves 3 ridudiv to be collected from a rack at home, saved before the sign-up so
            // that the league's ship could have taken them over.
            rack.SalvageString = "ridudiv:3";
            own.Save(rack);
        }));
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        ShipHands hands = new(visit);
        // What a battle has left at home waits only there.
        Assert.DoesNotContain(hands.Ship.OvShip!.Rooms.Cast<OvMainRoom>(), static room => room.SalvageString != "");
        visit.Do(() => visit.Home.uiManager.RoomSelected(hands.Room(static room => room.RoomDesign!.IsAmmoRoom)));
        hands.Game.ClickThrough("roomBuildButton");
        hands.CloseAll();
        // Building in the league's rack must not collect what waits in the rack at home.
        Assert.Contains(visit.Player.All<OvMainRoom>(), static room => room.SalvageString != "");
        hands.Choose(hands.Room(static room => room is { RoomType: RoomType.Storage, RoomDesign.ManufactureType: ItemType.Mineral }),
            "roomRemoveButton");
        visit.Game.Run(2);
        // All 10,000,000 minerals have to remain although a mineral store is gone, and that store
        // is the one room in the inventory.
        Assert.Equal((10_000_000, 1), visit.Ask(static () =>
            (My.Ship.TotalMinerals, My.Ship.Rooms.Count(static room => room.RoomStatus == RoomStatus.Inventory))));
    }

    [Fact]
    public void Rooms_of_a_layout_that_is_cleared_are_all_in_store()
    {
        HomeVisit visit = new(server: server);
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        // Counted before the layout is cleared, to show that the rooms are put away and not lost.
        int rooms = visit.Ask(static () => My.Ship.Rooms.Length);
        ShipHands hands = new(visit);
        hands.Game.ClickThrough("resetPanel", "okButton");
        Arrive(visit.Game);
        // The second number counts the rooms that are not in store; it has to be 0 while the total
        // stays the same.
        Assert.Equal((rooms, 0),
            visit.Ask(static () =>
                (My.Ship.Rooms.Length,
                    My.Ship.Rooms.Count(static room => room.RoomStatus != RoomStatus.Inventory))));
        hands.Game.ClickThrough("roomInventoryButton");
        // The design is read from the stored card before the room is taken out, because Place
        // needs it to find a spot that fits.
        RoomDesign first = hands.StoredRoom!.Get<StoredRoomCell>()!.Record.Design;
        hands.TakeOut("roomInventoryButton", () => hands.StoredRoom);
        hands.PutDown(hands.Place(first).Pixel);
        // The ship was empty, so the room just put down has to be the only one.
        Assert.Single(hands.Ship.roomEntities.OfType<RoomMainEntity>());
        Assert.DoesNotContain(visit.Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_command_center_that_comes_out_of_the_league_s_store_begins_no_lessons()
    {
        HomeVisit visit = new(server: server);
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        ShipHands hands = new(visit);
        // The design is kept before the room is removed, since Center() gives null afterwards.
        RoomDesign center = Center()!.RoomDesign!;
        hands.Choose(Center()!, "roomRemoveButton");
        visit.Game.Run(2);
        Assert.Null(Center());
        // Puts the tutorial into a state in which it is not skipped and stands at EndPhase, so
        // that only the place, the league, keeps the returning command center from starting
        // lessons.
        visit.Do(static () => (TutorialManager.tutorialSkipped, TutorialManager.Instance.CurrentStep) = (false, TutorialStep.EndPhase));
        hands.TakeOut("roomInventoryButton", () => hands.StoredRoom);
        hands.PutDown(hands.Place(center).Pixel);
        Assert.NotNull(Center());
        Assert.False(visit.Ask(static () => TutorialManager.tutorialing));

        // Goes by the root design, so a command center of any level is found. The result is null
        // while there is none on the ship.
        RoomMainEntity? Center() => hands.Ship.roomEntities.OfType<RoomMainEntity>()
            .FirstOrDefault(static room => room.RoomDesign?.RootRoomDesignId == RoomMainEntity.CommandCenter);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_language_is_changed_at_home_only(bool isInLeague)
    {
        HomeVisit visit = new(server: server);
        visit.Player.JoinLeague(visit.Game);
        if (isInLeague) visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        visit.Do(static () => SettingsMenuPanel.Open());
        visit.Game.Run(1);
        // The button is to be seen in both places; only whether it reacts depends on where the
        // player is.
        Assert.Equal(!isInLeague, visit.Game.Named("languageButton").Get<Button>()!.Interactable);
    }

    [Fact]
    public void Players_in_the_league_can_look_at_others_but_not_fight_them_with_their_own_ship()
    {
        HomeVisit visit = new(server: server);
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        // Stays null until the callback runs. Assert.False fails on null too, so a battle request
        // that is never answered does not pass.
        Outcome? ended = null;
        visit.Do(() => BattleManager.Instance.CreateBattle(told => ended = told, 24, isTournamentMatch: false));
        visit.Game.Settle();
        Assert.False(ended?.Succeeded);
        // The refusal must also leave no battle behind on the server.
        Assert.Empty(visit.Player.All<OvBattle>());
        // They hear so before they are led away.
        visit.Do(static () => HullCheck.Then(static () => Assert.Fail("The own ship is at home.")));
        visit.Game.Run(1);
        Assert.Equal("Your own ship is at home. Please return to it first.", visit.Game.TextOf("AlertPanel(Clone)/message"));
        visit.Game.Press(Key.Escape);

        // This is the league's ship. The visit to another player loads a foreign one, and on the
        // way back this ID has to return together with the league's scene.
        int ship = visit.Ask(static () => My.Ship.ShipId);
        visit.Do(static () => MatchmakingController.Inspect(7));
        visit.Game.Run(8);
        Assert.Equal("InspectScene", visit.Game.Stage.Scenes.Active.Name);
        visit.Game.Press(Key.Escape);
        visit.Game.Run(8);
        Assert.Equal(("LeagueMainScene", ship),
            visit.Ask(() => (visit.Game.Stage.Scenes.Active.Name, My.Ship.ShipId)));
    }

    [Fact]
    public void From_the_league_a_fleet_is_given_ridudiv_and_nothing_of_the_league_s_ship()
    {
        // Makes the player an Ensign of an existing fleet directly in the records, without
        // applying for it.
        HomeVisit visit = new(shipLevel: 5, server: server, prepare: static player => player.Change<OvUser>(static user =>
            (user.AllianceId, user.AllianceMembership) = (BorrowedLadders, AllianceMembership.Ensign)));
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        visit.Do(static () => AllianceMenuPanel.Open());
        visit.Game.Settle(1);
        visit.Game.Click("AllianceMenuPanel(Clone)/starbaseButton");
        visit.Game.RunUntilShown("donateButton");
        visit.Game.Click("donateButton");
        visit.Game.Run(1);
        // The panel may offer one thing only; anything from the league's ship would add a second
        // entry.
        Assert.Single(visit.Game.Named("donatePanel").GetAllBelow<DonatableItem>());
        int before = visit.Player.Get<OvUser>().Credits;
        visit.Game.Click("moreButton");
        visit.Game.Click("donateItemConfirmButton");
        visit.Game.Settle(1);
        // One click on more sets the gift to 1, and the server's record of the account has to be
        // lower by just that.
        Assert.Equal(before - 1, visit.Player.Get<OvUser>().Credits);
    }

    [Fact]
    public void Ridudiv_that_are_bought_in_the_league_fly_to_where_they_are_counted_there()
    {
        HomeVisit visit = new(server: server);
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        visit.Do(static () => Till.Buy("500ridudiv"));
        visit.Game.Run(1);
        visit.Game.Click("okButton");
        visit.Game.Settle(1);
        // The ridudiv set off when the message is closed. The check follows a tenth of a second
        // later, while they are still on their way.
        visit.Game.Press(Key.Escape);
        visit.Game.Run(0.1f);
        Assert.True(visit.Game.Stage.Find<FloatTargetAnimate>()!.targetAnimate!.IsShown);
    }

    /// <summary>From the start of the game by clicks alone.</summary>
    [Theory]
    [InlineData("The Long Ladder", "tianlongzuoButton", "challengeButton")]
    [InlineData("The Polite Brawl", "brawlButton")]
    public void A_player_signs_up_for_a_game_of_the_league_fights_there_and_comes_home(string name, params string[] challenge)
    {
        Player player = Player.AtHome(5, server);
        Bench game = player.Start();
        Arrive();
        int own = Ship();
        Press("newLeagueButton", $"{name}/gameButton", "confirmButton", "enterButton");
        Arrive();
        int league = Ship();
        // If both IDs were equal, the checks for the ship after the battle and at home could not
        // tell the places apart.
        Assert.NotEqual(own, league);
        // Presses all buttons but the last, which begins the fight. For the brawl nothing is left
        // over and Press does nothing.
        Press(challenge[..^1]);
        // A double click.
        game.Click(challenge[^1]);
        game.Settle();
        // The second click goes to the spot where the pointer still is, whatever lies there by
        // now, and not to the button by name.
        new Hands(game).ClickAt(game.Stage.Pointer.Pixel);
        game.RunUntilShown("gameOverButton");
        game.Run(2);
        // However often the player has clicked, one battle has been fought.
        Assert.Single(player.All<OvBattle>());
        Press("gameOverButton");
        Arrive();
        Assert.Equal(("LeagueMainScene", league), (game.Stage.Scenes.Active.Name, Ship()));
        Press("missionButton");
        Arrive();
        Assert.Equal(("MainScene", own), (game.Stage.Scenes.Active.Name, Ship()));
        Assert.DoesNotContain(game.Log, static line => line.Level > LogLevel.Info);

        int Ship() => game.Ask(() => My.Ship.ShipId);

        // Gives every button a second to take effect, because the next one may only appear through
        // it.
        void Press(params string[] buttons)
        {
            foreach (string button in buttons)
            {
                game.Click(button);
                game.Run(1);
            }
        }

        // Whatever greets the player is read and closed.
        void Arrive()
        {
            game.Run(10);
            // Closes at most five greetings, so a panel that will not go away can't hold up the
            // test forever.
            for (int i = 0; i < 5 && IsGreeted(); i++)
            {
                game.Press(Key.Escape);
                game.Run(1);
            }
        }

        bool IsGreeted() => game.Ask(() => AlertController.IsAnyAlertOpen || MenuPanelController.IsMenuPanelOpen);
    }

    [Fact]
    public void A_look_at_battles_arenas_layouts_or_supplies_gives_up_what_was_chosen_on_the_ship()
    {
        HomeVisit visit = new(server: server);
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        ShipHands hands = new(visit);
        // Each of these buttons opens a menu over the ship, and every pass begins by choosing the
        // shield room again.
        Assert.All(["recordPanel", "tianlongzuoButton", "savePanel", "addPanel"], button =>
        {
            hands.Choose(hands.Room(static room => room.RoomType == RoomType.Shield));
            // Without this check the test would also pass if nothing had been chosen in the first
            // place.
            Assert.NotNull(hands.Display.selectedObject);
            visit.Game.Click(button);
            visit.Game.Settle();
            Assert.True(visit.Ask(static () => MenuPanelController.IsMenuPanelOpen));
            hands.CloseAll();
            Assert.Null(hands.Display.selectedObject);
        });
    }

    /// <summary>
    /// Meant for a player who stands in the league's scene, where the mission button is the way
    /// back to the own ship.
    /// </summary>
    private static void GoHome(Bench game)
    {
        game.Click("missionButton");
        Arrive(game);
    }

    /// <summary>
    /// Waits until a ship is ready to be worked on. It also serves after a cleared layout or a new
    /// hull in the league, where the player does not leave the league's ship.
    /// </summary>
    private static void Arrive(Bench game)
    {
        game.Run(1);
        game.RunUntilHome();
        game.Run(2);
    }
}
