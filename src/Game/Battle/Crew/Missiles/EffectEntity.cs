namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>Marks the picture of a beam or an explosion that can be used again.</summary>
public sealed class EffectEntity : Component, MemoryPoolObject;
