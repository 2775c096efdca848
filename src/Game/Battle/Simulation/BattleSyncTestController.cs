namespace Orvane.Game.Battle.Simulation;

/// <summary>Compares a replayed battle with the server's, frame by frame.</summary>
public sealed class BattleSyncTestController;
