namespace Orvane.Runtime;

/// <summary>Chooses a number between two ends, or shows one as a bar when the player cannot use it.</summary>
public class Slider : Track
{
    private float value;

    public float Min
    {
        get;
        set
        {
            field = value;
            StayWithin();
        }
    }

    public float Max
    {
        get;
        set
        {
            field = value;
            StayWithin();
        }
    } = 1;

    /// <summary>Only multiples of this can be chosen; 0 allows any number.</summary>
    public float Step { get; set; }

    /// <summary>The part of the track up to the knob.</summary>
    public Sprite? FillSprite { get; set; }

    public Action<float>? Changed { get; set; }

    public float Value
    {
        get => Math.Clamp(value, Min, Math.Max(Min, Max));
        set
        {
            float before = Value;
            Show(value);
            if (Value != before && IsBuilt) Changed?.Invoke(Value);
        }
    }

    /// <summary>Shows what the player has chosen elsewhere: nobody is told.</summary>
    public void Show(float shown) => value = Step > 0 ? MathF.Round(shown / Step) * Step : shown;

    /// <summary>What new ends don't allow is forgotten, and doesn't come back with wider ones.</summary>
    private void StayWithin()
    {
        if (IsBuilt) Show(Value);
    }

    protected override float Place
    {
        get => Max > Min ? (Value - Min) / (Max - Min) : 0;
        set => Value = Min + value * (Max - Min);
    }

    /// <summary>A slider with pictures but none for the knob is a bar.</summary>
    protected override float KnobLength => KnobSprite?.Source.Size[Along] ?? (Sprite == null && FillSprite == null ? 8 : 0);

    protected override void DrawControl(in Brush brush, Sprite? sprite)
    {
        Rect own = Box.Rect, knob = Knob;
        DrawPart(brush, sprite, own, PlainLook.Ground);
        Rect filled = own.Shrink(1);
        if (Vertical) filled = filled with { Y = knob.Y, Height = Math.Max(0, filled.Top - knob.Y) };
        else filled = filled with { Width = Math.Max(0, Math.Min(knob.Right, filled.Right) - filled.X) };
        DrawPart(brush, FillSprite, filled, PlainLook.Mark);
        if (KnobSprite is { } picture) DrawPart(brush, picture, knob.Around(picture.Source.Size), default);
        else if (KnobLength > 0) DrawPart(brush, null, knob, PlainLook.Knob);
    }
}
