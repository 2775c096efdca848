using System.Xml;

namespace Orvane.Model.Shared.Wire;

/// <summary>Turns texts into records. To begin takes longer than most texts do, so each thread keeps its reader for the next.</summary>
internal sealed class RecordReader : TextReader
{
    private const int LongestKept = 1 << 16;

    /// <summary>Stands behind each text, where the reader waits for the next one.</summary>
    private const string End = "<?end?>";

    private static readonly ThreadLocal<RecordReader?> spare = new();

    private readonly XmlReader reader;
    private string text = "";
    private int place;

    // As a fragment, one text may follow another.
    private RecordReader() => reader = XmlReader.Create(this, new XmlReaderSettings
        { IgnoreComments = true, IgnoreWhitespace = true, CheckCharacters = false, ConformanceLevel = ConformanceLevel.Fragment });

    public static T Read<T>(string text) where T : OvObject, new()
    {
        RecordReader own = spare.Value ?? new();
        // A record may hold another one as a text, and one that can't be read leaves half of it behind.
        spare.Value = null;
        own.text = text;
        // A declaration may stand before the first text alone, and says nothing that isn't known.
        own.place = text.StartsWith("<?xml ", StringComparison.Ordinal) ? text.IndexOf("?>", StringComparison.Ordinal) + 2 : 0;
        T record = OvObject.ReadFrom<T>(own.reader);
        if (own.reader.Name != "end") throw new WireException($"{OvObject.ElementOf<T>()}: Something stands behind it.");
        if (text.Length <= LongestKept) spare.Value = own;
        return record;
    }

    public override int Read(char[] buffer, int index, int count)
    {
        if (place == text.Length && text != End) (text, place) = (End, 0);
        int taken = Math.Min(count, text.Length - place);
        text.CopyTo(place, buffer, index, taken);
        place += taken;
        return taken;
    }
}
