namespace Orvane.Runtime;

/// <summary>A text with what is known about its size. Quiet frames ask for the same again and cost nothing.</summary>
internal sealed class TextBlock(ITextMeter meter)
{
    private TextRoom? widthKnownFor, heightKnownFor;
    private (TextRoom Room, float Highest, bool Shrinks)? setFor;
    private float width, height;

    public TextFlow Flow { get; } = new(meter);

    /// <summary>The font in which the text was set.</summary>
    public float Font { get; private set; }

    /// <summary>Call it when the letters have changed.</summary>
    public void Forget()
    {
        widthKnownFor = null;
        heightKnownFor = null;
        setFor = null;
    }

    /// <summary>How wide the text is when nothing wraps it.</summary>
    public float WidthIn(in TextRoom room)
    {
        TextRoom endless = room with { Width = float.MaxValue };
        if (widthKnownFor == endless) return width;
        widthKnownFor = endless;
        setFor = null;
        Flow.Set(endless);
        return width = Flow.Size.X;
    }

    /// <summary>How high the text is when nothing shrinks it.</summary>
    public float HeightIn(in TextRoom room)
    {
        if (heightKnownFor == room) return height;
        heightKnownFor = room;
        setFor = null;
        Flow.Set(room);
        return height = Flow.Size.Y;
    }

    /// <summary>Sets the text as it will be drawn, in the largest font that leaves it room if it may shrink.</summary>
    public void Set(in TextRoom room, float highest, bool shrinks)
    {
        (TextRoom, float, bool) wanted = (room, shrinks || room.Cuts ? highest : 0, shrinks);
        if (setFor == wanted) return;
        setFor = wanted;
        TextRoom fitting = shrinks ? Shrink(room, highest) : room;
        Font = fitting.Font;
        Flow.Set(fitting);
        for (int lines = Flow.Lines.Count - 1; fitting.Cuts && lines > 0 && Flow.Size.Y > highest; lines--)
            Flow.Set(fitting with { MaxLines = lines });
    }

    /// <summary>The largest font that leaves the text room. What has none even in the smallest is cut.</summary>
    private TextRoom Shrink(in TextRoom room, float highest)
    {
        TextRoom smallest = room;
        foreach (float size in meter.Sizes.Prepend(room.Font))
        {
            if (size > room.Font) continue;
            smallest = room with { Font = size, Cuts = false };
            Flow.Set(smallest);
            if (Flow.Size.X <= room.Width && Flow.Size.Y <= highest) return smallest;
        }
        return smallest with { Cuts = true };
    }
}
