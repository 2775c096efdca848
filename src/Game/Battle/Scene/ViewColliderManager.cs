namespace Orvane.Game.Battle.Scene;

/// <summary>Hears what the pointer does where there is nothing but space.</summary>
public sealed class ViewColliderManager : TempSingleton<ViewColliderManager>
{
    public void SetEventTrigger(PointerMoment triggerType, Action<PointerEvent> action) =>
        SharedManager.Instance.SetEventTrigger(Object, triggerType, action);
}
