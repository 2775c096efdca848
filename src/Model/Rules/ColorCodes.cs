using System.Text.RegularExpressions;
using Orvane.Model.Records.Account;

namespace Orvane.Model.Rules;

/// <summary>The codes with which members color what they write: "Hello, &lt;color=red&gt;stranger&lt;/color&gt;".</summary>
public static partial class ColorCodes
{
    private const string End = "</color>";

    /// <summary>What somebody has written, with the colors that they may use.</summary>
    public static string Allow(string text, OvUser writer) => writer.IsVIP ? Repeat(Close, text) : Remove(text);

    public static string Remove(string text) => Repeat(static text => Code().Replace(text, ""), text);

    /// <summary>Takes the effect from any other mark, whoever has written it.</summary>
    public static string KeepColors(string text) => OtherAngle().Replace(text, "‹");

    /// <summary>What is taken out may have stood in another code: "&lt;co&lt;/color&gt;lor=red&gt;".</summary>
    private static string Repeat(Func<string, string> clean, string text)
    {
        for (string cleaner; (cleaner = clean(text)) != text; text = cleaner) { }
        return text;
    }

    /// <summary>Each color ends in the text itself, so that what stands around it keeps its own.</summary>
    private static string Close(string text)
    {
        int open = 0;
        string closed = Code().Replace(text, code =>
        {
            if (code.Value != End) open++;
            else if (open == 0) return "";
            else open--;
            return code.Value;
        });
        return closed + string.Concat(Enumerable.Repeat(End, open));
    }

    [GeneratedRegex(@"<color=#?\w{1,20}>|</color>")]
    private static partial Regex Code();

    [GeneratedRegex(@"<(?!color=#?\w{1,20}>|/color>)")]
    private static partial Regex OtherAngle();
}
