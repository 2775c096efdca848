using System.Xml;

namespace Orvane.Game.Engine.Requests;

/// <summary>
/// Refuses a text whose elements lie deeper in each other than in any reply: copying one takes a time that grows with the square of
/// its depth, so that a faulty server could hold up the game.
/// </summary>
internal static class Nesting
{
    private const int Deepest = 100;

    public static void Check(ReadOnlySpan<char> xml)
    {
        int depth = 0;
        for (int next; (next = xml.IndexOf('<')) >= 0 && next + 1 < xml.Length;)
        {
            xml = xml[(next + 1)..];
            switch (xml[0])
            {
                case '/': depth--; break;
                case '!': SkipPast(ref xml, xml.StartsWith("!--") ? "-->" : xml.StartsWith("![CDATA[") ? "]]>" : ">"); break;
                case '?': SkipPast(ref xml, "?>"); break;
                default:
                    if (!IsClosed(ref xml) && ++depth > Deepest) throw new XmlException("Its elements are nested too deeply.");
                    break;
            }
        }
    }

    /// <summary>Goes to the end of a tag; true when that also ends the element.</summary>
    private static bool IsClosed(ref ReadOnlySpan<char> xml)
    {
        for (int next; (next = xml.IndexOfAny('>', '"', '\'')) >= 0;)
        {
            char found = xml[next];
            if (found == '>')
            {
                bool isClosed = next > 0 && xml[next - 1] == '/';
                xml = xml[next..];
                return isClosed;
            }
            xml = xml[(next + 1)..];
            SkipPast(ref xml, found == '"' ? "\"" : "'");
        }
        xml = [];
        return true;
    }

    private static void SkipPast(ref ReadOnlySpan<char> xml, ReadOnlySpan<char> end)
    {
        int next = xml.IndexOf(end);
        xml = next < 0 ? [] : xml[(next + end.Length)..];
    }
}
