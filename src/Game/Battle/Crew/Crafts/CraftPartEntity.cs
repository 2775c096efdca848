namespace Orvane.Game.Battle.Crew.Crafts;

/// <summary>One of the ships of a craft's squad.</summary>
public sealed class CraftPartEntity : GameEntity, CraftInterface;
