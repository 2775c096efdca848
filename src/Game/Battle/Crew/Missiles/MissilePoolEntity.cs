namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>Marks the picture of a missile that can be used again.</summary>
public sealed class MissilePoolEntity : Component, MemoryPoolObject;
