namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>The list of the inventory bar that a filter belongs to.</summary>
public enum InventoryFilterType { Character = 0, Item = 1, Room = 2 }
