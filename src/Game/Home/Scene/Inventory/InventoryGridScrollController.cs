namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>The grid that shows all items of the player at once.</summary>
public sealed class InventoryGridScrollController : BaseScrollPanelController<OvMainItem>, IScrollPanelDataSource<OvMainItem>
{
    private List<OvMainItem> records = [];

    public void UpdateData(List<OvMainItem> items, bool reloadData)
    {
        records = items;
        if (reloadData) RefreshView();
    }

    /// <summary>Draws the cells in view anew.</summary>
    public void RefreshView() => SafeReloadData();

    List<OvMainItem> IScrollPanelDataSource<OvMainItem>.GetData(BaseScrollPanelController<OvMainItem> panel) => records;

    protected override void Awake() => dataSource = this;

    protected override void Start()
    {
        base.Start();
        RefreshView();
    }
}
