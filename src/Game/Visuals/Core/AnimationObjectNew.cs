namespace Orvane.Game.Visuals.Core;

/// <summary>Plays a designed animation on a picture in the world.</summary>
public sealed class AnimationObjectNew : Component, MemoryPoolObject;
