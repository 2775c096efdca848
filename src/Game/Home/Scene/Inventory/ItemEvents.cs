namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>Lets the display hear of the pointer on an item's cell, wherever that is.</summary>
internal static class ItemEvents
{
    private static readonly PointerMoment[] moments =
        [PointerMoment.Down, PointerMoment.Click, PointerMoment.DragStart, PointerMoment.Drag, PointerMoment.DragEnd, PointerMoment.Wheel];

    public static void Bind(SceneObject cell)
    {
        foreach (PointerMoment moment in moments)
            SharedManager.Instance.SetEventTrigger(cell, moment, data => InventoryBar.Instance?.EquipmentInputEvent(cell, moment, data));
    }
}
