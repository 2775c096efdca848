using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Rivals;

/// <summary>A fleet of neighbors through a month, as its only player sees it.</summary>
public sealed class FleetMonthTests
{
    private const int Battles = 1002, Loans = 1003;

    private Player player = Player.AtHome(shipLevel: 3);

    [Fact]
    public void Neighbors_and_players_do_the_tasks_of_a_month_together()
    {
        Join(4);
        MoveTo(2, 1);
        Assert.Equal(0, Progress());
        MoveTo(2, 10);
        int before = Progress();
        Assert.InRange(before, 10, 60);
        Assert.Equal(before, Progress());

        Assert.Null(player.Finalise(player.Meet(), OutcomeType.AttackerWon, hp: 900).Refusal());
        Assert.Equal(before + 1, Progress());
        Assert.Equal("This task isn't done yet.", player.Ask("/TaskService/CollectTaskCompletion", ("taskDesignId", Battles)).Refusal());
        // They come in time when the others help.
        Reach(Battles);
        int supplies = Supplies();
        int points = player.Get<OvUser>().Points;
        Assert.Null(player.Ask("/TaskService/CollectTaskCompletion", ("taskDesignId", Battles)).Refusal());
        Assert.Equal((150, 1), (Supplies() - supplies, player.Get<OvUser>().Points - points));
        MoveTo(3, 1);
        Assert.Equal(0, Progress());

        // Another test's player may have changed the fleet.
        int Supplies() => player.See(static own => KeptFleets.Find(own.World, 4) is { } kept
            ? own.World.Player(kept.AllianceShipUserId).Get<OvUser>().Credits : FleetStores.Of(own.World, 4).SupplyQuantity);
    }

    [Fact]
    public void Who_waits_to_be_let_in_collects_nothing_of_what_the_fleet_has_done()
    {
        Join(5);
        MoveTo(2, 10);
        Progress();
        Reach(Battles);
        player.Change<OvUser>(static user => user.AllianceMembership = AllianceMembership.Candidate);
        Assert.Equal("This task isn't done yet.", player.Ask("/TaskService/CollectTaskCompletion", ("taskDesignId", Battles)).Refusal());
    }

    /// <summary>On their last visit the clock may have been behind.</summary>
    [Theory]
    [InlineData(6, 3)]
    [InlineData(5, 6)]
    [InlineData(3, 3, 5)]
    public void What_a_member_forgot_to_collect_comes_once_by_letter(int fleet, int month, int daysBehind = 0)
    {
        Join(fleet);
        MoveTo(2, 1);
        player.ComeBack();
        Progress();
        Reach(Battles);
        Reach(Loans);
        Assert.Null(player.Ask("/TaskService/CollectTaskCompletion", ("taskDesignId", Battles)).Refusal());
        player.Clock.Move(TimeSpan.FromDays(-daysBehind));
        player.ComeBack();
        Progress();
        MoveTo(month, 1);
        for (int i = 0; i < 2; i++) Progress();
        string[] letters = [.. player.All<OvMessage>().Select(static letter => letter.MessageString)];
        Assert.Single(letters, "\"Anybody Got a Spare\": it is still yours.");
        Assert.DoesNotContain("\"A Hundred Handshakes\": it is still yours.", letters);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(32, 20)]
    public void A_fleet_keeps_what_it_has_reached_when_a_member_comes_with_a_clock_that_is_behind(params int[] visits)
    {
        Join(8);
        MoveTo(2, 2);
        player.ComeBack();
        Progress();
        Reach(Battles);
        int reached = Progress();
        foreach (int days in visits)
            foreach (int move in new[] { -days, days })
            {
                player.Clock.Move(TimeSpan.FromDays(move));
                player.ComeBack();
                Progress();
            }
        Assert.Equal(reached, Progress());
        Assert.Null(player.Ask("/TaskService/CollectTaskCompletion", ("taskDesignId", Battles)).Refusal());
    }

    [Fact]
    public void Whoever_leaves_takes_along_what_their_fleet_has_reached_with_them()
    {
        Join(6);
        MoveTo(2, 1);
        Progress();
        Reach(Battles);
        for (int i = 0; i < 2; i++) player.Ask("/AllianceService/LeaveAlliance");
        Assert.Single(player.All<OvMessage>(), static letter => letter.MessageString == "\"A Hundred Handshakes\": it is still yours.");
    }

    [Fact]
    public void A_fleet_hears_of_its_division_when_the_finals_begin_and_of_its_prize_when_they_end()
    {
        Join(7);
        MoveTo(2, 10);
        Assert.Empty(News());
        MoveTo(2, 24);
        Assert.Equal([ActivityType.AllianceQualified], News());
        Assert.Equal([ActivityType.AllianceQualified], News());
        MoveTo(3, 2);
        // By then nobody is told any more that the finals have begun.
        Assert.Equal([ActivityType.Actioned, ActivityType.Reward, ActivityType.Reward], News());
        Assert.All(player.All<OvMessage>().Where(static news => news.ActivityType == ActivityType.Reward),
            static news => Assert.NotEmpty(news.ActivityArgument));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_leaves_their_fleet_or_is_dismissed_as_a_month_begins_has_its_prize(bool isDismissed)
    {
        Join(7);
        MoveTo(2, 24);
        News();
        MoveTo(3, 1);
        if (!isDismissed) player.Ask("/AllianceService/LeaveAlliance");
        else player.Do(static own => Members.Promote(own.World, Members.Neighbors(own.World, 7).First(), own.Get<OvUser>(),
            AllianceMembership.None));
        Assert.Equal(0, player.Get<OvUser>().AllianceId);
        Assert.Equal([ActivityType.Actioned, ActivityType.Reward, ActivityType.Reward], News());
    }

    /// <summary>One who has only asked to join brings a fleet nothing yet.</summary>
    [Fact]
    public void The_years_boards_count_a_fleets_stars_as_those_of_its_captains()
    {
        Join(4);
        MoveTo(2, 24);
        News();
        player.Do(static own => own.WinStars(100));
        MoveTo(4, 2);
        News();
        Join(4, AllianceMembership.Candidate);
        XElement[] captains = Board("/LadderService/ListUsersByChampionshipScoreRanking", "User"),
            fleets = Board("/AllianceService/ListAlliancesByChampionshipScoreRanking", "Alliance");
        Assert.Contains(captains, captain => (int)captain.Attribute("Id")! == player.Id && Stars(captain) >= 100);
        foreach (XElement fleet in fleets)
        {
            int id = (int)fleet.Attribute("AllianceId")!;
            XElement[] members = [.. captains.Where(captain => (int?)captain.Attribute("AllianceId") == id
                && Enum.Parse<AllianceMembership>((string)captain.Attribute("AllianceMembership")!) >= AllianceMembership.Ensign)];
            Assert.Equal((members.Length, members.Sum(Stars)), ((int)fleet.Attribute("NumberOfMembers")!, Stars(fleet)));
        }
        Assert.True(Stars(fleets[0]) > 0);

        static int Stars(XElement place) => (int?)place.Attribute("ChampionshipScore") ?? 0;
        XElement[] Board(string path, string place) => [.. player.Ask(path, ("from", 1), ("to", 500)).Descendants(place)];
    }

    [Theory]
    [InlineData(10, "ListAlliancesByRanking")]
    [InlineData(24, "ListAlliancesWithDivision")]
    public void A_fleet_has_the_place_on_its_own_page_that_it_has_on_the_months_board(int day, string board)
    {
        Join(0, AllianceMembership.None);
        MoveTo(2, day);
        // Others have no stars either, and fewer trophies.
        Assert.Null(player.Found($"Fleet {player.Id}").Refusal());
        int[] fleets = [.. player.Ask($"/AllianceService/{board}", ("skip", 0), ("take", 100)).Descendants("Alliance")
            .Select(static fleet => (int)fleet.Attribute("AllianceId")!)];
        Assert.Equal(Enumerable.Range(1, fleets.Length),
            player.See(own => fleets.Select(fleet => FleetBoards.Find(own.World, fleet)!.Ranking).ToArray()));
    }

    [Fact]
    public void A_fleet_that_a_player_has_joined_rises_when_it_comes_first()
    {
        // A month ends for all fleets at once.
        using RestartingServer server = new();
        player = Player.AtHome(3, server);
        Join(6);
        MoveTo(2, 24);
        News();
        player.Do(static own => own.WinStars(5000));
        MoveTo(3, 2);
        News();
        Assert.Contains(player.All<OvMessage>(),
            static news => news.MessageString.EndsWith(": place 1 in Dog Watch. From now on: Second Watch", StringComparison.Ordinal));
        Assert.Equal(2, player.See(static own => FleetBoards.DivisionOf(own.World, 6)));
        // Another one goes down for it: each division keeps the ranks that it covers.
        Assert.Equal([2, 2, 2], player.See(static own =>
            Enumerable.Range(1, 3).Select(division => FleetBoards.Placed(own.World, own.Now)[division].Count()).ToArray()));
    }

    [Fact]
    public void Whoever_joins_on_the_last_evening_has_no_part_in_the_fleets_prize()
    {
        Join(7);
        MoveTo(2, 28);
        News();
        Join(7);
        player.Clock.Move(TimeSpan.FromDays(3));
        Assert.Single(News(), ActivityType.Reward);
    }

    [Fact]
    public void Members_win_stars_for_their_fleet_in_the_finals_so_many_times_a_day()
    {
        const string Search = "/BattleService/CreateStarBattle2";
        Join(7);
        MoveTo(2, 10);
        Assert.Equal("Your fleet is in no division of the finals.", player.Ask(Search).Refusal());
        MoveTo(2, 24);
        int attempts = player.See(static own => own.World.Setting.TournamentBonusScore);
        for (int fought = 0; fought < attempts; fought++)
        {
            OvBattle offer = player.Ask(Search).Battle();
            if (fought == 0) Assert.Equal(DivisionOf(7), DivisionOf(offer.DefendingOvUser!.AllianceId));
            Assert.Equal(fought, player.Get<OvUser>().ServerTournamentBonusScore);
            int stars = player.Get<OvUser>().AllianceScore;
            Assert.Null(player.Finalise(player.Accept(offer), OutcomeType.AttackerWon, hp: 900).Refusal());
            Assert.Equal(stars + offer.AttackerWinScoreResult, player.Get<OvUser>().AllianceScore);
            int level = player.See(own => Matchmaking.LevelOf(own.World, offer.DefendingUserId));
            Assert.Equal(10 + 2 * level, offer.AttackerWinScoreResult);
        }
        Assert.Equal("You have used all attempts of today.", player.Ask(Search).Refusal());
        MoveTo(2, 25);
        Assert.Null(player.Ask(Search).Refusal());
        player.Change<OvUser>(user => user.ServerTournamentBonusScore = attempts);
        player.Ask("/AllianceService/LeaveAlliance");
        Assert.Equal(0, player.Get<OvUser>().ServerTournamentBonusScore);

        int DivisionOf(int fleet) => player.See(own => FleetBoards.DivisionOf(own.World, fleet));
    }

    private void Join(int fleet, AllianceMembership rank = AllianceMembership.Ensign)
    {
        OvUser user = player.Get<OvUser>();
        user.AllianceId = fleet;
        user.AllianceMembership = rank;
        user.AllianceJoinDate = player.Now;
        player.Save(user);
    }

    /// <summary>Of the year after the one in which they joined.</summary>
    private void MoveTo(int month, int day) =>
        player.Clock.Move(new DateTime(player.Get<OvUser>().AllianceJoinDate.Year + 1, month, day) - player.Now);

    private void Reach(int design) => player.Do(own =>
    {
        AllianceTask task = FleetTasks.Of(own).Single(task => task.TaskDesignId == design);
        task.ProgressValue = task.TaskDesign!.ObjectiveAmount;
        own.World.Save(task);
    });

    private int Progress() =>
        (int)player.Ask("/TaskService/ListTasksOfAUser").Element("AllianceTasks")!.Elements()
            .Single(static task => (int)task.Attribute("TaskDesignId")! == Battles).Attribute("ProgressValue")!;

    private ActivityType[] News()
    {
        player.Ask("/MessageService/ListImportantMessagesForUser");
        return [.. player.All<OvMessage>().Where(static news => news.MessageType == MessageType.Tournament)
            .Select(static news => news.ActivityType)];
    }
}
