namespace Orvane.Game.Tutorial.Guide;

/// <summary>Something to which the guide's arrow can point. A click on it leads on.</summary>
public sealed class GuideObject : Component, IPointerListener
{
    private GuideEvent own;

    /// <summary>The event to which it leads. Of several objects for one event, the last counts.</summary>
    public GuideEvent GuideEvent
    {
        get => own;
        set
        {
            if (own == value) return;
            Leave();
            own = value;
            Enter();
        }
    }

    void IPointerListener.OnPointer(PointerEvent e)
    {
        if (e.Moment == PointerMoment.Click && own != GuideEvent.None) GuideController.Instance.ToggleGuideEvent(own, forceToggle: false);
    }

    protected override void OnEnable() => Enter();
    protected override void OnDisable() => Leave();

    private void Enter()
    {
        if (own != GuideEvent.None && IsRunning) GuideController.Instance.RegisterGuideObject(this);
    }

    private void Leave()
    {
        if (own != GuideEvent.None && GuideController.HasInstance) GuideController.Instance.DeRegisterGuideObject(this);
    }
}
