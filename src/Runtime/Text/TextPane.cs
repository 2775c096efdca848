using System.Numerics;

namespace Orvane.Runtime;

/// <summary>Shows the letters of a field within its padding, moved so that the caret is in view.</summary>
internal sealed class TextPane(ITextMeter meter)
{
    private readonly TextFlow flow = new(meter) { TurnsTyped = false };
    private (string Letters, TextRoom Room)? set;
    private TextExtent letter;
    private Rect area, seen;

    /// <summary>How far the text has moved left and up.</summary>
    private Vector2 scroll;

    public void Set(string letters, float font, bool isMultiLine, in Rect field, in Insets padding, int caret)
    {
        area = field.Shrink(padding);
        // Larger letters of another font reach into the margin above a single line.
        seen = isMultiLine ? area : field.Shrink(padding with { Top = 0, Bottom = 0 });
        TextRoom room = new(font, Bold: false, area.Width, isMultiLine, Cuts: false);
        if (set != (letters, room))
        {
            set = (letters, room);
            flow.Read(letters);
            flow.Set(room);
            letter = meter.Measure("", font);
            // Otherwise a long text that is shortened looks empty while some of it is left.
            scroll = Vector2.Min(scroll, Vector2.Max(default, flow.Size - area.Size));
        }
        Vector2 place = PlaceOf(caret);
        TextLine line = flow.Lines[flow.LineOf(caret)];
        scroll = Vector2.Max(Vector2.Min(scroll, place with { Y = line.Top }), new Vector2(place.X + 1, line.Bottom) - area.Size);
        // It stands in the middle of its field, and stays there when a larger letter comes from another font.
        if (!isMultiLine) scroll.Y = place.Y - MathF.Floor((area.Height - letter.Above - letter.Below) / 2);
    }

    /// <summary>The letter before which a pointer at a place means to stand.</summary>
    public int IndexAt(Vector2 place)
    {
        Vector2 below = new Vector2(place.X - area.X, area.Top - place.Y) + scroll;
        return flow.Nearest(flow.LineAt(below.Y), below.X);
    }

    public (int Start, int End) EndsOfLine(int index)
    {
        TextLine line = flow.Lines[flow.LineOf(index)];
        return (line.Start, line.End);
    }

    /// <summary>The letter so many lines below another, or above it.</summary>
    public int IndexBelow(int index, int lines)
    {
        int line = flow.LineOf(index) + lines;
        if (line < 0) return 0;
        return line < flow.Lines.Count ? flow.Nearest(line, PlaceOf(index).X) : int.MaxValue;
    }

    public void DrawLetters(in Brush brush, Drawable source, Color color)
    {
        Brush inside = Inside(brush);
        foreach (TextRun run in flow.Runs)
        {
            Vector2 pen = OnScreen(new(run.X, flow.Lines[run.Line].Baseline));
            ref DrawCommand command = ref inside.Add(source, DrawKind.Text, new(pen.X, pen.Y, run.Extent.Width, run.Extent.Above));
            command.Text = run.Text;
            command.Style = new(set!.Value.Room.Font, Bold: false, 0, default);
            command.Tint = color * brush.Tint;
        }
    }

    /// <summary>Marks the letters between two places, or underlines them; an empty stretch is the caret.</summary>
    public void DrawMark(in Brush brush, Drawable source, int start, int end, Color color, bool isLine = false)
    {
        Brush inside = Inside(brush);
        for (int line = flow.LineOf(start); line <= flow.LineOf(end); line++)
        {
            Rect mark = Around(line, start, end);
            // Letters of other fonts reach further down.
            inside.Add(source, DrawKind.Sprite, isLine ? mark with { Y = mark.Y - 2, Height = 1 } : mark).Tint = color * brush.Tint;
        }
    }

    /// <summary>Where the letters between two places stand, as far as they are in the last one's line.</summary>
    public Rect Around(int start, int end) => Around(flow.LineOf(end), start, end);

    private Rect Around(int line, int start, int end)
    {
        Vector2 first = PlaceOf(Math.Max(start, flow.Lines[line].Start));
        Vector2 last = PlaceOf(Math.Min(end, flow.Lines[line].End));
        float height = letter.Above + letter.Below;
        Vector2 corner = OnScreen(new(first.X, first.Y + height));
        return new(corner.X, corner.Y, Math.Max(1, last.X - first.X), height);
    }

    /// <summary>The upper left corner of a letter, right of and below the text's.</summary>
    private Vector2 PlaceOf(int index)
    {
        TextLine line = flow.Lines[flow.LineOf(index)];
        return new(flow.WidthOf(line.Start, index), line.Baseline - letter.Above);
    }

    private Vector2 OnScreen(Vector2 place) => new(area.X + place.X - scroll.X, area.Top - place.Y + scroll.Y);

    private Brush Inside(in Brush brush) => brush with { Clip = brush.Clip.Intersect(seen.Around(brush.ToScreen)) };
}
