namespace Orvane.Game.Home.Menus;

/// <summary>A stack of items in a menu.</summary>
public sealed class ItemUI : EquipmentInventoryItem
{
    public void Init(OvMainItem mainItem)
    {
        Pending.Note();
        item = mainItem;
    }
}
