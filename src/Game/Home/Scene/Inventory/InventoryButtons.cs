namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>The row of tabs above the inventory bar: each button and its icon, in their order.</summary>
public sealed class InventoryButtons : Component
{
    public List<Button> buttons { get; } = [];
    public List<Image> icons { get; } = [];
}
