namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>What the inventory bar wants to know of the pointer on a card.</summary>
internal static class CardEvents
{
    private static readonly PointerMoment[] moments =
        [PointerMoment.Down, PointerMoment.Click, PointerMoment.DragStart, PointerMoment.Drag, PointerMoment.DragEnd, PointerMoment.Wheel];

    public static void Bind(SceneObject card, Action<PointerMoment, PointerEvent> heard)
    {
        foreach (PointerMoment moment in moments) SharedManager.Instance.SetEventTrigger(card, moment, data => heard(moment, data));
    }
}
