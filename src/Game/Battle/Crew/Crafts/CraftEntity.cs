namespace Orvane.Game.Battle.Crew.Crafts;

/// <summary>A craft that a carrier launched.</summary>
public sealed class CraftEntity : GameEntity, CraftInterface;
