using System.Text.RegularExpressions;

namespace Orvane.Runtime;

/// <summary>Texts that are read from the right. Translated ones are known by the joined forms of their letters.</summary>
internal static partial class RightToLeft
{
    private const char First = '\uFE70', Last = '\uFEFC', FirstTyped = '\u0590', LastTyped = '\u08FF';

    /// <summary>Each pair changes sides.</summary>
    private const string Brackets = "()[]<>«»";

    public static bool IsLetter(char letter) =>
        letter is >= FirstTyped and <= LastTyped or >= '\uFB1D' and <= '\uFDFF' or >= First and <= Last;

    public static bool IsRead(string text) => text.AsSpan().ContainsAnyInRange(First, Last);
    public static bool IsTyped(string text) => text.AsSpan().ContainsAnyInRange(FirstTyped, LastTyped);
    public static bool HasForeign(string text) => text.Any(static letter => char.IsLetter(letter) && !IsLetter(letter));

    /// <summary>The letters as they stand from the left. Numbers and foreign words stay as they are.</summary>
    public static string Turn(string letters) => string.Concat(Pieces().Matches(letters).Reverse().Select(static piece =>
        Brackets.IndexOf(piece.Value, StringComparison.Ordinal) is >= 0 and var side ? $"{Brackets[side ^ 1]}" : piece.Value));

    /// <summary>Such words within a text that is read from the left, like a name in a sentence, with what stands between them.</summary>
    public static IEnumerable<(int Start, int End)> FindWords(string letters)
    {
        int start = 0, end = 0;
        for (int i = 0; i < letters.Length; i++)
        {
            bool belongs = IsLetter(letters[i]), isForeign = !belongs && char.IsLetter(letters[i]);
            if (end > 0 && Brackets.IndexOf(letters[i]) is var side && side % 2 == 1)
            {
                // A bracket goes with the one that it closes.
                int opened = letters.LastIndexOf(Brackets[side - 1], i, i - start);
                belongs = opened >= 0 && opened < end;
                isForeign = opened < 0;
            }
            if (belongs)
            {
                if (end == 0) start = i;
                end = i + 1;
            }
            else if (isForeign && end > 0)
            {
                yield return (start, end);
                end = 0;
            }
        }
        if (end > 0) yield return (start, end);
    }

    [GeneratedRegex(@"[\p{Nd}A-Za-z]+([ .,:/'-]+[\p{Nd}A-Za-z]+)*|[\ud800-\udbff][\udc00-\udfff]|.")]
    private static partial Regex Pieces();
}
