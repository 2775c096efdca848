namespace Orvane.Game.Engine.Menus.Input;

public sealed class DeactiveTargetEvent() : TargetEvent(false)
{
    public void TriggerDeactiveTarget() => Trigger();
}
