namespace Orvane.Game.Home.Scene.Inventory;

public sealed partial class InventoryBar
{
    /// <summary>Which list is open; at most one is.</summary>
    public bool inventoryRoomOpened => openList == InventoryFilterType.Room;
}
