namespace Orvane.Game.Battle.Simulation;

/// <summary>The battle that runs. A scene may show it; it needs none.</summary>
public sealed class BattleController;
