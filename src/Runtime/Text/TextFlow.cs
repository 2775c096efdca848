using System.Numerics;

namespace Orvane.Runtime;

/// <summary>How a text is set: the font's size, and the room that its lines may take.</summary>
internal readonly record struct TextRoom(float Font, bool Bold, float Width, bool Wraps, bool Cuts, int MaxLines = int.MaxValue);

/// <summary>
/// A text set in lines: where each letter stands. It is worked out when something about it changes, never for a frame.
/// </summary>
internal sealed class TextFlow(ITextMeter meter)
{
    private const string Ellipsis = "...";

    /// <summary>The space between two lines, as a share of the font's size.</summary>
    private const float Leading = 0.25f;

    private readonly List<TextPiece> pieces = [];

    /// <summary>What stands the other way round, since it is read from the right.</summary>
    private readonly List<(int Start, int End)> turned = [];

    private string letters = "";
    private bool isFromRight;
    private TextRoom room;

    /// <summary>What players have typed from the right is shown so, too. In a field, letters stand as its caret goes.</summary>
    public bool TurnsTyped { get; init; } = true;

    public List<TextLine> Lines { get; } = [];
    public List<TextRun> Runs { get; } = [];
    public Vector2 Size { get; private set; }

    /// <summary>An ellipsis stands for some of the letters.</summary>
    public bool IsCut { get; private set; }

    /// <summary>Takes letters that all look the same.</summary>
    public void Read(string text)
    {
        letters = Join(text);
        pieces.Clear();
        if (letters.Length > 0) pieces.Add(new(0, letters.Length));
        ChooseSide(text);
    }

    public void Read(string text, TextMarkup markup)
    {
        letters = markup.Read(Join(text), pieces);
        ChooseSide(text);
    }

    public void Set(in TextRoom into)
    {
        room = into;
        IsCut = false;
        Lines.Clear();
        Runs.Clear();
        for (int start = 0, end; start <= letters.Length; start = end + 1)
        {
            end = letters.IndexOf('\n', start);
            if (end < 0) end = letters.Length;
            Wrap(start, end, room.Wraps ? room.Width : float.MaxValue);
        }
        bool isCut = Lines.Count > room.MaxLines;
        if (isCut) Lines.RemoveRange(room.MaxLines, Lines.Count - room.MaxLines);
        Size = default;
        for (int i = 0; i < Lines.Count; i++) SetLine(i, isCut && i == Lines.Count - 1);
    }

    /// <summary>How far letters of one line reach.</summary>
    public float WidthOf(int start, int end) => Measure(start, end, null).Width;

    /// <summary>The letter of a line before which the pointer means to stand.</summary>
    public int Nearest(int line, float x)
    {
        int index = Lines[line].Start;
        while (index < Lines[line].End)
        {
            int next = index + (char.IsSurrogatePair(letters, index) ? 2 : 1);
            if (x < (WidthOf(Lines[line].Start, index) + WidthOf(Lines[line].Start, next)) / 2) break;
            index = next;
        }
        return index;
    }

    /// <summary>The line that a letter stands in.</summary>
    public int LineOf(int index)
    {
        int line = Lines.Count - 1;
        while (line > 0 && Lines[line].Start > index) line--;
        return line;
    }

    /// <summary>The line at a depth below the text's top.</summary>
    public int LineAt(float depth)
    {
        int line = 0;
        while (line < Lines.Count - 1 && depth > Lines[line].Baseline + room.Font * Leading) line++;
        return line;
    }

    /// <summary>Before anything is measured: joined letters are narrower.</summary>
    private string Join(string text) => TurnsTyped && RightToLeft.IsTyped(text) ? ArabicText.Shape(text) : text;

    /// <summary>A sentence with a name from the right in it is still read from the left.</summary>
    private void ChooseSide(string text)
    {
        bool isTyped = TurnsTyped && RightToLeft.IsTyped(text);
        isFromRight = RightToLeft.IsRead(text) || isTyped && !RightToLeft.HasForeign(letters);
        turned.Clear();
        if (isFromRight) turned.Add((0, letters.Length));
        // Pieces keep their order, so none is turned together with the next one.
        else if (isTyped) turned.AddRange(pieces.SelectMany(piece => RightToLeft.FindWords(letters[piece.Start..piece.End])
            .Select(word => (piece.Start + word.Start, piece.Start + word.End))));
    }

    private void Wrap(int start, int end, float width)
    {
        float used = 0;
        for (int from = start; from < end;)
        {
            int to = TextBreaks.EndOfWord(letters, from, end);
            float word = WidthOf(from, TextBreaks.WithoutBlanks(letters, from, to));
            if (used + word > width && from > start)
            {
                Lines.Add(new(start, from));
                start = from;
                used = 0;
            }
            if (word > width) to = LettersWithin(width, from, to);
            used += WidthOf(from, to);
            from = to;
        }
        Lines.Add(new(start, end));
    }

    /// <summary>A word that is too long for a line is broken at a blank that it has, or else anywhere.</summary>
    private int LettersWithin(float width, int from, int to)
    {
        int end = from + 1;
        while (end < to && WidthOf(from, end + 1) <= width) end++;
        if (letters.LastIndexOf(' ', end - 1, end - from) is > 0 and var blank && blank > from) return blank + 1;
        return end < to && char.IsLowSurrogate(letters[end]) ? end + 1 : end;
    }

    private void SetLine(int index, bool isCut)
    {
        int start = Lines[index].Start;
        int end = TextBreaks.WithoutBlanks(letters, Lines[index].Start, Lines[index].End);
        string ending = isCut || room.Cuts && WidthOf(start, end) > room.Width ? Ellipsis : "";
        float endingWidth = meter.Measure(ending, room.Font, room.Bold).Width;
        while (ending.Length > 0 && end > start && WidthOf(start, end) + endingWidth > room.Width)
            end -= end - start > 1 && char.IsLowSurrogate(letters[end - 1]) ? 2 : 1;

        int first = Runs.Count;
        TextExtent line = Measure(start, end, index);
        if (ending.Length > 0)
        {
            IsCut = true;
            TextPiece last = Runs.Count > first ? Runs[isFromRight ? first : ^1].Piece : default;
            TextRun dots = new(index, line.Width, meter.Measure(ending, room.Font, room.Bold), last with { Picture = null }, ending);
            if (isFromRight)
            {
                for (int i = first; i < Runs.Count; i++) Runs[i] = Runs[i] with { X = Runs[i].X + endingWidth };
                Runs.Insert(first, dots with { X = 0 });
            }
            else Runs.Add(dots);
            line = line with { Width = line.Width + endingWidth };
        }
        float top = index == 0 ? 0 : Size.Y + MathF.Round(room.Font * Leading);
        float baseline = top + line.Above;
        Lines[index] = Lines[index] with { Width = line.Width, Top = top, Baseline = baseline, Bottom = baseline + line.Below };
        Size = new(Math.Max(Size.X, line.Width), baseline + line.Below);
    }

    /// <summary>The room of letters of one line; with the line's number they also become runs of it.</summary>
    private TextExtent Measure(int start, int end, int? line)
    {
        TextExtent all = meter.Measure("", room.Font, room.Bold) with { Width = 0 };
        for (int i = 0; i < pieces.Count; i++)
        {
            TextPiece piece = pieces[isFromRight ? pieces.Count - 1 - i : i];
            int from = Math.Max(start, piece.Start);
            int to = Math.Min(end, piece.End);
            if (from >= to) continue;
            TextExtent extent = Measure(piece, from, to);
            if (line is { } number) Runs.Add(new(number, all.Width, extent, piece, AsDrawn(from, to)));
            all = new(all.Width + extent.Width, Math.Max(all.Above, extent.Above), Math.Max(all.Below, extent.Below));
        }
        return all;
    }

    private string AsDrawn(int from, int to)
    {
        string drawn = letters[from..to];
        foreach ((int start, int end) in turned)
        {
            int first = Math.Max(start, from), last = Math.Min(end, to);
            if (first < last) drawn = $"{drawn[..(first - from)]}{RightToLeft.Turn(letters[first..last])}{drawn[(last - from)..]}";
        }
        return drawn;
    }

    private TextExtent Measure(in TextPiece piece, int from, int to)
    {
        float font = piece.Size ?? room.Font;
        if (piece.Picture == null) return meter.Measure(letters.AsSpan(from, to - from), font, piece.Bold || room.Bold);
        // Large pictures are shrunk to the height of a line, by whole factors so that their pixels stay even.
        Vector2 size = piece.Picture.Source.Size;
        size /= MathF.Ceiling(size.Y / (font * 1.6f));
        float below = MathF.Round((size.Y - font) / 2 + font / 6);
        return new(size.X, size.Y - below, below);
    }
}
