namespace Orvane.Game.Visuals.Widgets;

/// <summary>The glow around a piece of a menu.</summary>
public sealed class UIFrameGlow : Component;
