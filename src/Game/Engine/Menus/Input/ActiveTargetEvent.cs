namespace Orvane.Game.Engine.Menus.Input;

public sealed class ActiveTargetEvent() : TargetEvent(true)
{
    public void TriggerActiveTarget() => Trigger();
}
