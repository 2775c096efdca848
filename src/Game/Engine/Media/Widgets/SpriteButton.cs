namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>A picture that lights up under the pointer and can be pressed. In the world somebody else tells it of a press.</summary>
public sealed class SpriteButton : Component
{
    public Image? buttonIcon;
    public Color buttonNColor = new(0.5f, 0.5f, 0.5f);
    public Color buttonHColor = Color.White;
    public bool isWorldSpace = true;

    private bool _hit;

    public Action? onClicked { get; set; }

    /// <summary>Whoever finds the button under the pointer calls this.</summary>
    public void Pressed() => _hit = true;

    public void Action() => onClicked?.Invoke();

    public void HandlePress()
    {
        Tint(buttonHColor);
        Pointer pointer = Stage.Pointer;
        if (Configuration.Instance.MouseInputEnabled ? pointer.WasReleased() : pointer.Fingers > 0) Action();
    }

    protected override void Start()
    {
        buttonIcon ??= Object.Get<Image>();
        Tint(buttonNColor);
    }

    protected override void Update()
    {
        if (isWorldSpace ? _hit : Box.Rect.Contains(Box.FromScreen(Stage.Pointer.Pixel))) HandlePress();
        else Tint(buttonNColor);
        _hit = false;
    }

    private void Tint(Color color)
    {
        if (buttonIcon.Exists()) buttonIcon.Color = color;
    }
}
