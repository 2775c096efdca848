namespace Orvane.Game.Visuals.Widgets;

/// <summary>Cuts a text that is too wide.</summary>
public sealed class TextOverflowClamper : Component;
