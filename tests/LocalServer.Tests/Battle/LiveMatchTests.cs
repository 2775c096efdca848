/*
 * Lets two captains of one shared world, Ada and Bela, search for each other in the AI challenge
 * and checks when they meet, wait, or get a made-up opponent. The constructor moves the world to
 * that challenge and enters both. Match then has Ada search first and wait, so that Bela's search
 * creates the battle; both report their loading through Load, and only at 100 percent each can it
 * be finalised. Time passes only through world.Wait, which decides whose search or heartbeat is
 * still fresh.
 */
using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Enums;
using Orvane.ServerTests.Social;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Battle;

/// <summary>Two captains who look for an opponent in the live challenge at the same time.</summary>
public sealed class LiveMatchTests : IDisposable
{
    /// <summary>
    /// Load returns this to the captain who stayed.
    /// </summary>
    private const string Left = "This opponent has left. Please look for another one.";

    private readonly SharedWorld world = new();
    private readonly int challenge;

    public LiveMatchTests()
    {
        while (OpenNow().ChallengeType != ChallengeType.AI) world.Wait(TimeSpan.FromDays(7));
        challenge = OpenNow().ChallengeDesignId;
        foreach (Player player in world.All)
        {
            // The weeks of waiting have made the heartbeats old. A search waits for others only
            // while somebody has been seen lately, so both must look present.
            player.Change<OvUser>(user => user.LastHeartBeatDate = player.Now);
            Assert.Null(Ask(player, "JoinChallenge2").Refusal());
        }

        ChallengeDesign OpenNow() => world.Ada.See(static own => own.World.Tables.All<ChallengeDesign>()
            .First(design => design.StartDate <= own.Now && own.Now < design.EndDate));
    }

    private Player Ada => world.Ada;
    private Player Bela => world.Bela;

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void They_fight_the_same_battle_and_it_counts_once_for_each(bool isDefenderFirst)
    {
        OvBattle battle = Match();
        // Ada waited and defends, Bela came second and attacks.
        Assert.Equal((true, Bela.Id, Ada.Id), (battle.IsLive, battle.AttackingUserId, battle.DefendingUserId));
        Assert.Equal(battle.Serialize(), Ada.Ask("/BattleService/GetLiveAIBattle", ("battleId", battle.BattleId)).Battle().Serialize());
        Load(Bela, battle, 100);
        Load(Ada, battle, 60);
        // Bela is at 100 but Ada only at 60, so the battle can't be ended yet.
        Assert.Equal("This battle hasn't begun yet.", Ada.Finalise(battle, OutcomeType.DefenderWon, 100).Refusal());
        Load(Ada, battle, 100);

        // Whoever closes their window brings it to its end at the next start.
        Assert.All([Ada, Bela], player => Assert.Equal(battle.BattleId, player.See(static own => Battles.Unfinished(own)?.BattleId)));

        // The game was renewed meanwhile, so the battle is judged by the new rules.
        int rules = Bela.Get<Recording>(battle.BattleId).RulebookId;
        // The id is spoilt on purpose: after the battle is judged, the recording must carry the
        // value read above again.
        Bela.Change<Recording>(static recording => recording.RulebookId = -1, battle.BattleId);

        // Whatever a changed game tells and commands, the ships' own orders decide.
        Assert.Null(Bela.Send("/BattleService/UpdateManualCommands?", battle.BattleId, "<UserCommands/>").Refusal());
        // Each claims victory for themselves, and the first one reports twice. All three reports
        // are accepted, but they must lead to one result.
        foreach (Player player in isDefenderFirst ? [Ada, Bela, Ada] : (Player[])[Bela, Ada, Bela])
            Assert.Null(player.Finalise(battle, player == Ada ? OutcomeType.DefenderWon : OutcomeType.AttackerWon, 100).Refusal());
        Assert.Equal(("", rules), Bela.Get<Recording>(battle.BattleId) is var kept ? (kept.Commands, kept.RulebookId) : default);
        OutcomeType outcome = Bela.Get<OvBattle>(battle.BattleId).OutcomeType;
        Assert.Contains(outcome, new[] { OutcomeType.AttackerWon, OutcomeType.DefenderWon });
        // If the attacker won, Bela has (1, 0) and Ada (0, 1), otherwise the reverse. The repeated
        // report would show here as a second win or loss.
        Assert.Equal(outcome == OutcomeType.AttackerWon ? ((1, 0), (0, 1)) : ((0, 1), (1, 0)), (Score(Bela), Score(Ada)));
        foreach (Player player in (Player[])[Ada, Bela])
            Assert.Equal($"{battle.BattleId}", (string?)player.Ask("/BattleService/ListPvPAndLLPvPBattles", ("take", 9), ("skip", 0))
                .Element("Battle")?.Attribute("BattleId"));
        // The next search is a new one.
        Assert.Null(Search(Ada));
    }

    [Fact]
    public void Whoever_finds_nobody_for_some_seconds_meets_a_made_up_opponent()
    {
        Assert.Null(Search(Ada));
        world.Wait(TimeSpan.FromSeconds(4));
        Assert.Null(Search(Ada));
        // Four seconds were too few, and eight are enough.
        world.Wait(TimeSpan.FromSeconds(4));
        Assert.False(Search(Ada)!.IsLive);
        // Ada looks for nobody any more, and nobody else plays.
        world.Wait(TimeSpan.FromMinutes(3));
        Assert.False(Search(Bela)!.IsLive);
    }

    [Fact]
    public void Whoever_comes_home_from_their_starbase_does_not_wait_for_it()
    {
        // Long enough for Bela to count as gone, so that only the starbase added next has a fresh
        // heartbeat.
        world.Wait(TimeSpan.FromMinutes(3));
        Ada.See(static own => own.World.Welcome(
            new() { Name = "The Drying Room", UserType = UserType.UserTypeAlliance, LastHeartBeatDate = own.Now }));
        // If the starbase counted as a captain, this first search would wait and return no battle.
        Assert.False(Search(Ada)!.IsLive);
    }

    [Fact]
    public void An_offer_that_a_game_left_by_ending_is_not_handed_out_again()
    {
        // Ada is the defender and Bela the attacker, so both sides of an offer are tried.
        foreach (Player ended in (Player[])[Ada, Bela])
        {
            OvBattle battle = Match();
            Player left = ended == Ada ? Bela : Ada;
            Load(left, battle, 100);
            // A search made at once would get the same battle back, as a repeated notice. After 20
            // seconds of silence the offer has lapsed.
            world.Wait(TimeSpan.FromSeconds(20));
            Assert.Null(Search(ended));
            Assert.Equal(Left, Load(left, battle, 100));
            // Clears both searches, so that the next round's Match begins with nobody waiting.
            foreach (Player player in (Player[])[ended, left]) Ask(player, "CancelChallengeBattle");
        }
    }

    [Fact]
    public void Nobody_is_kept_waiting_for_a_captain_who_has_left()
    {
        Assert.Null(Search(Ada));
        world.Wait(TimeSpan.FromSeconds(10));
        // Ada's game asks no more.
        Assert.Null(Search(Bela));
        // Otherwise Ada's first search in Match would meet the waiting Bela at once.
        Ask(Bela, "CancelChallengeBattle");
        foreach (Player leaving in (Player[])[Ada, Bela])
        {
            OvBattle battle = Match();
            Player left = leaving == Ada ? Bela : Ada;
            // A notice that was lost is made up for.
            Assert.Equal(battle.BattleId, Search(Ada)!.BattleId);
            Load(left, battle, 100);
            // A report without a percentage means that the captain is leaving.
            Load(leaving, battle, null);
            Assert.Equal(Left, Load(left, battle, 100));
            Ask(left, "CancelChallengeBattle");
            Ask(leaving, "CancelChallengeBattle");
        }
        // A battle broken off while loading is neither a win nor a loss for either side.
        Assert.Equal(((0, 0), (0, 0)), (Score(Ada), Score(Bela)));
    }

    private static (int Wins, int Losses) Score(Player player) =>
        player.Get<OvUser>() is var user ? (user.ChallengeWins, user.ChallengeLosses) : default;

    /// <summary>
    /// The order matters: the first search must find nobody, and the second one gets the battle.
    /// </summary>
    private OvBattle Match()
    {
        Assert.Null(Search(Ada));
        return Search(Bela)!;
    }

    /// <summary>
    /// Null means that the search was accepted and goes on; a refusal fails the test here, so the
    /// two can't be mixed up.
    /// </summary>
    private OvBattle? Search(Player player)
    {
        XElement reply = Ask(player, "CreateChallengeBattle");
        Assert.Null(reply.Refusal());
        return reply.Element("Battle") == null ? null : reply.Battle();
    }

    /// <summary>
    /// Leaves the percentage out altogether when it is null, and returns the refusal, or null if
    /// there was none.
    /// </summary>
    private static string? Load(Player player, OvBattle battle, int? percent) => player.Ask("/ChallengeService/UpdateLoadingPercentage",
        [("battleId", battle.BattleId), .. percent is { } loaded ? [("loadingPercentage", loaded)] : Array.Empty<(string, object)>()])
        .Refusal();

    private XElement Ask(Player player, string request) => player.Ask($"/ChallengeService/{request}", ("challengeDesignId", challenge));
}
