using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Social;

/// <summary>Fleets that players found, on a server of their own: neighbors join them, and there aren't so many.</summary>
public sealed class FoundedFleetTests : IDisposable
{
    private const int BorrowedLadders = 4;
    private const string Denied = "You don't have permission to perform this action!", Stranger = "This captain isn't in your fleet.";

    private readonly RestartingServer server = new(playersMeet: true);
    private readonly Player admiral, other;

    public FoundedFleetTests()
    {
        admiral = Captain();
        other = Captain();
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_captains_profile_tells_their_place_also_before_they_have_looked_at_it()
    {
        XElement shown = admiral.Ask("/AllianceService/GetUser", ("userId", other.Id)).DescendantsAndSelf("User").Single();
        Assert.Equal((int)other.Ask("/LadderService/FindUserRanking").Attribute("Ranking")!, (int)shown.Attribute("Ranking")!);
    }

    [Fact]
    public void A_fleet_is_founded_once_under_a_name_of_its_own_for_1500_ridudiv()
    {
        Assert.Equal("Please type a name.", Found(admiral, " "));
        Assert.Equal("There is a fleet called Early Fog already.", Found(admiral, "Early Fog"));
        Assert.Equal("There is no such badge.",
            admiral.Ask("/AllianceService/CreateAlliance2", ("allianceName", "Wet Paint"), ("allianceSpriteId", 1),
                ("minTrophyRequired", 0), ("requiresApproval", false)).Refusal());
        int ridudiv = admiral.Get<OvUser>().Credits;
        Assert.Null(Found(admiral, "Wet Paint"));
        Assert.Equal((ridudiv, AllianceMembership.FleetAdmiral), (admiral.Get<OvUser>().Credits, admiral.Get<OvUser>().AllianceMembership));
        Assert.Equal("You are in a fleet already.", Found(admiral, "Dry Paint"));
        Assert.Equal("There is a fleet called wet paint already.", Found(other, "wet\u3000paint"));
        Assert.Equal(["Wet Paint"],
            other.Ask("/AllianceService/SearchAlliances", ("name", "wet\u3000paint"), ("skip", 0), ("take", 25)).Elements()
                .Select(static fleet => (string)fleet.Attribute("AllianceName")!));
    }

    [Fact]
    public void A_captain_without_a_fleet_joins_with_an_embassy_and_enough_trophies()
    {
        Found(admiral, "Wet Paint");
        int fleet = admiral.Get<OvUser>().AllianceId;
        Assert.Null(Update(admiral, minTrophyRequired: 900));
        other.Change<OvUser>(static user => user.Trophy = 899);
        Assert.Equal("This fleet takes captains with 900 trophies or more.", Ask());
        other.Change<OvUser>(static user => user.Trophy = 900);
        OvMainRoom embassy = other.See(static own => own.All<OvMainRoom>().Find(static room => room.RoomType == RoomType.Council)!);
        embassy.ServerRoomStatus = RoomStatus.Inventory;
        other.Save(embassy);
        Assert.Equal("Fleets only write to ships with an Embassy.", Ask());
        embassy.ServerRoomStatus = RoomStatus.Normal;
        other.Save(embassy);
        Assert.Null(Ask());
        Assert.Equal("You are in a fleet already.", Ask());

        string? Ask() => other.Ask("/AllianceService/JoinAlliance", ("allianceId", fleet)).Refusal();
    }

    [Fact]
    public void Only_those_who_rank_higher_decide_about_a_member()
    {
        Found(admiral, "Wet Paint");
        Assert.Null(Update(admiral, requiresApproval: true));
        Join(other);
        other.Ask("/UserService/HeartBeat4");
        Assert.Equal(AllianceMembership.Candidate, RankOf(other));
        Assert.Equal(Stranger, SetRank(other, other, AllianceMembership.Ensign));
        XElement approved = admiral.Ask("/AllianceService/ApproveApplicant", ("applicantUserId", other.Id));
        Assert.Equal(("ApproveMember", null), (approved.Name.LocalName, approved.Refusal()));
        Assert.Equal((AllianceMembership.Ensign, Denied, Denied),
            (RankOf(other), SetRank(other, admiral, AllianceMembership.None), Update(other)));
        Assert.Equal(Denied, SetRank(admiral, other, AllianceMembership.Starbase));
        Assert.Null(SetRank(admiral, other, AllianceMembership.FleetAdmiral));
        Assert.Equal((AllianceMembership.ViceAdmiral, AllianceMembership.FleetAdmiral), (RankOf(admiral), RankOf(other)));
        Assert.Null(SetRank(other, admiral, AllianceMembership.None));
        Assert.Equal((0, Stranger), (admiral.Get<OvUser>().AllianceId, SetRank(other, admiral, AllianceMembership.Ensign)));
    }

    [Fact]
    public void A_fleet_outlives_its_admiral_but_not_its_last_member()
    {
        Found(admiral, "Wet Paint");
        int fleet = Join(other);
        other.Ask("/UserService/HeartBeat4");
        Assert.Null(admiral.Ask("/AllianceService/LeaveAlliance").Refusal());
        Assert.Equal((0, AllianceMembership.FleetAdmiral), (admiral.Get<OvUser>().AllianceId, RankOf(other)));
        Assert.Null(other.Ask("/AllianceService/LeaveAlliance").Refusal());
        Assert.Equal("This fleet has left.", other.Ask("/AllianceService/GetAlliance", ("allianceId", fleet)).Refusal());
    }

    [Fact]
    public void Neighbors_come_within_a_week_and_then_there_are_enough_for_a_starbase()
    {
        Found(admiral, "Wet Paint");
        Assert.Equal("You need at least 10 approved members in your Fleet to build a Starbase.", BuyStarbase(CurrencyType.Mineral));
        Wait(TimeSpan.FromDays(8));
        Assert.InRange(MembersOf(admiral).Length, 10, 15);
        // They have an Embassy, as players who join have, and none is missing elsewhere.
        admiral.Do(static own =>
        {
            Assert.All(Members.Neighbors(own.World, own.Get<OvUser>().AllianceId), member => Assert.Contains(
                own.World.Tables.Find<ReadyShip>(People.CaptainOf(own.World, member.Id)!.ShipId)!.Rooms,
                room => own.World.Get<RoomDesign>(room.RoomDesignId).RoomType == RoomType.Council));
            Assert.All(own.World.Tables.All<Captain>(), captain =>
                Assert.Equal(captain.FleetId, People.Find(own.World, captain.CaptainId)!.AllianceId));
        });
        Assert.Equal("Not enough minerals.", BuyStarbase(CurrencyType.Mineral));
        Assert.Null(BuyStarbase(CurrencyType.Ridudiv));
        Assert.StartsWith("Has bought the fleet a starbase: ", LastNewsOf(admiral));
        Assert.Equal("Your fleet has a starbase already.", BuyStarbase(CurrencyType.Ridudiv));

        Wait(TimeSpan.FromHours(2)); // It is being built.
        Join(other);
        other.Ask("/UserService/HeartBeat4");
        Assert.Equal(Denied, Board(other).Refusal());
        SetRank(admiral, other, AllianceMembership.Lieutenant);
        string helm = (string)Board(other).Attribute("accessToken")!;
        Assert.Equal("This takes the rank of Commander or higher.", Steer("/RoomService/BuyRoom2", helm));
        Assert.Equal("You can only do this aboard your own ship.", Steer("/AllianceService/LeaveAlliance", helm));
        Assert.Null(Steer("/ShipService/GetCurrentResources", helm));
        Assert.Equal(other.Id,
            (int?)admiral.Ask("/AllianceService/GetControllingStarbaseUser", ("starbaseUserId", Starbase))
                .Element("User")?.Attribute("Id"));
        int id = Starbase;
        int printer = admiral.See(own => own.World.Player(id).Ship.Rooms.First(static room => room.RoomType == RoomType.Printer).RoomId);
        Assert.Equal("It is still being printed.", TakePrint());
        Wait(TimeSpan.FromDays(1));
        Assert.Null(TakePrint());
        string next = (string)Board(admiral).Attribute("accessToken")!;
        Assert.Equal("Please sign in again.", Steer("/ShipService/GetCurrentResources", helm));
        Work(next);

        string? TakePrint() => admiral.Ask("/AllianceService/InteractWithStarbaseRoom", ("roomId", printer)).Refusal();
    }

    [Fact]
    public void Whoever_steers_a_starbase_has_their_own_language_ears_and_friends_there()
    {
        const int Muted = (int)UserStatus.MutePublicChat;
        foreach ((Player member, AllianceMembership rank) in new[]
            { (other, AllianceMembership.Lieutenant), (admiral, AllianceMembership.Commander) })
        {
            member.JoinStarbase();
            member.Change<OvUser>(user => user.AllianceMembership = rank);
        }
        other.Ask("/UserService/ReportUser2", ("friendUserId", admiral.Id));
        string helm = (string)Board(other).Attribute("accessToken")!;
        Assert.Null(Steer("/UserService/UpdateUserLanguageKey", helm, ("languageKey", "de")));
        XElement shown = other.Ask("/UserService/AddStatus", ("accessToken", helm), ("userStatus", Muted)).Element("User")!;
        Assert.Equal((Starbase, "de", Muted), Choices(shown));
        Assert.Equal(("de", Muted), (other.Get<OvUser>().LanguageKey, other.Get<OvUser>().UserStatus));
        Assert.NotNull(other.Ask("/UserService/AddFriend2", ("friendUserId", Starbase)).Refusal());
        int friend = other.See(static own => People.All(own.World).First(captain => People.IsNeighbor(own.World, captain.Id)).Id);
        other.Ask("/UserService/AddFriend2", ("friendUserId", friend));
        Assert.Equal([admiral.Id, friend], other.Ask("/UserService/ListFriends", ("accessToken", helm)).Descendants("Friend")
            .Select(static known => (int)known.Attribute("FriendUserId")!));
        int id = Starbase, raid = other.See(own => own.World.Player(id).Save(new OvBattle { DefendingUserId = id }).BattleId);
        Assert.Null(Steer("/MessageService/ShareReplayFriend", helm, ("toUserId", friend), ("message", "Look!"), ("battleId", raid)));
        Assert.Contains(other.All<OvMessage>(), letter => letter.ToUserId == friend && letter.ActivityArgument == $"{raid}");
        // What the starbase's laboratory tells can be put away there.
        int letter = other.See(own =>
        {
            Inbox.Tell(own.World.Player(id), $"It is finished.");
            return own.World.Player(id).All<OvMessage>()[^1].MessageId;
        });
        Assert.Null(Steer("/MessageService/ActionMessage", helm, ("messageId", letter)));
        Assert.Equal(ActivityType.Actioned, other.See(own => own.World.Get<OvMessage>(letter).ActivityType));
        Assert.Equal((Starbase, "en", 0), Choices(Board(admiral).Element("User")!));

        static (int, string, int) Choices(XElement user) =>
            ((int)user.Attribute("Id")!, (string)user.Attribute("LanguageKey")!, (int?)user.Attribute("Status") ?? 0);
    }

    [Fact]
    public void A_friend_can_watch_the_raid_that_they_were_sent_from_a_starbase()
    {
        admiral.JoinStarbase();
        admiral.Change<OvUser>(static user => user.AllianceMembership = AllianceMembership.Lieutenant);
        string helm = (string)Board(admiral).Attribute("accessToken")!;
        other.Ask("/UserService/AddFriend2", ("friendUserId", admiral.Id));
        admiral.Ask("/UserService/AcceptFriendRequest", ("friendUserId", other.Id));
        int id = Starbase, raid = admiral.See(own =>
        {
            OvBattle battle = new() { DefendingUserId = id, OutcomeType = OutcomeType.DefenderWon };
            own.World.Player(id).Save(battle);
            own.World.Player(id).Save(new Recording { RecordingId = battle.BattleId, RulebookId = Rulebook.Of(own.World).RulebookId });
            return battle.BattleId;
        });
        Assert.Equal("This battle is none of yours or your friends'.", Watch());
        Assert.Null(Steer("/MessageService/ShareReplayFriend", helm, ("toUserId", other.Id), ("message", "Look!"), ("battleId", raid)));
        Assert.Null(Watch());

        string? Watch() => other.Ask("/BattleService/GetBattle2", ("battleId", raid)).Refusal();
    }

    [Fact]
    public void Supplies_that_a_fleet_cannot_store_wait_in_a_letter_for_the_first_starbase()
    {
        const int Handshakes = 1002;
        Assert.Null(Found(admiral, "Homeless"));
        admiral.Do(static own =>
        {
            AllianceTask task = FleetTasks.Of(own).Single(static task => task.TaskDesignId == Handshakes);
            task.ProgressValue = task.TaskDesign!.ObjectiveAmount;
            own.World.Save(task);
        });
        int points = admiral.Get<OvUser>().Points;
        Assert.Null(admiral.Ask("/TaskService/CollectTaskCompletion", ("taskDesignId", Handshakes)).Refusal());
        Assert.Equal(1, admiral.Get<OvUser>().Points - points);
        int letter = admiral.All<OvMessage>().Single(static letter => letter.ActivityArgument == "supply:150").MessageId;
        Assert.Equal("There is no place for this yet. Supplies need a fleet with a starbase.", Open());
        Assert.Null(admiral.Ask("/AllianceService/LeaveAlliance").Refusal());
        Assert.NotNull(Open());
        // Nobody throws away an old letter with something in it.
        Wait(TimeSpan.FromDays(200));
        admiral.Ask("/MessageService/ListSystemMessagesForUser3", ("fromMessageId", 0), ("take", 9));
        admiral.FoundStarbase("Home");
        int starbase = Starbase;
        int supplies = Supplies();
        Assert.Null(Open());
        Assert.Equal(supplies + 150, Supplies());
        // Members give what lies in their locker, too.
        const int IronOre = 5, Parcel = 3711;
        Assert.Null(Give(IronOre));
        Assert.Equal(supplies + 150 + 600, Supplies());
        Assert.Equal("Your fleet has no use for this.", Give(Parcel));

        string? Open() => admiral.Ask("/MessageService/CollectReward2", ("messageId", letter)).Refusal();
        string? Give(int design) => admiral.Ask("/AllianceService/DonateItems", ("quantity", 2), ("itemId", admiral.Save(
            new OvMainItem { ItemDesignId = design, Quantity = 3, ShipId = admiral.Get<OvShip>().ShipId }).ItemId)).Refusal();
        int Supplies() => admiral.See(own => own.World.Player(starbase).Get<OvUser>().Credits);
    }

    [Fact]
    public void A_founded_fleet_ends_the_month_where_its_members_stars_have_brought_it()
    {
        Assert.Null(Found(admiral, "Wet Paint"));
        DateTime end = new DateTime(admiral.Now.Year, admiral.Now.Month, 1).AddMonths(2);
        // Who asks to join is let in when somebody next looks at the members.
        Wait(TimeSpan.FromDays(8));
        MembersOf(admiral);
        Wait(end.AddMinutes(-1) - admiral.Now);
        admiral.Ask("/MessageService/ListImportantMessagesForUser");
        admiral.Do(static own => own.WinStars(7));
        (int place, int stars) = admiral.See(static own =>
        {
            int fleet = own.Get<OvUser>().AllianceId;
            return (FleetBoards.Placed(own.World, own.Now)[FleetBoards.DivisionOf(own.World, fleet)].ToList().IndexOf(fleet) + 1,
                FleetBoards.Find(own.World, fleet)!.Score);
        });
        Assert.True(stars > 7);
        Wait(TimeSpan.FromDays(1));
        admiral.Ask("/MessageService/ListImportantMessagesForUser");
        Assert.Contains(admiral.All<OvMessage>(), news => news.MessageString.StartsWith($"\"Wet Paint\": place {place} in "));
    }

    [Fact]
    public void The_first_of_a_division_rises_and_each_year_has_its_own_stars()
    {
        Assert.Null(Found(admiral, "Wet Paint"));
        int fleet = admiral.Get<OvUser>().AllianceId;
        List<int> divisions = [Division()];
        DateTime newYear = new(admiral.Now.Year + 1, 1, 1);
        for (DateTime end = new DateTime(admiral.Now.Year, admiral.Now.Month, 1).AddMonths(1); end <= newYear; end = end.AddMonths(1))
        {
            Wait(end.AddMinutes(-1) - admiral.Now);
            admiral.Ask("/MessageService/ListImportantMessagesForUser");
            admiral.Do(static own => own.WinStars(5000));
            Assert.Equal(5000 * divisions.Count, OwnStars());
            Wait(TimeSpan.FromMinutes(2));
            Assert.Equal(end == newYear ? 0 : 5000 * divisions.Count, OwnStars());
            admiral.Ask("/MessageService/ListImportantMessagesForUser");
            admiral.Ask("/MessageService/ListImportantMessagesForUser");
            divisions.Add(Division());
            if (end.Month == 12) Assert.True(StarsOfYear() >= 5000);
        }
        Assert.Equal([4, 3, 2, 1, 1], divisions.Take(5));
        Assert.Contains(admiral.All<OvMessage>(),
            static news => news.MessageString == "\"Wet Paint\": place 1 in Night Watch. From now on: Dog Watch");
        Assert.Equal(0, StarsOfYear());
        Assert.Equal(0, OwnStars());
        // Whoever leaves their fleet in the finals takes nothing out of the year's board.
        admiral.Do(static own => own.WinStars(30));
        admiral.Ask("/AllianceService/LeaveAlliance");
        Assert.Equal(30, OwnStars());

        int Division() => admiral.See(own => FleetBoards.DivisionOf(own.World, fleet));
        int StarsOfYear() => admiral.See(own => FleetBoards.Find(own.World, fleet)!.ChampionshipScore);
        int OwnStars() => (int)admiral.Ask("/LadderService/ListUsersByChampionshipScoreRanking", ("from", 1), ("to", 200))
            .Descendants("User").Single(user => (int)user.Attribute("Id")! == admiral.Id).Attribute("ChampionshipScore")!;
    }

    [Fact]
    public void Whoever_is_away_while_others_play_reads_when_each_month_has_cost_them_trophies()
    {
        other.Change<OvUser>(static user => user.Trophy = 4000);
        other.Ask("/MessageService/ListImportantMessagesForUser");
        DateTime next = new DateTime(admiral.Now.Year, admiral.Now.Month, 1).AddMonths(1);
        DateTime[] ends = [next, next.AddMonths(1), next.AddMonths(2)];
        foreach (DateTime end in ends)
        {
            Wait(end.AddDays(2) - admiral.Now);
            admiral.Ask("/MessageService/ListImportantMessagesForUser");
        }
        Assert.Equal(ends.Select(static end => (end, $"{end.AddDays(-1):MMMM}")), other.All<OvMessage>()
            .Where(static news => news.MessageString.Contains("is over, and the best"))
            .Select(static news => (news.MessageDate, news.MessageString.Split(' ')[0])));
    }

    [Fact]
    public void Whoever_is_dismissed_leaves_their_stars_and_what_others_have_said_stays_theirs()
    {
        Assert.Null(Found(admiral, "Wet Paint"));
        Wait(TimeSpan.FromDays(8));
        MembersOf(admiral);
        Wait(new DateTime(admiral.Now.Year, admiral.Now.Month, 1).AddMonths(2).AddHours(-1) - admiral.Now);
        XElement gone = MembersOf(admiral).MaxBy(static member => (int?)member.Attribute("AllianceScore") ?? 0)!;
        int id = (int)gone.Attribute("Id")!, stars = Stars();
        Assert.True((int)gone.Attribute("AllianceScore")! > 0);
        (string Said, int By)[] talk = [.. Talk().Where(line => line.By != id)];
        Assert.NotEmpty(talk);
        Assert.Null(admiral.Ask("/AllianceService/SetMembership",
            ("userId", id), ("allianceMembership", AllianceMembership.None)).Refusal());
        Assert.Equal(stars, Stars());
        Assert.Subset(Talk().ToHashSet(), talk.ToHashSet());

        int Stars() => admiral.See(static own => FleetBoards.Find(own.World, own.Get<OvUser>().AllianceId)!.Score);
        IEnumerable<(string Said, int By)> Talk() => admiral.See(static own =>
            Smalltalk.In(own.World, ChannelNames.OfFleet(own.Get<OvUser>().AllianceId))
                .Select(static line => (line.MessageString, line.UserId)).ToArray());
    }

    [Fact]
    public void A_division_has_one_winner_whoever_comes_back_first()
    {
        Assert.Null(Found(admiral, "Wet Paint"));
        Assert.Null(Found(other, "Dry Paint"));
        Wait(new DateTime(admiral.Now.Year, admiral.Now.Month, 1).AddMonths(2).AddMinutes(-1) - admiral.Now);
        foreach ((Player player, int stars) in new[] { (admiral, 5000), (other, 4000) })
        {
            player.Ask("/MessageService/ListImportantMessagesForUser");
            player.Do(own => own.WinStars(stars));
        }
        Wait(TimeSpan.FromDays(1));
        Assert.Equal("\"Wet Paint\": place 1 in Night Watch. From now on: Dog Watch", Result(admiral));
        Assert.Equal("\"Dry Paint\": place 2 in Night Watch", Result(other));

        static string Result(Player player)
        {
            player.Ask("/MessageService/ListImportantMessagesForUser");
            return player.All<OvMessage>().Last(static news => news.MessageString.Contains(" Paint\": place ")).MessageString;
        }
    }

    /// <summary>Whoever came aboard would be led away into scenes that a starbase can't play.</summary>
    [Fact]
    public void Nobody_visits_a_starbase_and_it_fights_for_no_prizes()
    {
        admiral.FoundStarbase("Wet Paint");
        for (int day = 0; day < 100; day++)
        {
            Wait(TimeSpan.FromDays(1));
            string helm = (string)Board(admiral).Attribute("accessToken")!;
            Assert.Empty(admiral.Ask("/MessageService/ListImportantMessagesForUser", ("accessToken", helm)).Descendants("Message"));
        }
    }

    /// <summary>Lent crew goes to its post, and the fleet pays for what is built.</summary>
    private void Work(string helm)
    {
        int id = Starbase;
        int fleet = admiral.Get<OvUser>().AllianceId;
        const int Shield = 5;
        XElement crew = admiral.Ask("/AllianceService/ListCharactersGivenInAlliance", ("accessToken", helm), ("allianceId", fleet),
            ("skip", 0), ("take", 0)).Element("Characters")!.Elements().First();
        int embassy = admiral.See(own => own.World.Player(id).Ship.Rooms.First(static room => room.RoomType == RoomType.Council).RoomId);
        Assert.Null(Steer("/CharacterService/MoveCharacterToRoom", helm,
            ("characterId", crew.Attribute("CharacterId")!.Value), ("roomId", embassy)));
        Assert.Equal("Not enough supplies.", Build());
        Assert.Equal("Not enough ridudiv.", Steer("/UserService/ConvertRidudivToSupply", helm, ("itemQuantity", 5000)));
        Assert.Null(admiral.Ask("/AllianceService/DonateRidudiv", ("quantity", 20_000)).Refusal());
        Assert.Contains(admiral.See(own => FleetNews.Of(own.World, fleet)),
            static news => news.ActivityType == ActivityType.Donated && news.MessageString.EndsWith("Has given the fleet 20,000 ridudiv."));
        Assert.Null(Steer("/UserService/ConvertRidudivToSupply", helm, ("itemQuantity", 5000)));
        Assert.Null(Build());

        string? Build() => Steer("/RoomService/BuyRoom2", helm, ("roomDesignId", Shield), ("column", 12), ("row", 4));
    }

    [Fact]
    public void Each_new_fleet_finds_members_and_all_of_them_have_names_of_their_own()
    {
        Player[] founders = [admiral, other, Captain()];
        foreach (Player founder in founders) Assert.Null(Found(founder, $"Paint {founder.Id}"));
        foreach (Player founder in founders) founder.Clock.Move(TimeSpan.FromDays(8));
        foreach (Player founder in founders) Assert.InRange(MembersOf(founder).Length, 10, 15);
        string[] names = admiral.See(static own => People.All(own.World).Select(static captain => captain.Name).ToArray());
        Assert.Equal(names.Length, names.Distinct().Count());
    }

    [Fact]
    public void A_neighbor_leads_the_fleet_of_players_for_a_day_only()
    {
        Found(admiral, "Wet Paint");
        Wait(TimeSpan.FromDays(8));
        int neighbor = (int)MembersOf(admiral)[1].Attribute("Id")!;
        Assert.Null(admiral.Ask("/AllianceService/SetMembership", ("userId", neighbor),
            ("allianceMembership", AllianceMembership.FleetAdmiral)).Refusal());
        Assert.Equal((AllianceMembership.ViceAdmiral, AllianceMembership.FleetAdmiral), Leaders());
        Wait(TimeSpan.FromDays(1));
        Assert.Equal((AllianceMembership.FleetAdmiral, AllianceMembership.ViceAdmiral), Leaders());

        (AllianceMembership, AllianceMembership) Leaders()
        {
            admiral.Ask("/UserService/HeartBeat4");
            return (RankOf(admiral), admiral.See(own => People.Find(own.World, neighbor)!.AllianceMembership));
        }
    }

    [Fact]
    public void A_player_who_stays_with_neighbors_is_promoted_and_steers_their_starbase()
    {
        Assert.Null(other.Ask("/AllianceService/JoinAlliance", ("allianceId", BorrowedLadders)).Refusal());
        other.Ask("/UserService/HeartBeat4");
        Assert.Null(other.Ask("/AllianceService/DonateRidudiv", ("quantity", 700)).Refusal());
        XElement before = Look();
        Assert.Equal((AllianceMembership.Ensign, Denied), (RankOf(other), Board(other).Refusal()));
        Wait(TimeSpan.FromDays(1));
        other.Ask("/UserService/HeartBeat4");
        Assert.Equal(AllianceMembership.Lieutenant, RankOf(other));
        string helm = (string)Board(other).Attribute("accessToken")!;
        Assert.Equal("700", (string?)other.Ask("/ShipService/GetCurrentResources", ("accessToken", helm)).Attribute("Credits"));
        XElement after = Look();
        Assert.Equal((Name(before), Rooms(before)), (Name(after), Rooms(after)));
        Assert.Single(admiral.Ask("/AllianceService/SearchAlliances", ("name", "Borrowed"), ("skip", 0), ("take", 25)).Elements());
        admiral.JoinStarbase();
        OvBattle raid = admiral.Ask("/BattleService/CreateRaidBattle4", ("allianceId", BorrowedLadders)).Battle();
        Assert.Null(admiral.Finalise(admiral.Accept(raid), OutcomeType.AttackerWon, hp: 900).Refusal());
        Player third = Captain();
        third.JoinStarbase();
        Assert.Contains("just been raided", third.Ask("/BattleService/CreateRaidBattle4", ("allianceId", BorrowedLadders)).Refusal());

        XElement Look() =>
            admiral.Ask("/ShipService/InspectStarbase",
                ("userId", other.See(static own => KeptFleets.StarbaseOf(own.World, BorrowedLadders)))).Element("Ship")!;
        static string? Name(XElement ship) => (string?)ship.Attribute("ShipName");
        static int Rooms(XElement ship) => ship.Descendants("Room").Count();
    }

    [Fact]
    public void Neighbors_have_researched_what_lies_in_the_racks_of_their_starbases() => Assert.All(admiral.See(static own =>
        StarbasesOfNeighbors(own).SelectMany(static starbase => starbase.All<OvMainItem>().Select(item =>
            (item.ItemDesign!.ItemDesignName, IsKnown: starbase.All<OvResearch>().Fulfill(item.ItemDesign.RequiredResearchDesignId))))
            .ToArray()), static item => Assert.True(item.IsKnown, item.ItemDesignName));

    /// <summary>A starbase goes nowhere, so the news at its helm would promise rocks that nobody can fetch.</summary>
    [Fact]
    public void Nothing_waits_for_a_starbase_on_the_map() => Assert.Empty(admiral.See(static own =>
        StarbasesOfNeighbors(own).SelectMany(static starbase => starbase.All<OvSystemMarker>()).ToArray()));

    /// <summary>Their own people live aboard already.</summary>
    [Fact]
    public void Each_starbase_of_neighbors_has_a_place_for_lent_crew() => admiral.Do(static own =>
        Assert.All(StarbasesOfNeighbors(own), static starbase =>
        {
            starbase.Save(new OvMainCharacter
            {
                CharacterDesignId = starbase.Ship.OvMainCharacters[0].CharacterDesignId, ShipId = starbase.Ship.ShipId, OwnerShipId = 1,
                DeploymentDate = starbase.Now,
            });
            OvRoom embassy = starbase.Ship.Rooms.First(static room => room.RoomType == RoomType.Council);
            Assert.Null(CrewPlaces.Refuse(starbase.Ship, starbase.Ship.OvMainCharacters[^1], embassy));
        }));

    private static Orvane.LocalServer.Player[] StarbasesOfNeighbors(Orvane.LocalServer.Player own) =>
        [.. own.World.Tables.All<Fleet>().Where(static fleet => fleet.ShipId != 0)
            .Select(fleet => own.World.Player(KeptFleets.Of(own.World, fleet.FleetId).AllianceShipUserId))];

    [Fact]
    public void Whoever_takes_the_helm_of_a_starbase_from_an_older_game_can_make_its_rockets()
    {
        const int LedgerAndDaughters = 2, Doorbells = 25;
        int starbase = other.See(static own => KeptFleets.Of(own.World, LedgerAndDaughters).AllianceShipUserId);
        other.Do(own =>
        {
            Orvane.LocalServer.Player keeper = own.World.Player(starbase);
            keeper.All<OvResearch>().ForEach(keeper.Delete);
            keeper.Save(new OvResearch
            {
                ResearchDesignId = Doorbells,
                ShipId = keeper.Get<OvShip>().ShipId,
                ResearchState = ResearchState.Researching,
                ResearchStartDate = own.Now,
            });
        });
        other.Change<OvUser>(static user =>
            (user.AllianceId, user.AllianceMembership) = (LedgerAndDaughters, AllianceMembership.Lieutenant));
        Assert.Null(Board(other).Refusal());
        Assert.Equal(ResearchState.Completed, Assert.Single(other.See(own => own.World.Player(starbase).All<OvResearch>()),
            static known => known.ResearchDesignId == Doorbells).ResearchState);
    }

    [Fact]
    public void Friends_of_a_deleted_account_lose_its_entry_and_read_why()
    {
        Assert.Null(admiral.Ask("/UserService/AddFriend2", ("friendUserId", other.Id)).Refusal());
        Assert.Null(other.Ask("/UserService/AcceptFriendRequest", ("friendUserId", admiral.Id)).Refusal());
        string name = other.Get<OvUser>().Name;
        DeleteAccount(other);
        Assert.Empty(admiral.Ask("/UserService/ListFriends").Element("Friends")!.Elements());
        Assert.Equal($"{name} has given up their ship, and is no longer among your friends.", admiral.All<OvMessage>()[^1].MessageString);
        Assert.NotNull(admiral.Ask("/MessageService/SendPrivateMessage3", ("toUserId", other.Id), ("message", "Hello?")).Refusal());
    }

    [Fact]
    public void What_a_captain_has_won_for_their_fleet_and_done_to_others_stays_when_their_account_ends()
    {
        Found(admiral, "Wet Paint");
        int fleet = Join(other);
        Player victim = Captain();
        // They may choose whom they attack.
        other.Change<OvUser>(static user => user.UserType = UserType.UserTypeModerator);
        OvBattle attack = other.Accept(other.Ask("/BattleService/RevengeBattleById", ("opponentUserId", victim.Id)).Battle());
        Assert.Null(other.Finalise(attack, OutcomeType.AttackerWon, hp: 900).Refusal());
        other.Change<OvUser>(static user => user.AllianceScore = 7);
        Assert.Equal(("PVP", 7), (Told(), Stars()));
        DeleteAccount(other);
        Assert.Equal(("PVPLocked", 7), (Told(), Stars()));
        Assert.Null(victim.Ask("/BattleService/GetBattle2", ("battleId", attack.BattleId)).Refusal());

        int Stars() => admiral.See(own => FleetBoards.Find(own.World, fleet)!.Score);
        string? Told() => (string?)victim.Ask("/BattleService/ListPvPAndLLPvPBattles", ("take", 25), ("skip", 0))
            .Elements("Battle").Single().Attribute("BattleType");
    }

    [Fact]
    public void Lent_crew_helps_each_ship_of_the_fleet_for_a_day()
    {
        const int WoolCap = 1101;
        Found(admiral, "Wet Paint");
        int fleet = Join(other);
        other.Ask("/UserService/HeartBeat4");
        int lent = other.See(static own => own.All<OvMainCharacter>().First(static member =>
            !member.IsCaptain && member.CharacterDesign!.CanWear(ItemSubType.EquipmentHead)).CharacterId);
        int cap = other.Save(new OvMainItem { ItemDesignId = WoolCap, Quantity = 1, ShipId = other.Get<OvShip>().ShipId }).ItemId;
        Assert.Null(other.Ask("/CharacterService/WearItem", ("characterId", lent), ("itemId", cap)).Refusal());
        Assert.Null(other.Ask("/AllianceService/GiveCharacter", ("characterId", lent)).Refusal());
        Assert.Equal(0, Post());
        XElement offer = Assert.Single(Offers(admiral));
        Assert.Equal(other.Get<OvUser>().Name, (string?)offer.Attribute("OwnerUsername"));
        Assert.Equal("This crew member is somewhere else by now.", Borrow(other, lent));
        Assert.Null(Borrow(admiral, lent));
        // Guests don't stand about in battle.
        Assert.NotEmpty(admiral.All<OvMainCharacter>().Single(static member => member.OwnerShipId != member.ShipId).CharacterActions);
        Assert.Empty(Offers(admiral));
        // They keep their cap on, and nobody else gets it.
        Assert.Equal(WoolCap, Assert.Single(Assert.Single(Guests()).EquippedItems).ItemDesignId);
        Assert.DoesNotContain(admiral.All<OvMainItem>(), item => item.ItemId == cap);
        Wait(TimeSpan.FromDays(1));
        Assert.Empty(Guests());
        Assert.Equal(0, Post());
        Assert.Null(other.Ask("/AllianceService/GiveCharacter", ("characterId", lent)).Refusal());
        Assert.Null(Borrow(admiral, lent));
        Assert.Single(Guests());
        // Nobody is in two places: they go along when their captain leaves.
        string name = Assert.Single(Guests()).CharacterName;
        Assert.Null(other.Ask("/AllianceService/LeaveAlliance").Refusal());
        Assert.Empty(Guests());
        Assert.Equal($"Gone home, because {other.Get<OvUser>().Name} isn't in the fleet any more: {name}.",
            admiral.All<OvMessage>()[^1].MessageString);
        Assert.Equal(0, Post());
        // Back in the fleet, they can go again at once, but that is still the same day's good deed.
        Join(other);
        Assert.Null(other.Ask("/AllianceService/GiveCharacter", ("characterId", lent)).Refusal());
        Assert.Equal(2, other.Get<OvUser>().CrewDonated);

        int Post() => other.See(own => own.Ship.GetCharacterbyCharacterId(lent)!.RoomId);
        OvCharacter[] Guests() => admiral.See(static own => own.Ship.Characters.Where(static member => member.IsBorrowedCrew).ToArray());
        IEnumerable<XElement> Offers(Player player) =>
            player.Ask("/AllianceService/ListCharactersGivenInAlliance", ("allianceId", fleet), ("skip", 0), ("take", 0))
                .Element("Characters")!.Elements();
        static string? Borrow(Player player, int id) => player.Ask("/AllianceService/BorrowCharacter", ("characterId", id)).Refusal();
    }

    [Fact]
    public void Neighbors_whose_officers_decide_read_a_letter_for_five_minutes()
    {
        const int Ledger = 2;
        other.Change<OvUser>(static user => user.Trophy = 600);
        Assert.Null(other.Ask("/AllianceService/JoinAlliance", ("allianceId", Ledger)).Refusal());
        other.Ask("/UserService/HeartBeat4");
        Assert.Equal(AllianceMembership.Candidate, RankOf(other));
        Wait(TimeSpan.FromMinutes(5));
        other.Ask("/UserService/HeartBeat4");
        Assert.Equal(AllianceMembership.Ensign, RankOf(other));
        Assert.Single(other.All<OvMessage>(), static letter => letter.MessageString.Contains("has let you into"));
    }

    [Theory]
    [InlineData(4)]
    [InlineData(7)]
    [InlineData(8)]
    public void Some_neighbor_always_lends_somebody(int fleet)
    {
        Assert.Null(other.Ask("/AllianceService/JoinAlliance", ("allianceId", fleet)).Refusal());
        for (int hour = 0; hour < 72; hour += 5)
        {
            Assert.NotEmpty(other.Ask("/AllianceService/ListCharactersGivenInAlliance", ("allianceId", fleet), ("skip", 0), ("take", 0))
                .Element("Characters")!.Elements());
            Wait(TimeSpan.FromHours(5));
        }
    }

    [Fact]
    public void A_raided_starbase_loses_supplies_and_has_some_hours_of_quiet()
    {
        Found(admiral, "Wet Paint");
        Wait(TimeSpan.FromDays(8));
        MembersOf(admiral);
        Assert.Null(BuyStarbase(CurrencyType.Ridudiv));
        admiral.Do(static own => GivingAnswers.Supply(own, 70));
        Assert.Null(other.Ask("/AllianceService/JoinAlliance", ("allianceId", BorrowedLadders)).Refusal());
        other.Do(static own => own.Change(static user => user.Trophy = 1000));
        int minerals = other.See(static own => own.Ship.TotalMinerals);
        Player late = Captain();
        late.Clock.Move(admiral.Now - late.Now);
        Assert.Null(late.Ask("/AllianceService/JoinAlliance", ("allianceId", BorrowedLadders)).Refusal());
        OvBattle raid = Look(other), missed = Look(late);
        Assert.Null(other.Finalise(other.Accept(raid), OutcomeType.AttackerWon, hp: 900).Refusal());
        Assert.StartsWith("This opponent has left.", late.Ask("/BattleService/AcceptBattle4", ("battleId", missed.BattleId)).Refusal());
        Assert.Equal(0, late.Get<OvUser>().ServerDailyRewardStatus & (int)DailyRewardStatus.StarbaseRaid);
        Assert.Equal((9000, 9000), (raid.AttackerWinSupplyResult, other.Get<OvUser>().AllianceSupplyDonation));
        Assert.Equal(minerals, other.See(static own => own.Ship.TotalMinerals));
        string raider = other.Get<OvUser>().Name;
        Assert.Equal(($"{raider} has beaten our starbase and taken 70 supplies.",
            "Has beaten the starbase The Drying Room and brings home 9,000 supplies."), (LastNewsOf(admiral), LastNewsOf(other)));
        int starbase = admiral.See(static own => own.World.Find<OvAlliance>(own.Get<OvUser>().AllianceId)!.AllianceShipUserId);
        Assert.Equal(70, admiral.See(own =>
            BattleLogAnswers.ListOf(own.World.Player(starbase), isMission: false, take: 1, skip: 0).Single().DefenderLoseSupplyResult));
        Wait(TimeSpan.FromHours(7));
        Assert.True(admiral.See(static own => own.World.Find<OvAlliance>(own.Get<OvUser>().AllianceId)!.ImmunityTimeRemaining > 0));

        OvBattle Look(Player raider) =>
            raider.Ask("/BattleService/CreateRaidBattle4", ("allianceId", admiral.Get<OvUser>().AllianceId)).Battle();
    }

    private static string LastNewsOf(Player member) =>
        member.See(static own => FleetNews.Of(own.World, own.Get<OvUser>().AllianceId)[^1].MessageString);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_neighbors_who_are_good_enough_knock_and_officers_read_of_each(bool isOpen)
    {
        const int Needed = 500;
        Found(admiral, "Wet Paint");
        Assert.Null(Update(admiral, !isOpen, Needed));
        List<int> neighbors = [];
        // Those who had heard of it before go again, and then others come.
        for (int week = 0; week < 2; week++)
        {
            Wait(TimeSpan.FromDays(8));
            admiral.Ask("/UserService/HeartBeat4");
            OvUser[] arrived = admiral.See(own => Members.Of(own.World, own.Get<OvUser>().AllianceId)
                .Where(member => member.Id != own.Id && !neighbors.Contains(member.Id)).ToArray());
            Assert.All(arrived, member => Assert.Equal((true, isOpen), (member.Trophy >= Needed, member.IsMember())));
            neighbors.AddRange(arrived.Select(static member => member.Id));
        }
        Assert.NotEmpty(neighbors);
        int[] knocked = admiral.See(static own => FleetNews.Of(own.World, own.Get<OvUser>().AllianceId)
            .Where(static news => news.ActivityType == ActivityType.Application).Select(static news => news.UserId).ToArray());
        Assert.Equal(isOpen ? [] : neighbors.Order(), knocked.Order());
    }

    [Theory]
    [InlineData(false, "Is an Ensign now.")]
    [InlineData(true, "Would like to join.")]
    public void A_fleet_reads_one_line_about_whoever_comes(bool requiresApproval, string line)
    {
        Found(admiral, "Wet Paint");
        Assert.Null(Update(admiral, requiresApproval));
        Join(other);
        Assert.Equal([line], admiral.See(own => FleetNews.Of(own.World, own.Get<OvUser>().AllianceId)
            .Where(news => news.UserId == other.Id).Select(static news => news.MessageString).ToArray()));
    }

    [Fact]
    public void Members_hear_of_new_rules_but_not_of_a_new_description()
    {
        Found(admiral, "Wet Paint");
        Assert.Null(Update(admiral, minTrophyRequired: 5));
        Assert.Null(Update(admiral, minTrophyRequired: 5, description: "Please don't touch."));
        Assert.Equal("Please don't touch.", admiral.See(static own => own.World.Find<OvAlliance>(own.Get<OvUser>().AllianceId)!
            .AllianceDescription));
        Assert.Single(admiral.See(static own => FleetNews.Of(own.World, own.Get<OvUser>().AllianceId)),
            static news => news.ActivityType == ActivityType.AllianceSettingsUpdated);
    }

    [Fact]
    public void Officers_read_who_does_not_want_to_join_any_more()
    {
        const string Gone = "Doesn't want to join any more.";
        Found(admiral, "Wet Paint");
        Update(admiral, requiresApproval: true);
        Join(other);
        other.Ask("/AllianceService/LeaveAlliance");
        Assert.Equal(Gone, LastNewsOf(admiral));
        Wait(TimeSpan.FromDays(8));
        admiral.Ask("/UserService/HeartBeat4");
        int[] waiting = admiral.See(static own => Members.Of(own.World, own.Get<OvUser>().AllianceId)
            .Where(static member => !member.IsMember()).Select(static member => member.Id).ToArray());
        Assert.NotEmpty(waiting);
        Update(admiral, minTrophyRequired: 1_000_000);
        admiral.Ask("/UserService/HeartBeat4");
        Assert.Equal(waiting.Append(other.Id).Order(), admiral.See(static own => FleetNews.Of(own.World, own.Get<OvUser>().AllianceId)
            .Where(static news => news.MessageString == Gone).Select(static news => news.ToUserId).Order().ToArray()));
    }

    [Fact]
    public void What_neighbors_without_a_starbase_are_given_becomes_one()
    {
        const int SpareUmbrellas = 7;
        other.Change<OvUser>(static user => user.Trophy = 1000);
        Assert.Null(other.Ask("/AllianceService/JoinAlliance", ("allianceId", SpareUmbrellas)).Refusal());
        Assert.Null(other.Ask("/AllianceService/DonateRidudiv", ("quantity", 300)).Refusal());
        Assert.StartsWith("Thank you! We are saving for a starbase: 300 of ", LastNewsOf(other));
        Assert.False(other.See(GivingAnswers.MaySupply));
        Assert.Null(other.Ask("/AllianceService/DonateRidudiv", ("quantity", 1000)).Refusal());
        Assert.StartsWith("That was enough", LastNewsOf(other));
        Assert.True(other.See(GivingAnswers.MaySupply));
        Assert.Null(other.Ask("/BattleService/CreateRaidBattle4", ("allianceId", BorrowedLadders)).Refusal());
    }

    [Fact]
    public void A_raid_ends_also_for_somebody_who_has_left_their_fleet_meanwhile()
    {
        Found(admiral, "Dry Paint");
        Assert.StartsWith("Your fleet needs a starbase first",
            admiral.Ask("/BattleService/CreateRaidBattle4", ("allianceId", BorrowedLadders)).Refusal());
        other.JoinStarbase();
        OvBattle raid = other.Accept(other.Ask("/BattleService/CreateRaidBattle4", ("allianceId", BorrowedLadders)).Battle());
        Assert.Null(other.Ask("/AllianceService/LeaveAlliance").Refusal());
        Assert.Null(other.Finalise(raid, OutcomeType.AttackerWon, hp: 900).Refusal());
        Assert.Contains(other.All<OvMessage>(), letter => letter.ActivityArgument == $"supply:{raid.AttackerWinSupplyResult}");

        // Starbases of neighbors rest as well, whoever comes next.
        Player third = Captain();
        third.JoinStarbase();
        Assert.Contains("just been raided", third.Ask("/BattleService/CreateRaidBattle4", ("allianceId", BorrowedLadders)).Refusal());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_raids_a_starbase_who_has_left_their_fleet_since_they_saw_it_or_joined_its_own(bool joins)
    {
        other.JoinStarbase();
        OvBattle seen = other.Ask("/BattleService/CreateRaidBattle4", ("allianceId", BorrowedLadders)).Battle();
        Assert.Null(other.Ask("/AllianceService/LeaveAlliance").Refusal());
        if (joins) Assert.Null(other.Ask("/AllianceService/JoinAlliance", ("allianceId", BorrowedLadders)).Refusal());
        Assert.Equal("That has changed meanwhile.", other.Ask("/BattleService/AcceptBattle4", ("battleId", seen.BattleId)).Refusal());
    }

    [Fact]
    public void A_shared_battle_can_be_watched_by_those_who_come_later()
    {
        OvBattle fought = admiral.Meet();
        int battle = fought.BattleId;
        Assert.Null(admiral.Finalise(fought, OutcomeType.AttackerWon, hp: 900).Refusal());
        Found(admiral, "Wet Paint");
        int fleet = admiral.Get<OvUser>().AllianceId;
        (string, object)[] letter = [("allianceId", fleet), ("message", "Mine VS Yours"), ("battleId", battle)];
        Assert.Null(admiral.Ask("/MessageService/SendAllianceReplay", letter).Refusal());
        Assert.Equal("You aren't in this fleet.", other.Ask("/MessageService/SendAllianceReplay", letter).Refusal());
        Assert.Equal("This battle is none of yours or your friends'.", Watch());
        Join(other);
        Assert.Contains(other.Ask("/MessageService/ListMessagesForChannelKey", ("channelKey", $"alliance-{fleet}"))
            .Descendants("Message"),
            line => ((string?)line.Attribute("Message"), (int?)line.Attribute("ActivityArgument")) == ("Mine VS Yours", battle));
        Assert.Null(Watch());

        string? Watch() => other.Ask("/BattleService/GetBattle2", ("battleId", battle)).Refusal();
    }

    [Fact]
    public void Whoever_waited_at_the_door_is_a_member_from_the_day_on_which_they_were_let_in()
    {
        Found(admiral, "Wet Paint");
        Update(admiral, requiresApproval: true);
        Join(other);
        Wait(TimeSpan.FromDays(5));
        SetRank(admiral, other, AllianceMembership.Ensign);
        DateTime entry = other.Now;
        Wait(TimeSpan.FromDays(1));
        SetRank(admiral, other, AllianceMembership.Lieutenant);
        Assert.Equal((AllianceMembership.Lieutenant, entry), (RankOf(other), other.Get<OvUser>().AllianceJoinDate));
    }

    /// <summary>That is what they read before they go.</summary>
    [Fact]
    public void Nobody_comes_back_during_the_finals_who_has_left_also_if_they_only_waited_at_the_door()
    {
        Found(admiral, "Wet Paint");
        Update(admiral, requiresApproval: true);
        Wait(new DateTime(admiral.Now.Year, admiral.Now.Month, 1).AddMonths(1).AddDays(-3) - admiral.Now);
        int fleet = Join(other);
        Assert.Null(other.Ask("/AllianceService/LeaveAlliance").Refusal());
        Assert.Equal("You can come back to this fleet when the finals are over.", Ask());
        Wait(TimeSpan.FromDays(3));
        Assert.Null(Ask());

        string? Ask() => other.Ask("/AllianceService/JoinAlliance", ("allianceId", fleet)).Refusal();
    }

    [Fact]
    public void Nobody_is_let_into_a_full_fleet()
    {
        Found(admiral, "Wet Paint");
        Update(admiral, requiresApproval: true);
        int fleet = Join(other);
        admiral.Do(own =>
        {
            foreach (int newcomer in Newcomers.Next(own.World, FleetSizes.MostMembers - 1, 0).ToArray())
                Recruits.Save(own.World, new()
                    { RecruitId = newcomer, FleetId = fleet, Membership = AllianceMembership.Ensign, JoinDate = own.Now });
        });
        Assert.Equal("This fleet is full.", SetRank(admiral, other, AllianceMembership.Ensign));
        Assert.Null(SetRank(admiral, other, AllianceMembership.None));
    }

    [Fact]
    public void Whoever_was_let_in_meanwhile_is_not_turned_away()
    {
        Found(admiral, "Wet Paint");
        Update(admiral, requiresApproval: true);
        Join(other);
        Assert.Null(SetRank(admiral, other, AllianceMembership.Ensign));
        Assert.Equal("That has changed meanwhile.", admiral.Ask("/AllianceService/SetMembership",
            ("userId", other.Id), ("allianceMembership", AllianceMembership.None), ("seen", AllianceMembership.Candidate)).Refusal());
        Assert.Equal(AllianceMembership.Ensign, RankOf(other));
    }

    [Fact]
    public void Whoever_waits_at_the_door_of_a_fleet_hears_of_its_end()
    {
        Found(admiral, "Wet Paint");
        Update(admiral, requiresApproval: true);
        Join(other);
        admiral.Ask("/AllianceService/LeaveAlliance");
        Assert.Single(other.All<OvMessage>(), static letter => letter.MessageString.StartsWith("Wet Paint has disbanded"));
    }

    [Fact]
    public void Neighbors_do_not_undo_at_once_what_an_officer_has_decided_and_each_reads_of_it_in_their_language()
    {
        foreach ((Player player, AllianceMembership rank) in new[]
            { (admiral, AllianceMembership.ViceAdmiral), (other, AllianceMembership.Commander) })
            player.Change<OvUser>(user =>
            {
                (user.AllianceId, user.AllianceName, user.AllianceMembership) = (BorrowedLadders, "Borrowed Ladders", rank);
                user.AllianceJoinDate = player.Now.AddDays(-20);
            });
        admiral.Change<OvUser>(static user => user.LanguageKey = "de");
        Assert.Null(SetRank(admiral, other, AllianceMembership.Ensign));
        other.Ask("/UserService/HeartBeat4");
        Assert.Equal(AllianceMembership.Ensign, RankOf(other));
        string name = other.Get<OvUser>().Name;
        Assert.Equal(($"{name} wurde zurückgestuft und ist jetzt Fähnrich.", $"{name} was demoted and is an Ensign now."),
            (News(admiral), News(other)));
        Assert.Single(other.All<OvMessage>(), static letter => letter.MessageString.Contains("has demoted you: you are an Ensign"));
        Wait(TimeSpan.FromDays(1.5));
        other.Ask("/UserService/HeartBeat4");
        Assert.Equal(AllianceMembership.Lieutenant, RankOf(other));

        static string News(Player reader) => reader
            .Ask("/MessageService/ListMessagesForChannelKey", ("channelKey", $"alliance-{BorrowedLadders}"))
            .Descendants("Message").Where(static line => (string?)line.Attribute("ActivityType") == "MembershipChanged")
            .Select(static line => (string)line.Attribute("Message")!).Last();
    }

    private int Starbase => admiral.See(static own => own.World.Find<OvAlliance>(own.Get<OvUser>().AllianceId)!.AllianceShipUserId);

    private Player Captain()
    {
        Player player = Player.AtHome(shipLevel: 5, server);
        player.Change<OvUser>(static user => user.Credits = 100_000);
        return player;
    }

    private void Wait(TimeSpan time)
    {
        admiral.Clock.Move(time);
        other.Clock.Move(time);
    }

    private static void DeleteAccount(Player player)
    {
        string code = (string)player.Ask("/UserService/DeleteAccount").Attribute("code")!;
        Assert.Null(player.Ask("/UserService/ConfirmAccountDeletionCode", ("verificationCode", code)).Refusal());
    }

    private static string? Found(Player player, string name) => player.Found(name).Refusal();

    private static string? Update(Player player, bool requiresApproval = false, int minTrophyRequired = 0, string description = "") =>
        player.Ask("/AllianceService/UpdateAlliance2", ("allianceId", player.Get<OvUser>().AllianceId), ("allianceName", "Wet Paint"),
            ("allianceDescription", description), ("allianceCountryCode", ""), ("allianceSpriteId", player.Get<OvUser>().AllianceSpriteId),
            ("minTrophyRequired", minTrophyRequired), ("minScoreContribution", 0), ("requiresApproval", requiresApproval)).Refusal();

    private int Join(Player player)
    {
        int fleet = admiral.Get<OvUser>().AllianceId;
        Assert.Null(player.Ask("/AllianceService/JoinAlliance", ("allianceId", fleet)).Refusal());
        return fleet;
    }

    private static string? SetRank(Player officer, Player member, AllianceMembership rank) =>
        officer.Ask("/AllianceService/SetMembership", ("userId", member.Id), ("allianceMembership", rank)).Refusal();

    private static AllianceMembership RankOf(Player player) => player.Get<OvUser>().AllianceMembership;

    private static XElement[] MembersOf(Player player) =>
        [.. player.Ask("/AllianceService/ListUsers2", ("allianceId", player.Get<OvUser>().AllianceId), ("skip", 0), ("take", 100))
            .Elements("User")];

    private string? BuyStarbase(CurrencyType currency) =>
        admiral.Ask("/AllianceService/CreateStarbase", ("shipDesignId", 84), ("shipName", "The Drying Room"), ("currencyType", currency))
            .Refusal();

    /// <summary>As the game signs in when its player goes to the starbase.</summary>
    private static XElement Board(Player player) => XElement.Parse(player.See(static own =>
    {
        try
        {
            return Helm.Take(own, 0, "").Write("UserLogin", own.World);
        }
        catch (Refusal refusal)
        {
            return Reply.Refuse(refusal, "UserLogin");
        }
    }));

    private string? Steer(string path, string token, params (string, object)[] values) =>
        admiral.Ask(path, [("accessToken", token), .. values]).Refusal();
}
