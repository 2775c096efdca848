namespace Orvane.Game.Visuals.Widgets;

/// <summary>Scales each child so that it fits.</summary>
public sealed class ChildScaler : Component;
