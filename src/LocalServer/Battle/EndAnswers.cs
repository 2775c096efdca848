using System.ComponentModel.DataAnnotations;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.BattleReports;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Payloads;

namespace Orvane.LocalServer;

/// <summary>What a game tells of the battle that it shows: the player's commands while it runs, and how it ended.</summary>
internal static class EndAnswers
{
    /// <summary>In letters, for each of its texts.</summary>
    private const int LongestReport = 1_000_000;

    /// <summary>Comes again and again with all commands so far, so that the battle can go on after a crash.</summary>
    [Serves("/BattleService/UpdateManualCommands")]
    private static Reply KeepCommands(Player player, int battleId, [MaxLength(LongestReport)] BattleReportRequestApi report)
    {
        if (player.Get<OvBattle>(battleId).OutcomeType == OutcomeType.Playing) Keep(player, battleId, report.manualCommands);
        return new();
    }

    /// <summary>What the game tells is a claim; the judge fights the battle again. Whoever asks twice hears the same.</summary>
    [Serves("/BattleService/FinaliseBattle14", ChecksItself = true)]
    private static Reply Finalise(Player player, int battleId, OutcomeType clientOutcomeType, int clientEndFrame, int attackingShipHp, string checksum, string accessToken,
        [MaxLength(LongestReport)] BattleReportRequestApi report)
    {
        OvBattle battle = player.Get<OvBattle>(battleId);
        if (battle.OutcomeType == OutcomeType.Waiting) throw new Refusal("This battle hasn't begun yet.");
        if (!battle.HasEnded())
        {
            if (!HasSameTables(player.World, battle, attackingShipHp, clientEndFrame, checksum, accessToken)) throw new Refusal("Your game is older than the server. Please start it anew.");
            Keep(player, battleId, report.manualCommands);
            battle.ClientOutcomeType = clientOutcomeType;
            battle.ClientEndFrame = clientEndFrame;
            IBattleJudge? judge = player.World.Options.Judge;
            Booking.End(player, battle, judge?.Judge(Battles.Whole(player.World, battle)) ?? Claim(clientOutcomeType, clientEndFrame, attackingShipHp, report.battleReport));
        }
        return new(player.Ship, player.Get<OvUser>());
    }

    /// <summary>The same for the ship that the player has in a game of the league.</summary>
    [Serves("/WebApi/BattleService/FinaliseLeagueBattle", Root = "FinaliseBattle", ChecksItself = true)]
    [Serves("/WebApi/BattleService/FinaliseBrawlBattle", Root = "FinaliseBattle", ChecksItself = true)]
    private static Reply FinaliseLeague(Player player, int gameTypeInt, int battleId, OutcomeType clientOutcomeType, int clientEndFrame, int attackingShipHp, string checksum,
        string accessToken, [MaxLength(LongestReport)] BattleReportRequestApi report)
    {
        Finalise(player, battleId, clientOutcomeType, clientEndFrame, attackingShipHp, checksum, accessToken, report);
        return new(player.In(gameTypeInt).Ship, player.Get<OvUser>());
    }

    /// <summary>Game and server sum up the tables by which the battle was fought.</summary>
    public static bool HasSameTables(World world, OvBattle battle, int shipHp, int endFrame, string checksum, string accessToken)
    {
        ChecksumKeys keys = world.Options.Checksums;
        string text = DesignChecksum.TextOf(battle, shipHp, endFrame, accessToken, keys.Key,
            world.Tables.All<MissileDesign>(), world.Tables.All<CharacterDesign>(), world.Tables.All<RoomDesign>());
        return checksum == Checksums.OfText(text, keys, true) || checksum == Checksums.OfText(text, keys, false);
    }

    private static void Keep(Player player, int battleId, string commands)
    {
        Recording recording = player.Get<Recording>(battleId);
        recording.Commands = commands;
        player.Save(recording);
    }

    private static BattleVerdict Claim(OutcomeType outcome, int endFrame, int hp, BattleReport? report)
    {
        if (outcome is not (OutcomeType.AttackerWon or OutcomeType.DefenderWon or OutcomeType.AttackerRetreated or OutcomeType.Draw)) throw new Refusal("This battle hasn't ended yet.");
        BattleReport.ShipReport ship = report?.attackingShipReport ?? new();
        return new(outcome, endFrame, hp / 100.0, (report?.defendingShipReport.currentShipHp ?? 0) / 100)
        {
            UsedItems = ship.itemReports.Values.ToDictionary(item => item.itemId, item => item.quantityUsed),
            Fallen = ship.characterReports.Values.Where(member => member.isDead).Select(member => member.characterId).ToHashSet(),
        };
    }
}
