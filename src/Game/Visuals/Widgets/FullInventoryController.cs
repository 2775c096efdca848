namespace Orvane.Game.Visuals.Widgets;

/// <summary>Switches between the inventory bar and the grid that fills the screen.</summary>
public sealed class FullInventoryController : Component;
