namespace Orvane.Game.Battle.Simulation;

/// <summary>Compares a replayed battle with the server's, frame by frame.</summary>
public sealed class BattleSyncTestController
{
    private static readonly PerRun<DateTime> startDate = new();

    /// <summary>When the battle under test arrived.</summary>
    public static DateTime battleSyncTestStartDate { get => startDate.Value; set => startDate.Value = value; }
}
