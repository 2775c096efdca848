using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// For the account that fights battles again to find out whether all computers agree, and for whoever wants to know more of one.
/// </summary>
internal static class VerificationAnswers
{
    /// <summary>
    /// The oldest battle that nobody has checked. Made-up captains fight
    /// on the server alone, and fights of crew on foot aren't shown again.
    /// </summary>
    [Serves("/BattleService/GetUnsyncBattle")]
    private static Reply GetNext(Player player)
    {
        Expect(player);
        World world = player.World;
        int rulebook = Rulebook.Of(world).RulebookId;
        OvBattle? next = world.All<OvBattle>()
            .Find(battle => battle.HasEnded() && !battle.IsExpedition && !People.IsNeighbor(world, battle.AttackingUserId)
                && world.Find<Verification>(battle.BattleId) == null && world.Find<Recording>(battle.BattleId)?.RulebookId == rulebook);
        return next != null ? new(Battles.Whole(world, next)) : throw new Refusal("All battles are checked.");
    }

    [Serves("/BattleService/VerifyBattle", ChecksItself = true)]
    private static Reply Verify(Player player, int battleId, OutcomeType clientOutcomeType, int clientEndFrame, int attackingShipHp,
        string checksum, string accessToken, SyncStatus syncStatus, string description = "")
    {
        Expect(player);
        World world = player.World;
        OvBattle battle = world.Get<OvBattle>(battleId);
        if (!EndAnswers.HasSameTables(world, battle, attackingShipHp, clientEndFrame, checksum, accessToken))
            throw new Refusal("Your game is older than the server. Please start it anew.");
        bool agrees = clientOutcomeType == battle.ServerOutcomeType && clientEndFrame == battle.BattleEndFrame
            && syncStatus != SyncStatus.Failed;
        if (!agrees)
            world.Warn($"Battle {battleId} ended with {battle.ServerOutcomeType} at frame {battle.BattleEndFrame}, "
                + $"but with {clientOutcomeType} at {clientEndFrame} when it was checked. {description}");
        world.Save(new Verification { VerificationId = battleId, Agrees = agrees });
        return new();
    }

    /// <summary>A defender has watched the battle and tells how it ended for them.</summary>
    [Serves("/BattleService/VerifyReplayBattle", Checksum = "clientDateTime key")]
    private static Reply VerifyReplay(Player player, int battleId, OutcomeType defendingClientOutcomeType, int defendingClientEndFrame)
    {
        player.Get<Defence>(battleId);
        OvBattle battle = player.World.Get<OvBattle>(battleId);
        if (battle.DefendingClientEndFrame > 0) return new();
        battle.DefendingClientOutcomeType = defendingClientOutcomeType;
        battle.DefendingClientEndFrame = defendingClientEndFrame;
        player.World.OwnerOf(battle).Save(battle);
        return new();
    }

    /// <summary>Shows the enemies of an adventure, for a price that is paid once.</summary>
    [Serves("/BattleService/ScanBattle")]
    private static Reply Scan(Player player, int battleId)
    {
        Recording recording = player.Get<Recording>(battleId);
        if (recording.IsScanned) return new(player.Get<OvUser>());
        if (!player.All<OvResearch>().Fulfill(Scanning.Research))
            throw new Refusal("Your laboratory doesn't know how to scan yet.");
        OvResourceGroup price = new(CurrencyType.Ridudiv, Scanning.Price);
        recording.IsScanned = true;
        recording.SearchPrice = OvResourceGroup.Write([price]);
        player.Save(recording);
        return new(player.Pay(price));
    }

    /// <summary>The state of a battle at one of its frames, to compare with. It tells nothing that a replay doesn't show.</summary>
    [Serves("/BattleService/RunFrame", Anonymous = true)]
    private static Reply ShowFrame(World world, int battleId, int frameNumber)
    {
        OvBattle battle = world.Get<OvBattle>(battleId);
        if (!battle.HasEnded()) throw new Refusal("This battle hasn't ended yet.");
        Judging judging = Judging.Of(world, battle) ?? throw new Refusal("Nobody here can fight a battle again.");
        int frame = Math.Clamp(frameNumber, 1, Math.Max(1, battle.BattleEndFrame));
        return world.Later(() => judging.StateAt(frame),
            static (world, records) => new Reply(records)
                .With("ServerSettingVersion", SettingAnswers.WithVersions(world).ServerSettingVersion));
    }

    private static void Expect(Player player)
    {
        if (player.Get<OvUser>().UserType != UserType.SyncUser) throw new Refusal("Only the account that checks battles can do that.");
    }
}
