namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// What a battle may know of the world around it. It is taken over once, when the battle is bound: what changes outside
/// meanwhile changes nothing in it.
/// </summary>
public sealed record BattleRules
{
    /// <summary>The time limit of most battles, in frames.</summary>
    public const int UsualTimeLimit = 7200;

    private const int ShortestHazardInterval = 800;

    public int Seed { get; init; }

    /// <summary>The clock of all rules about time.</summary>
    public DateTime Date { get; init; }

    /// <summary>The last frame that is fought.</summary>
    public int TimeLimit { get; init; } = UsualTimeLimit;

    public HazardType HazardType { get; init; }
    public HazardCategory HazardCategory { get; init; }

    /// <summary>The chance of a hazard for each room or crew member, in percent.</summary>
    public int HazardChance { get; init; }

    /// <summary>Frames for which a strike lasts.</summary>
    public int HazardArgument { get; init; }

    public int HazardIntervalFrames { get; init; }

    /// <summary>The commands are stored, and nobody gives any now.</summary>
    public bool IsReplay { get; init; }

    public bool KamikazeCraftEvasion { get; init; } = true;
    public float MinCraftReloadPowerMod { get; init; } = 0.5f;
    public float MaxCraftReloadPowerMod { get; init; } = 1;

    /// <summary>A developer's battle: as many frames for each picture as the machine can compute.</summary>
    public bool IsHurried { get; init; }

    /// <summary>Whatever happens in a picture that takes too long is neither shown nor heard.</summary>
    public bool MaySkipPictures { get; init; }

    /// <summary>The rules of a battle. The designs of its mission and its background must be known.</summary>
    public static BattleRules Of(OvBattle battle)
    {
        OvBackground? space = battle.Background is { HazardType: not HazardType.None } hostile ? hostile : null;
        int seconds = battle.MissionEventId == 0 ? 0 : Lookups.Current.Find<MissionDesign>(battle.MissionDesignId)?.MissionEvents
            .Find(happening => happening.MissionEventId == battle.MissionEventId)?.TimeLimit ?? 0;
        return new()
        {
            Seed = battle.RandomSeed,
            Date = battle.BattleDate,
            IsReplay = battle.isReplay,
            TimeLimit = seconds > 0 ? seconds * BattleFrameController.FRAME_SIZE : battle.timeLimit > 0 ? battle.timeLimit : UsualTimeLimit,
            HazardType = space?.HazardType ?? HazardType.None,
            HazardCategory = space?.HazardCategory ?? HazardCategory.None,
            HazardChance = space?.HazardChance ?? 0,
            HazardArgument = space?.HazardArgument ?? 0,
            HazardIntervalFrames = space == null ? 0 : ShortestHazardInterval + battle.RandomSeed % (ShortestHazardInterval + 1),
        };
    }
}
