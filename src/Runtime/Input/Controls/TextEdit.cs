namespace Orvane.Runtime;

/// <summary>A text that is being written: its letters, the caret, and the letters selected up to there.</summary>
internal sealed class TextEdit
{
    private int caret, anchor;

    public string Letters { get; private set; } = "";

    /// <summary>0 for no limit.</summary>
    public int MaxLength { get; set; }

    public int Caret => caret;
    public int Start => Math.Min(caret, anchor);
    public int End => Math.Max(caret, anchor);
    public string Selected => Letters[Start..End];

    public void Set(string letters)
    {
        Letters = MaxLength > 0 && letters.Length > MaxLength ? Cut(letters, MaxLength) : letters;
        caret = anchor = Letters.Length;
    }

    public void SelectAll()
    {
        anchor = 0;
        caret = Letters.Length;
    }

    public void SelectWord(int at)
    {
        anchor = at;
        caret = at;
        while (anchor > 0 && !char.IsWhiteSpace(Letters[anchor - 1])) anchor--;
        while (caret < Letters.Length && !char.IsWhiteSpace(Letters[caret])) caret++;
    }

    /// <summary>Moves the caret; without a selection that grows, an old one ends.</summary>
    public void MoveTo(int place, bool selects)
    {
        caret = Math.Clamp(place, 0, Letters.Length);
        if (!selects) anchor = caret;
    }

    /// <summary>Writes over what is selected, as far as there is room.</summary>
    public void Write(string text)
    {
        int room = MaxLength > 0 ? Math.Max(0, MaxLength - Letters.Length + End - Start) : int.MaxValue;
        if (text.Length > room) text = Cut(text, room);
        Letters = string.Concat(Letters.AsSpan(0, Start), text, Letters.AsSpan(End));
        caret = anchor = Start + text.Length;
    }

    /// <summary>Deletes what is selected, or else all up to a place.</summary>
    public void DeleteTo(int place)
    {
        if (caret == anchor) caret = place;
        Write("");
    }

    /// <summary>The place one letter or one word away.</summary>
    public int Beside(int direction, bool byWord)
    {
        int at = caret;
        do at = Step(at, direction);
        while (byWord && at > 0 && at < Letters.Length && !(Letters[at - 1] == ' ' && Letters[at] != ' '));
        return at;
    }

    private int Step(int at, int direction)
    {
        int next = Math.Clamp(at + direction, 0, Letters.Length);
        return next > 0 && next < Letters.Length && char.IsLowSurrogate(Letters[next]) ? next + direction : next;
    }

    private static string Cut(string text, int length) =>
        text[..(length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];
}
