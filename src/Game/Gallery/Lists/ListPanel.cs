namespace Orvane.Game.Gallery.Lists;

/// <summary>The window around a list.</summary>
public sealed class ListPanel : MenuPanel;
