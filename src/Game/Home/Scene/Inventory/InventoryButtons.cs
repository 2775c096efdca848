namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>The row of tabs above the inventory bar.</summary>
public sealed class InventoryButtons : Component;
