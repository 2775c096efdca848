namespace Orvane.Game.Battle.Service;

/// <summary>What the screens leave for the battle that comes next, and the battle itself.</summary>
public sealed partial class BattleManager
{
    private static readonly PerRun<Context> context = new(() => new());
    private static readonly PerRun<OvBattle?> unfinalized = new();
    private static readonly PerRun<bool> watchesLeague = new();

    /// <summary>The battle that is fought, watched or checked.</summary>
    public OvBattle? currentBattle;

    /// <summary>The battle to be watched; 0 when one is to be fought.</summary>
    public static int replayId { get => context.Value.ReplayId; set => context.Value.ReplayId = value; }

    /// <summary>The player from whose side it is watched.</summary>
    public static int replayViewerUserId { get => context.Value.ReplayViewerUserId; set => context.Value.ReplayViewerUserId = value; }

    /// <summary>An opponent who was chosen by name.</summary>
    public static int forceTargetUserId { get => context.Value.ForceTargetUserId; set => context.Value.ForceTargetUserId = value; }

    public static int friendUserId { get => context.Value.FriendUserId; set => context.Value.FriendUserId = value; }
    public static int starChance { get => context.Value.StarChance; set => context.Value.StarChance = value; }

    /// <summary>The battle that the next one avenges.</summary>
    public static OvBattle? RevengeOvBattle { get => context.Value.Revenge; set => context.Value.Revenge = value; }

    public static OvAlliance? RaidedOvAlliance { get => context.Value.Raided; set => context.Value.Raided = value; }

    /// <summary>The battle to be watched is one of the regional league.</summary>
    public static bool isChinaLeague { get => watchesLeague.Value; set => watchesLeague.Value = value; }

    /// <summary>A battle that was interrupted: the battle scene has to end it before anything else.</summary>
    public static OvBattle? unfinalizedBattle { get => unfinalized.Value; set => unfinalized.Value = value; }

    public static void ClearBattleStaticData() => context.Value = new();

    private sealed class Context
    {
        public int ReplayId, ReplayViewerUserId, ForceTargetUserId, FriendUserId, StarChance;
        public OvBattle? Revenge;
        public OvAlliance? Raided;
    }
}
