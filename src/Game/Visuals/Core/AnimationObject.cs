namespace Orvane.Game.Visuals.Core;

/// <summary>Plays a designed animation on a picture of a menu.</summary>
public sealed class AnimationObject : Component, MemoryPoolObject;
