namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>The grid that shows all items of the player at once.</summary>
public sealed class InventoryGridScrollController : GridScrollPanelController<OvMainItem>
{
    public void UpdateData(List<OvMainItem> items, bool reloadData) => Pending.Note();

    /// <summary>Draws the cells in view anew.</summary>
    public void RefreshView() => Pending.Note();
}
