namespace Orvane.Game.Engine.Menus;

/// <summary>
/// Something small that opens within a menu, beside what was clicked. A second click there closes it, and so do one beside it and the key
/// that cancels. While it fades, clicks count for nothing. It begins closed: its template needn't say so.
/// </summary>
public abstract class PopOut : Component
{
    private const float FadeSeconds = 0.1f;

    /// <summary>The last press began here, or on a question about it, whatever becomes of it.</summary>
    private bool wasPressedHere;

    protected bool IsFading => Object.Alpha is > 0 and < 1;

    public void HideControlPanel()
    {
        if (Object.Active) SharedManager.Instance.DoFadePanel(Object, 0, FadeSeconds);
    }

    protected void Toggle(Action prepare)
    {
        if (IsFading) return;
        if (Object.Active) HideControlPanel();
        else Open(prepare);
    }

    protected void Open(Action prepare)
    {
        Object.Active = true;
        prepare();
        SharedManager.Instance.DoFadePanel(Object, 1, FadeSeconds);
    }

    protected override void Awake()
    {
        Object.GetOrAdd<BackKey>();
        Vanish();
    }

    /// <summary>A click beside it closes it when it ends, or one on its own button would open it again.</summary>
    protected override void Update()
    {
        if (Stage.Pointer.WasPressed()) wasPressedHere = Stage.Pointer.Holds(Object) || AlertController.CoversScreen;
        if (Object.Alpha >= 1 && Stage.Pointer.WasReleased() && !wasPressedHere) HideControlPanel();
    }

    /// <summary>It doesn't come back with its menu.</summary>
    protected override void OnDisable() => Vanish();

    private void Vanish()
    {
        Object.Active = false;
        Object.Alpha = 0;
    }
}
