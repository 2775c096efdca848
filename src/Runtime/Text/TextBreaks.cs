namespace Orvane.Runtime;

/// <summary>
/// Where a line may end: at blanks, but not between a number and what it counts or a picture and what it shows, and between any two
/// ideographs.
/// </summary>
internal static class TextBreaks
{
    private const char FirstIdeograph = '\u2e80';
    private const string Closing = "、。，．！？：；）」』】》”’…", Opening = "（「『【《“‘";

    /// <summary>The first place after a letter where the line may end, with the blanks that belong to the word.</summary>
    public static int EndOfWord(string text, int from, int end)
    {
        int at = from + 1;
        while (at < end && !CanBreak(text, at)) at++;
        return at;
    }

    /// <summary>The end of some letters without the blanks that a line does not show at its end.</summary>
    public static int WithoutBlanks(string text, int from, int end)
    {
        while (end > from && text[end - 1] == ' ') end--;
        return end;
    }

    private static bool CanBreak(string text, int at)
    {
        char before = text[at - 1];
        char after = text[at];
        // "30 %", as some languages write it, is one word, and so are "30 days" and "1h 20m".
        if (before == ' ')
            return after is not (' ' or '%') && !(at > 1 && text[at - 2] == TextMarkup.PicturePlace)
                && !(HasNumberBefore(text, at - 1)
                    && (char.IsLetter(after) ? !IsIdeograph(after) : char.IsAsciiDigit(after) && char.IsLetter(text[at - 2])));
        if (after == ' ' || char.IsLowSurrogate(after) || Closing.Contains(after) || Opening.Contains(before)) return false;
        return IsIdeograph(before) || IsIdeograph(after);
    }

    /// <summary>An amount such as "30", "4x" or "51K".</summary>
    private static bool HasNumberBefore(string text, int blank)
    {
        int end = blank > 1 && char.IsLetter(text[blank - 1]) ? blank - 1 : blank;
        return end > 0 && char.IsAsciiDigit(text[end - 1]);
    }

    /// <summary>The joined forms of Arabic letters lie among them.</summary>
    private static bool IsIdeograph(char letter) => letter >= FirstIdeograph && !RightToLeft.IsLetter(letter);
}
