namespace Orvane.Game.Battle.Ship;

/// <summary>What the clock of a battle and the AI ask of everything that takes part.</summary>
public interface BattleEntityInterface;
