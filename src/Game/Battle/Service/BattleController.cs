using Orvane.Game.Battle.Scene.Effects;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Service;

/// <summary>
/// The battle that runs, with all that belongs to it. The battle scene brings one and shows it; a test or a check can bring one
/// that nobody sees.
/// </summary>
public sealed class BattleController
{
    private static readonly PerRun<BattleController?> current = new();

    /// <summary>Null outside a battle.</summary>
    public static BattleController? Instance { get => current.Value; set => current.Value = value; }

    public BattleFrameController CurrentBattleFrameController { get; init; } = new();

    /// <summary>Null where nobody looks.</summary>
    public BattleEffectsController? CurrentBattleEffectsController { get; set; }

    public BattleSyncTestController CurrentBattleSyncTestController { get; } = new();
}
