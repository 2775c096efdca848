using System.Text.RegularExpressions;

namespace Orvane.Runtime;

/// <summary>Texts that are read from the right. They are known by the joined forms of their letters.</summary>
internal static partial class RightToLeft
{
    private const char First = '\uFE70', Last = '\uFEFC';

    public static bool IsLetter(char letter) => letter is >= First and <= Last;
    public static bool IsRead(string text) => text.AsSpan().IndexOfAnyInRange(First, Last) >= 0;

    /// <summary>The letters as they stand from the left. Numbers and foreign words stay as they are.</summary>
    public static string Turn(string letters) => string.Concat(Pieces().Matches(letters).Reverse().Select(static piece => piece.Value switch
    {
        "(" => ")",
        ")" => "(",
        var other => other,
    }));

    [GeneratedRegex(@"[0-9A-Za-z]+([ .,:/'-]+[0-9A-Za-z]+)*|[\ud800-\udbff][\udc00-\udfff]|.")]
    private static partial Regex Pieces();
}
