namespace Orvane.Runtime;

/// <summary>A box to tick, a switch or a tab: on or off. In a group only one is on.</summary>
public class Toggle : Control
{
    private bool isOn;

    /// <summary>The picture while it is on, in place of the normal one.</summary>
    public Sprite? OnSprite { get; set; }

    public Action<bool>? Changed { get; set; }

    /// <summary>The nearest group above.</summary>
    public ToggleGroup? Group
    {
        get
        {
            SceneObject child = Object;
            for (SceneObject? above = Object; above != null; above = above.Parent)
            {
                if (above.Get<ToggleGroup>() is { } found && found.Holds(child)) return found;
                child = above;
            }
            return null;
        }
    }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            if (!IsBuilt) return;
            Group?.HandleToggle(this);
            Changed?.Invoke(value);
        }
    }

    protected internal override void Awake()
    {
        if (isOn) Group?.HandleToggle(this);
    }

    protected override void Use(PointerEvent e)
    {
        if (e.Moment != PointerMoment.Click || isOn && Group != null) return;
        IsOn = !isOn;
        Stage.Used?.Invoke();
    }

    protected override void DrawControl(in Brush brush, Sprite? sprite)
    {
        if (isOn && OnSprite != null) sprite = OnSprite;
        DrawPart(brush, sprite, Box.Rect, PlainLook.Ground);
        if (isOn && sprite == null) DrawPart(brush, null, Box.Rect.Shrink(3), PlainLook.Mark);
    }
}
