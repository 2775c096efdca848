using System.Xml.Linq;
using Orvane.Game.Battle.Service;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Social;

/// <summary>Three players of one server. What all share has one result, also for the one who comes back a week later.</summary>
public sealed class SharedWorldTests : IDisposable
{
    private readonly Interrupted judge = new();
    private readonly RestartingServer server;
    private readonly Player ada, bela, cleo;

    public SharedWorldTests()
    {
        server = new(judge: judge, playersMeet: true);
        ada = Captain();
        bela = Captain();
        cleo = Captain();

        Player Captain()
        {
            Player captain = Player.AtHome(5, server);
            captain.Clock.Move(new DateTime(2026, 4, 28, 12, 0, 0, DateTimeKind.Utc) - captain.Now);
            return captain;
        }
    }

    private Player[] All => [ada, bela, cleo];

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_month_ends_for_all_as_they_stood_at_midnight()
    {
        foreach ((Player player, int trophies) in All.Zip([8000, 7950, 7900]))
        {
            player.Change<OvUser>(user => user.Trophy = trophies);
            Results(player);
        }
        Wait(TimeSpan.FromDays(4));
        Assert.Equal(["1"], Results(ada));
        // Whoever is away has lost as much by then as the others.
        int[] trophiesLeft = [.. All.Select(static player => player.Get<OvUser>().Trophy)];
        Assert.Equal(trophiesLeft.OrderDescending(), trophiesLeft);
        Assert.True(trophiesLeft[0] < 7900);
        Assert.Equal(["2"], Results(bela));
        AWeekLater(() => Assert.Equal(["3"], Results(cleo)));
        Assert.Equal(trophiesLeft, All.Select(static player => player.Get<OvUser>().Trophy));

        static string[] Results(Player player) => [.. player.Ask("/MessageService/ListImportantMessagesForUser").Descendants("Message")
            .Where(static message => (string?)message.Attribute("ActivityType") == "Reward")
            .Select(static message => ((string)message.Attribute("Argument")!).Split('"')[^2])];
    }

    [Fact]
    public void All_see_one_board_however_strong_their_own_opponents_are()
    {
        for (int i = 0; i < 20; i++) ada.Do(static own => Matchmaking.Follow(own, OutcomeType.AttackerWon));
        Assert.Equal(Board(ada), Board(bela));

        static string[] Board(Player player) => [.. player.Ask("/LadderService/ListUsersByRanking", ("from", 1), ("to", 100))
            .Descendants("User").Select(static user => $"{user.Attribute("Id")} {user.Attribute("Trophy")}")];
    }

    [Fact]
    public void A_vote_has_one_result()
    {
        DateTime asked = ada.Now;
        int question = ada.See(static own => own.World.Tables.All<MissionDesign>().First(mission =>
            mission.IsVotingMission && mission.AvailableFrom <= own.Now && own.Now < mission.AvailableTo).MissionDesignId);
        foreach ((Player player, int option) in All.Zip([0, 1, 1]))
            player.Do(own => Ballots.Cast(own, Design(own), Options(own)[option]));
        Assert.Single(All.Select(Counts).Distinct());
        DateTime end = ada.See(own => Design(own).AvailableTo);
        Wait(end - ada.Now + TimeSpan.FromMinutes(1));
        string counted = Counts(ada);
        Assert.Equal(counted, Counts(bela));
        Assert.Equal(Winner(ada), Winner(bela));
        // Also when somebody has left who had a voice.
        int? winner = Winner(ada);
        bela.Do(static own => own.World.Forget(own));
        AWeekLater(() => Assert.Equal(winner, Winner(cleo)));

        // The same question has another date by then.
        MissionDesign Design(LocalServer.Player own) => own.World.Tables.At(asked).Find<MissionDesign>(question)!;
        OvMissionEvent[] Options(LocalServer.Player own) =>
            [.. Design(own).MissionEvents.Where(static step => step.MissionEventType == MissionEventType.Votes)];
        string Counts(Player player) => player.See(own =>
            string.Join(' ', Ballots.Of(own, Design(own)).OfType<VoteResult>().Select(static result => result.TotalVotes)));
        int? Winner(Player player) => player.See(own => Ballots.WinnerOf(own, Design(own))?.MissionEventId);
    }

    [Fact]
    public void A_starbase_is_robbed_once_however_many_members_come_back_at_that_moment()
    {
        ada.FoundStarbase("Wet Paint");
        Wait(ada.Now - bela.Now, bela, cleo);
        foreach (Player member in new[] { bela, cleo })
        {
            member.Ask("/AllianceService/JoinAlliance", ("allianceId", ada.Get<OvUser>().AllianceId));
            member.Ask("/UserService/HeartBeat4");
        }
        Wait(TimeSpan.FromDays(5));
        // The others come while the first one's battle is still being fought.
        judge.Meanwhile = () => bela.ComeBack();
        ada.ComeBack();
        string[] news = News(ada);
        Assert.NotEmpty(news);
        Assert.Equal(news.Distinct(), news);
        Assert.Equal(news, News(bela));
        AWeekLater(() => Assert.Equal(news, News(cleo).Take(news.Length)));

        static string[] News(Player player) => [.. player.Ask("/AllianceService/ListUsers2",
                ("allianceId", player.Get<OvUser>().AllianceId), ("skip", 0), ("take", 1)).Descendants("Message")
            .Select(static line => (string)line.Attribute("Message")!)
            .Where(static line => line.Contains("our starbase", StringComparison.Ordinal))];
    }

    /// <summary>The last one was away until then.</summary>
    private void AWeekLater(Action happens)
    {
        Wait(TimeSpan.FromDays(7));
        happens();
    }

    private void Wait(TimeSpan time, params Player[] players)
    {
        foreach (Player player in players.Length > 0 ? players : All) player.Clock.Move(time);
    }

    /// <summary>Something happens once while it thinks.</summary>
    private sealed class Interrupted : IBattleJudge
    {
        private readonly BattleJudge judge = new();
        private Action? meanwhile;

        public Action Meanwhile { set => meanwhile = value; }

        public BattleVerdict Judge(OvBattle battle)
        {
            Interlocked.Exchange(ref meanwhile, null)?.Invoke();
            return judge.Judge(battle);
        }

        public IReadOnlyList<OvObject> StateAt(OvBattle battle, int frame) => judge.StateAt(battle, frame);
    }
}
