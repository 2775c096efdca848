namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>A cell with a stack of items.</summary>
public class EquipmentInventoryItem : Component
{
    public OvMainItem? item;
    public Button equipmentButton = null!;
    public Text equipmentText = null!;
    public SceneObject? newMarker;
}
