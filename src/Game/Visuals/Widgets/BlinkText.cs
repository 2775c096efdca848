namespace Orvane.Game.Visuals.Widgets;

/// <summary>A text that blinks.</summary>
public sealed class BlinkText : Component;
