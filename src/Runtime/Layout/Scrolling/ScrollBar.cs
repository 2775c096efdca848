namespace Orvane.Runtime;

/// <summary>Shows and moves what a scroll area shows. It belongs to the area that it stands in, or beside.</summary>
public sealed class ScrollBar : Track
{
    private const float ShortestKnob = 12;
    private ScrollArea? area;

    public ScrollBar() => Vertical = true;

    public ScrollArea? Area
    {
        get => area.Exists() ? area : area = Object.Parent?.Get<ScrollArea>() ?? Object.Parent?.GetBelow<ScrollArea>();
        set => area = value;
    }

    protected override float Place
    {
        // The content can be pulled beyond its edge, the knob can't.
        get => Math.Clamp(Area?.Share[Along] ?? 0, 0, 1);
        set
        {
            if (Area is { } moved) moved.Share = Along == 0 ? new(value, moved.Share.Y) : new(moved.Share.X, value);
        }
    }

    protected override float KnobLength
    {
        get
        {
            if (Area is not { } shown || shown.Object.Children.Count == 0) return Box.Size[Along];
            float share = shown.Box.Size[Along] / Math.Max(1, shown.Content.Box.Size[Along]);
            return Math.Clamp(MathF.Round(Box.Size[Along] * share), Math.Min(ShortestKnob, Box.Size[Along]), Box.Size[Along]);
        }
    }

    protected override void Use(PointerEvent e)
    {
        if (e.Moment == PointerMoment.Wheel) Area?.OnPointer(e);
        else base.Use(e);
    }

    protected override void DrawControl(in Brush brush, Sprite? sprite)
    {
        // There is nothing to move while everything is in view.
        if (KnobLength >= Box.Size[Along]) return;
        DrawPart(brush, sprite, Box.Rect, PlainLook.Ground);
        DrawPart(brush, KnobSprite, Knob, PlainLook.Knob);
    }
}
