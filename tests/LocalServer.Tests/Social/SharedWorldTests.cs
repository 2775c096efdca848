using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Missions;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Social;

/// <summary>What all share has one result, also for the one who comes back a week later.</summary>
public sealed class SharedWorldTests : IDisposable
{
    private static readonly TimeSpan week = TimeSpan.FromDays(7);

    private readonly SharedWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_month_ends_for_all_as_they_stood_at_midnight()
    {
        foreach ((Player player, int trophies) in world.All.Zip([8000, 7950, 7900]))
        {
            player.Change<OvUser>(user => user.Trophy = trophies);
            Results(player);
        }
        world.Wait(TimeSpan.FromDays(4));
        Assert.Equal(["1"], Results(world.Ada));
        // Whoever is away has lost as much by then as the others.
        int[] trophiesLeft = [.. world.All.Select(static player => player.Get<OvUser>().Trophy)];
        Assert.Equal(trophiesLeft.OrderDescending(), trophiesLeft);
        Assert.True(trophiesLeft[0] < 7900);
        Assert.Equal(["2"], Results(world.Bela));
        world.Wait(week);
        Assert.Equal(["3"], Results(world.Cleo));
        Assert.Equal(trophiesLeft, world.All.Select(static player => player.Get<OvUser>().Trophy));

        static string[] Results(Player player) => [.. player.Ask("/MessageService/ListImportantMessagesForUser").Descendants("Message")
            .Where(static message => (string?)message.Attribute("ActivityType") == "Reward")
            .Select(static message => ((string)message.Attribute("Argument")!).Split('"')[^2])];
    }

    [Fact]
    public void All_see_one_board_however_strong_their_own_opponents_are()
    {
        for (int i = 0; i < 20; i++) world.Ada.Do(static own => Matchmaking.Follow(own, OutcomeType.AttackerWon));
        Assert.Equal(Board(world.Ada), Board(world.Bela));

        static string[] Board(Player player) => [.. player.Ask("/LadderService/ListUsersByRanking", ("from", 1), ("to", 100))
            .Descendants("User").Select(static user => $"{user.Attribute("Id")} {user.Attribute("Trophy")}")];
    }

    [Fact]
    public void A_vote_has_one_result()
    {
        DateTime asked = world.Ada.Now;
        int question = world.Ada.See(static own => own.World.Tables.All<MissionDesign>().First(mission =>
            mission.IsVotingMission && mission.AvailableFrom <= own.Now && own.Now < mission.AvailableTo).MissionDesignId);
        foreach ((Player player, int option) in world.All.Zip([0, 1, 1]))
            player.Do(own => Ballots.Cast(own, Design(own), Options(own)[option]));
        Assert.Single(world.All.Select(Counts).Distinct());
        DateTime end = world.Ada.See(own => Design(own).AvailableTo);
        world.Wait(end - world.Ada.Now + TimeSpan.FromMinutes(1));
        string counted = Counts(world.Ada);
        Assert.Equal(counted, Counts(world.Bela));
        Assert.Equal(Winner(world.Ada), Winner(world.Bela));
        // Also when somebody has left who had a voice.
        int? winner = Winner(world.Ada);
        world.Bela.Do(static own => own.World.Forget(own));
        world.Wait(week);
        Assert.Equal(winner, Winner(world.Cleo));

        // The same question has another date by then.
        MissionDesign Design(LocalServer.Player own) => own.World.Tables.At(asked).Find<MissionDesign>(question)!;
        OvMissionEvent[] Options(LocalServer.Player own) =>
            [.. Design(own).MissionEvents.Where(static step => step.MissionEventType == MissionEventType.Votes)];
        string Counts(Player player) => player.See(own =>
            string.Join(' ', Ballots.Of(own, Design(own)).OfType<VoteResult>().Select(static result => result.TotalVotes)));
        int? Winner(Player player) => player.See(own => Ballots.WinnerOf(own, Design(own))?.MissionEventId);
    }

    [Fact]
    public void A_running_game_hears_of_a_friends_new_trophies()
    {
        Assert.Null(world.Ada.Ask("/UserService/AddFriend2", ("friendUserId", world.Bela.Id)).Refusal());
        Assert.Null(world.Bela.Ask("/UserService/AcceptFriendRequest", ("friendUserId", world.Ada.Id)).Refusal());
        int known = world.Bela.See(static own => own.World.ChangesFor(own).Until);
        world.Ada.Do(static own => Booking.ChangeTrophies(own, 30));
        Assert.Single(world.Bela.Ask("/UserService/ListChanges", ("since", known), ("known", known)).Elements("Friend"));
    }

    [Fact]
    public async Task A_starbase_is_robbed_once_however_many_members_come_back_at_that_moment()
    {
        world.Ada.FoundStarbase("Wet Paint");
        foreach (Player member in new[] { world.Bela, world.Cleo })
        {
            member.Clock.Move(world.Ada.Now - member.Now);
            member.Ask("/AllianceService/JoinAlliance", ("allianceId", world.Ada.Get<OvUser>().AllianceId));
            member.Ask("/UserService/HeartBeat4");
        }
        world.Wait(TimeSpan.FromDays(5));
        // The others come while the first one's battle is still being fought. Where one runs at a time, theirs waits for its end.
        Task others = Task.CompletedTask;
        TimeSpan longest = SlowWork.Most > 1 ? Timeout.InfiniteTimeSpan : TimeSpan.FromSeconds(1);
        world.Meanwhile = () => (others = Task.Run(world.Bela.ComeBack)).Wait(longest);
        world.Ada.ComeBack();
        await others;
        string[] news = News(world.Ada);
        Assert.NotEmpty(news);
        Assert.Equal(news.Distinct(), news);
        Assert.Equal(news, News(world.Bela));
        world.Wait(week);
        Assert.Equal(news, News(world.Cleo).Take(news.Length));

        static string[] News(Player player) => [.. player.Ask("/AllianceService/ListUsers2",
                ("allianceId", player.Get<OvUser>().AllianceId), ("skip", 0), ("take", 1)).Descendants("Message")
            .Select(static line => (string)line.Attribute("Message")!)
            .Where(static line => line.Contains("our starbase", StringComparison.Ordinal))];
    }
}
