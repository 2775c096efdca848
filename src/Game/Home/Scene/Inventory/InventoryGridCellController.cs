namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>A stack in the inventory bar, or in the grid that shows all items at once.</summary>
public sealed class InventoryGridCellController : ListRow<OvMainItem>
{
    public EquipmentInventoryItem equipmentItem => Object.Get<EquipmentInventoryItem>()!;

    protected override void Awake() =>
        CardEvents.Bind(Object, (moment, data) => InventoryBar.Instance?.EquipmentInputEvent(Record, moment, data));

    protected override void Fill(OvMainItem record)
    {
        Object.Name = $"{record.ItemDesign?.ItemDesignName}-{record.ItemId}";
        equipmentItem.Take(record);
    }
}
