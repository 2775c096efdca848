namespace Orvane.Game.Visuals.Effects;

/// <summary>Ends its object so many seconds after it appeared.</summary>
public sealed class AutoDestroy : Component
{
    public float delayTime = 2;

    protected override void Start() => SharedManager.Instance.DelayAction(Object.Destroy, delayTime);
}
