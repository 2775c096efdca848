namespace Orvane.Game.Settings.Parts;

/// <summary>The buttons below the inventory.</summary>
public sealed class InventoryButtons : Component;
