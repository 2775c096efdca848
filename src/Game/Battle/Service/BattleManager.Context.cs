using Orvane.Game.Galaxy;

namespace Orvane.Game.Battle.Service;

/// <summary>What the player is about to fight, and the battle itself.</summary>
public sealed partial class BattleManager
{
    private static readonly PerRun<BattlePlan> plan = new(static () => new());
    private static readonly PerRun<OvBattle?> unfinalized = new();

    /// <summary>The battle that is fought, watched or checked.</summary>
    public OvBattle? currentBattle;

    /// <summary>How likely a search finds a battle for stars, in percent.</summary>
    public int starChance;

    public static BattlePlan Plan { get => plan.Value; set => plan.Value = value; }

    /// <summary>A battle that was interrupted: the battle scene has to end it before anything else.</summary>
    public static OvBattle? unfinalizedBattle { get => unfinalized.Value; set => unfinalized.Value = value; }

    /// <summary>Takes up a battle that was interrupted, as the player has commanded it.</summary>
    /// <param name="step">The mission's event to which it belongs. Its people speak in the end.</param>
    /// <param name="wanderer">The ship of the galaxy map that is attacked. Its reward waits there.</param>
    public void TakeUp(OvBattle battle, OvMissionEvent? step, OvSystemMarker? wanderer)
    {
        if (wanderer != null)
        {
            GalaxyManager.Instance.StoreMarker(wanderer);
            Plan = Plan with { battleMarkerId = wanderer.StarSystemMarkerId };
        }
        missionEvent = step;
        SetTimeLimit(battle);
        KeptCommands.Restore(battle);
        unfinalizedBattle = battle;
    }
}
