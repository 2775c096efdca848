namespace Orvane.Game.Battle.Ship;

/// <summary>What the adventure asks of its crew besides.</summary>
public interface AdventureEntityInterface : BattleEntityInterface;
