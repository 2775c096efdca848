namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>A shot in flight.</summary>
public abstract class MissileEntity : GameEntity;
