namespace Orvane.Game.Battle.Service;

/// <summary>What the player has set out for: whom they fight, watch or look at. It holds until they are home again.</summary>
public sealed record BattlePlan
{
    /// <summary>Decides how the opponent is found.</summary>
    public BattleType battleType { get; init; } = BattleType.PVP;

    /// <summary>The player takes part in the tournament.</summary>
    public bool isTournamentMatching { get; init; }

    /// <summary>An opponent who was chosen by name.</summary>
    public int forceTargetUserId { get; init; }

    public int friendUserId { get; init; }

    /// <summary>The defeat that is avenged.</summary>
    public OvBattle? RevengeOvBattle { get; init; }

    public OvAlliance? RaidedOvAlliance { get; init; }

    /// <summary>The marker of the galaxy map that is attacked.</summary>
    public int battleMarkerId { get; init; }

    /// <summary>The battle to be watched; 0 when one is to be fought.</summary>
    public int replayId { get; init; }

    /// <summary>The player from whose side it is watched.</summary>
    public int replayViewerUserId { get; init; }

    /// <summary>The battle belongs to the regional league.</summary>
    public bool isChinaLeague { get; init; }

    /// <summary>Whose ship is looked at without a battle; 0 for a search.</summary>
    public int inspectedUserId { get; init; }

    /// <summary>The ship that is looked at is a fleet's starbase.</summary>
    public bool isInspectingStarbase { get; init; }

    /// <summary>Opens the menu again from which the player set out, once they are home.</summary>
    public Action? WayBack { get; init; }
}
