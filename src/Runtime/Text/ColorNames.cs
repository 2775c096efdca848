using System.Collections.Frozen;
using System.Globalization;

namespace Orvane.Runtime;

/// <summary>The colours that texts and templates can call by name, in the tones of the art.</summary>
internal static class ColorNames
{
    private static readonly FrozenDictionary<string, Color> colors = new Dictionary<string, Color>
    {
        ["white"] = Color.Parse("#f2f8f3"), ["silver"] = Color.Parse("#bfcfd6"), ["grey"] = Color.Parse("#8b9fb3"),
        ["gray"] = Color.Parse("#8b9fb3"), ["black"] = Color.Parse("#0a0c17"),
        ["red"] = Color.Parse("#f0604f"), ["maroon"] = Color.Parse("#9f2740"), ["orange"] = Color.Parse("#f58a3a"),
        ["brown"] = Color.Parse("#9c6045"), ["yellow"] = Color.Parse("#fdc751"),
        ["lime"] = Color.Parse("#a4db6f"), ["green"] = Color.Parse("#44a560"), ["olive"] = Color.Parse("#d2985f"),
        ["aqua"] = Color.Parse("#74dbe6"), ["cyan"] = Color.Parse("#74dbe6"), ["teal"] = Color.Parse("#1d6b57"),
        ["lightblue"] = Color.Parse("#cbf8ee"), ["blue"] = Color.Parse("#2f9bd2"), ["darkblue"] = Color.Parse("#2059a0"),
        ["navy"] = Color.Parse("#172c5c"),
        ["purple"] = Color.Parse("#b45dbd"), ["magenta"] = Color.Parse("#f2a0cd"), ["fuchsia"] = Color.Parse("#f2a0cd"),
    }.ToFrozenDictionary();

    /// <summary>A colour by name or as #rrggbb; null for anything else.</summary>
    public static Color? Find(string text)
    {
        if (colors.TryGetValue(text, out Color color)) return color;
        bool isCode = text.Length is 7 or 9 && text[0] == '#'
            && uint.TryParse(text.AsSpan(1), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out _);
        return isCode ? Color.Parse(text) : null;
    }
}
