namespace Orvane.Game.Visuals.Effects;

/// <summary>Sparks and debris of a room that was hit.</summary>
public sealed class RoomDamageEffectController : Component, MemoryPoolObject;
