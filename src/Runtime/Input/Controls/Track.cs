using System.Numerics;

namespace Orvane.Runtime;

/// <summary>A knob that the player moves along a track.</summary>
public abstract class Track : Control
{
    private float grip;

    public Sprite? KnobSprite { get; set; }

    /// <summary>The track runs from top to bottom instead of from left to right.</summary>
    public bool Vertical { get; set; }

    /// <summary>Where the knob is, from 0 at the left or upper end to 1.</summary>
    protected abstract float Place { get; set; }

    /// <summary>How long the knob is along the track.</summary>
    protected abstract float KnobLength { get; }

    protected int Along => Vertical ? 1 : 0;

    protected override void Use(PointerEvent e)
    {
        switch (e.Moment)
        {
            // Where the knob was taken hold of stays under the pointer; beside it, its middle comes there.
            case PointerMoment.Down:
                float start = Place * (Box.Size[Along] - KnobLength);
                float at = PointerAt(e);
                grip = at >= start && at < start + KnobLength ? at - start : KnobLength / 2;
                Follow(at);
                break;
            case PointerMoment.DragStart: break;
            case PointerMoment.Drag: Follow(PointerAt(e)); break;
            case PointerMoment.DragEnd: break;
            default: return;
        }
        e.IsHandled = true;
    }

    protected Rect Knob
    {
        get
        {
            Rect own = Box.Rect;
            float start = MathF.Round(Place * (own.Size[Along] - KnobLength));
            if (Vertical) return new(own.X, own.Top - start - KnobLength, own.Width, KnobLength);
            return new(own.X + start, own.Y, KnobLength, own.Height);
        }
    }

    private void Follow(float at)
    {
        float way = Box.Size[Along] - KnobLength;
        if (way > 0) Place = Math.Clamp((at - grip) / way, 0, 1);
    }

    /// <summary>How far the pointer is from the track's beginning.</summary>
    private float PointerAt(PointerEvent e)
    {
        Vector2 place = Box.FromScreen(e.Pixel);
        return Vertical ? Box.Rect.Top - place.Y : place.X - Box.Rect.X;
    }
}
