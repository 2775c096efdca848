namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>A button that also tells when the pointer comes and goes.</summary>
public sealed class ButtonExtended : MultiGraphicButton
{
    /// <summary>The keyboard's choice begins here whenever the button appears.</summary>
    public bool m_SelectWhenEnabled;

    public Action? onEnter { get; set; }
    public Action? onExit { get; set; }

    protected override void Awake() => Hovered += isHovered => (isHovered ? onEnter : onExit)?.Invoke();

    protected override void OnEnable()
    {
        if (m_SelectWhenEnabled) Select();
    }
}
