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
            Deregister();
            own = value;
            Register();
        }
    }

    void IPointerListener.OnPointer(PointerEvent e)
    {
        if (e.Moment == PointerMoment.Click && own != GuideEvent.None) GuideController.Instance.ToggleGuideEvent(own, forceToggle: false);
    }

    protected override void OnEnable() => Register();
    protected override void OnDisable() => Deregister();

    private void Register()
    {
        if (own != GuideEvent.None && IsRunning) GuideController.Instance.RegisterGuideObject(this);
    }

    private void Deregister()
    {
        if (own != GuideEvent.None && GuideController.HasInstance) GuideController.Instance.DeRegisterGuideObject(this);
    }
}
