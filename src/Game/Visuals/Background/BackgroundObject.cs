namespace Orvane.Game.Visuals.Background;

/// <summary>A piece of the sky that drifts by.</summary>
public sealed class BackgroundObject : Component;
