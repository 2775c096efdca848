namespace Orvane.Game.Regional.Guide;

/// <summary>A button that leads to the guide's next step.</summary>
public sealed class ChinaGuideObject : Component, IPointerListener
{
    void IPointerListener.OnPointer(PointerEvent e)
    {
        if (e.Moment == PointerMoment.Click) EventManager.Broadcast(BroadcastEventType.ChinaGuideNextStep);
    }
}
