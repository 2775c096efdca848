namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>The station that supports a ship from afar.</summary>
public sealed class StationEntity : GameEntity;
