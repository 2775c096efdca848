namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>A shot of the support station.</summary>
public sealed class StationMissileEntity : GameEntity;
