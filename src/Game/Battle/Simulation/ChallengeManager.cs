namespace Orvane.Game.Battle.Simulation;

/// <summary>The challenges and what the player does in them.</summary>
public sealed class ChallengeManager : DesignManager<ChallengeManager>;
