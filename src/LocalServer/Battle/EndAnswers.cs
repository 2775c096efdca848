using System.ComponentModel.DataAnnotations;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.BattleReports;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Payloads;

namespace Orvane.LocalServer;

/// <summary>What a game tells of the battle that it shows: the player's commands while it runs, and how it ended.</summary>
internal static class EndAnswers
{
    /// <summary>The longest text of a report, in letters.</summary>
    private const int LongestReport = 1_000_000;

    /// <summary>Comes again and again with all commands so far, so that the battle can go on after a crash.</summary>
    [Serves("/BattleService/UpdateManualCommands")]
    private static Reply KeepCommands(Player player, int battleId, [MaxLength(LongestReport)] BattleReportRequestApi report)
    {
        Commands.Read(report.manualCommands);
        if (player.Get<OvBattle>(battleId) is not { OutcomeType: OutcomeType.Playing } battle) return new();
        MissionAnswers.BeginFight(player, battle);
        SaveCommands(player, battle, report.manualCommands);
        return new();
    }

    /// <summary>What the game tells is a claim; the judge fights the battle again. Whoever asks twice hears the same.</summary>
    [Serves("/BattleService/FinaliseBattle14", ChecksItself = true)]
    private static Reply Finalise(Player player, int battleId, OutcomeType clientOutcomeType, int clientEndFrame, int attackingShipHp,
        string checksum, string accessToken,
        [MaxLength(LongestReport)] BattleReportRequestApi report, string clientResultString = "") =>
        End(player, battleId, new(clientOutcomeType, clientEndFrame, attackingShipHp) { Survivors = clientResultString }, checksum,
            accessToken, report, static player => player);

    /// <summary>Ends a battle of the ship that the player has in a game of the league.</summary>
    [Serves("/WebApi/BattleService/FinaliseLeagueBattle", Root = "FinaliseBattle", ChecksItself = true)]
    [Serves("/WebApi/BattleService/FinaliseBrawlBattle", Root = "FinaliseBattle", ChecksItself = true)]
    private static Reply FinaliseLeague(Player player, int gameTypeInt, int battleId, OutcomeType clientOutcomeType, int clientEndFrame,
        int attackingShipHp, string checksum,
        string accessToken, [MaxLength(LongestReport)] BattleReportRequestApi report) =>
        End(player, battleId, new(clientOutcomeType, clientEndFrame, attackingShipHp), checksum, accessToken, report,
            player => player.In(gameTypeInt));

    /// <summary>Game and server sum up the tables by which the battle was fought.</summary>
    public static bool HasSameTables(World world, OvBattle battle, int shipHp, int endFrame, string checksum, string accessToken)
    {
        ChecksumKeys keys = world.Options.Checksums;
        string text = DesignChecksum.TextOf(battle, shipHp, endFrame, accessToken, keys.Key,
            world.Tables.All<MissileDesign>(), world.Tables.All<CharacterDesign>(), world.Tables.All<RoomDesign>());
        return Checksums.IsOfText(checksum, text, keys);
    }

    /// <summary>
    /// Nobody commands where a challenge leaves the ships to their orders. A battle that was under way when the rules changed goes on by
    /// the new ones.
    /// </summary>
    private static void SaveCommands(Player player, OvBattle battle, string commands)
    {
        string kept = battle.ChallengeDesign is { IsManualCommandEnabled: false } ? "" : commands;
        player.World.OwnerOf(battle).Change<Recording>(battle.BattleId,
            recording => (recording.Commands, recording.RulebookId) = (kept, Rulebook.Of(player.World).RulebookId));
    }

    private static Reply End(Player player, int battleId, Claim claim, string checksum, string accessToken, BattleReportRequestApi report,
        Func<Player, Player> captain)
    {
        OvBattle battle = Battles.FoughtBy(player, battleId) ?? throw new Refusal(World.Missing);
        if (battle.OutcomeType == OutcomeType.Waiting) throw new Refusal("This battle hasn't begun yet.");
        if (battle.HasEnded()) return Show(captain(player), battle);
        if (!HasSameTables(player.World, battle, claim.Hp, claim.EndFrame, checksum, accessToken))
            throw new Refusal("Your game is older than the server. Please start it anew.");
        if (battle.IsExpedition) return End(player, battle, claim, report.manualCommands);
        Commands.Check(Battles.Whole(player.World, battle), report.manualCommands);
        SaveCommands(player, battle, report.manualCommands);
        if (battle.IsLive && battle.DefendingUserId == player.Id)
            (battle.DefendingClientOutcomeType, battle.DefendingClientEndFrame) = (claim.Outcome, claim.EndFrame);
        else (battle.ClientOutcomeType, battle.ClientEndFrame) = (claim.Outcome, claim.EndFrame);
        player.World.Save(battle);
        if (Judging.Of(player.World, battle) is not { } judging) return Book(player, claim.Believe(report.battleReport));
        return player.Later(judging.Judge, Book);

        // Meanwhile the game may have asked once more, or that of the other captain.
        Reply Book(Player player, BattleVerdict verdict)
        {
            OvBattle battle = Battles.FoughtBy(player, battleId) ?? throw new Refusal(World.Missing);
            if (!battle.HasEnded()) BookForOwner(player.World.OwnerOf(battle), battle, verdict);
            return Show(captain(player), battle);
        }
    }

    /// <summary>A fight of crew that somebody has won is fought again. One without a seed began before that was possible.</summary>
    private static Reply End(Player player, OvBattle battle, Claim claim, string commands)
    {
        int[] fighters = Expeditions.FightersOf(player, battle, commands);
        SaveCommands(player, battle, commands);
        if (claim.Outcome != OutcomeType.AttackerWon || battle.RandomSeed == 0 || Judging.Of(player.World, battle) is not { } judging)
            return Book(player, claim.Outcome, [.. claim.Survivors.Split(',').Select(WireNumbers.ToNumber).Where(static id => id != 0)]);
        return player.Later(judging.Judge, (player, verdict) => Book(player, verdict.Outcome, [.. fighters.Except(verdict.Fallen)]));

        Reply Book(Player player, OutcomeType outcome, int[] standing)
        {
            OvBattle ended = player.Get<OvBattle>(battle.BattleId);
            if (!ended.HasEnded()) Expeditions.End(player, ended, outcome, fighters, standing);
            return Show(player, ended);
        }
    }

    private static void BookForOwner(Player owner, OvBattle battle, BattleVerdict verdict)
    {
        using Player.Scope rules = owner.Rules();
        Booking.End(owner, battle, verdict);
    }

    private static Reply Show(Player player, OvBattle battle)
    {
        // The other captain's game may have brought the end: then this one hears only here what has come of it.
        if (battle.IsLive) player.World.Show(player.Get<OvUser>(), player);
        Reply reply = new Reply(player.Ship, player.Get<OvUser>())
            .With(MissionProgress.Of(player.World, battle).Select(step => step.For(player)));
        return Booking.MarkerOf(player, battle) is { } marker ? reply.With("StarSystemMarkers", [marker]) : reply;
    }

    /// <summary>What the game says about the end of its battle.</summary>
    private sealed record Claim(OutcomeType Outcome, int EndFrame, int Hp)
    {
        /// <summary>The player's crew who still stood, by their ids; only where crew fight in turns.</summary>
        public string Survivors { get; init; } = "";

        /// <summary>Only a server without a judge believes the game's own report.</summary>
        public BattleVerdict Believe(BattleReport? report)
        {
            if (Outcome is not (OutcomeType.AttackerWon or OutcomeType.DefenderWon or OutcomeType.AttackerRetreated or OutcomeType.Draw))
                throw new Refusal("This battle hasn't ended yet.");
            return new BattleVerdict(Outcome, EndFrame, Hp / 100.0, (report?.defendingShipReport.currentShipHp ?? 0) / 100)
                .With(report ?? new());
        }
    }
}
