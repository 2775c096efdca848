using System.Text;
using System.Xml;

namespace Orvane.Model.Shared.Wire;

internal static class WireText
{
    /// <summary>The text without characters that XML can't hold: one of them in a player's message would spoil the whole reply.</summary>
    public static string? Writable(string? text)
    {
        if (text == null || text.AsSpan().IndexOfAnyExceptInRange(' ', '\uD7FF') < 0) return text;
        StringBuilder kept = new(text.Length);
        for (int i = 0; i < text.Length; i++)
        {
            if (XmlConvert.IsXmlChar(text[i])) kept.Append(text[i]);
            else if (i + 1 < text.Length && XmlConvert.IsXmlSurrogatePair(text[i + 1], text[i])) kept.Append(text[i]).Append(text[++i]);
        }
        return kept.ToString();
    }
}
