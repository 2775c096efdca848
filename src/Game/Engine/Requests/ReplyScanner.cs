using System.Xml;

namespace Orvane.Game.Engine.Requests;

/// <summary>
/// Walks through a reply once, from its beginning to its end, and hands over the elements that it was told to look for, each
/// whole, wherever they stand. A text that breaks off is an exception; what came before it has been handed over.
/// </summary>
public sealed class ReplyScanner
{
    internal static readonly XmlReaderSettings Reading = new() { IgnoreComments = true, IgnoreWhitespace = true, CheckCharacters = false };
    private readonly Dictionary<string, Action<XmlReader>> takers = [];
    private string whole = "";

    /// <summary>What waits until the whole text was read; none while each is handed over at once.</summary>
    private List<Action>? waiting;

    /// <summary>Hands over elements of that name as text.</summary>
    public ReplyScanner On(string element, Action<string> take)
    {
        takers[element] = reader =>
        {
            if (reader.Depth > 0) Hand(take, reader.ReadOuterXml());
            else
            {
                // The whole text may hold all of the game's tables: it is neither copied nor read twice.
                reader.Close();
                take(whole);
            }
        };
        return this;
    }

    /// <summary>Hands over the records of that class.</summary>
    public ReplyScanner On<T>(Action<T> take) where T : OvObject, new()
    {
        takers[OvObject.ElementOf<T>()] = reader => Hand(take, OvObject.ReadFrom<T>(reader));
        return this;
    }

    /// <summary>The refusal that the text holds, if any. With a header, only one on an element of that name counts.</summary>
    public OvServerMessage? Scan(string text, string? header = null)
    {
        Nesting.Check(text);
        whole = text;
        OvServerMessage? refusal = null;
        using XmlReader reader = XmlReader.Create(new StringReader(text), Reading);
        reader.Read();
        while (reader.ReadState == ReadState.Interactive)
        {
            if (reader.NodeType != XmlNodeType.Element)
            {
                reader.Read();
                continue;
            }
            string? message = reader.GetAttribute("errorMessage");
            if (message != null && (header == null || reader.LocalName == header)) refusal = Refusal(message, CodeOf(reader));
            // A refusal may have the name of a record or a table, and still holds none. A taker moves behind its element, where the
            // next one may follow at once.
            if (message == null && takers.TryGetValue(reader.LocalName, out Action<XmlReader>? take)) take(reader);
            else reader.Read();
        }
        return refusal;
    }

    /// <summary>Hands over nothing before all was read, and something else was done: a text that can't be read changes nothing.</summary>
    public void ScanWhole(string text, Action begin)
    {
        waiting = [];
        Scan(text);
        begin();
        foreach (Action hand in waiting) hand();
    }

    private void Hand<T>(Action<T> take, T found)
    {
        if (waiting == null) take(found);
        else waiting.Add(() => take(found));
    }

    private static OvServerMessage Refusal(string message, ErrorCode code) =>
        new(message) { ErrorCode = code, IsRefusal = code != ErrorCode.CriticalError };

    private static ErrorCode CodeOf(XmlReader reader) =>
        int.TryParse(reader.GetAttribute("errorCode"), out int code) ? (ErrorCode)code : ErrorCode.NoError;
}
