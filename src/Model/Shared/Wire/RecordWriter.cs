using System.Text;
using System.Xml;

namespace Orvane.Model.Shared.Wire;

/// <summary>Turns records into texts. Its buffers are far larger than most of them, so each thread keeps one for the next.</summary>
internal sealed class RecordWriter
{
    private const int LongestKept = 1 << 16;

    private static readonly ThreadLocal<RecordWriter?> spare = new();

    private readonly StringBuilder text = new();
    private readonly XmlWriter writer;

    // As a fragment, one text may follow another.
    private RecordWriter() =>
        writer = XmlWriter.Create(text, new XmlWriterSettings { OmitXmlDeclaration = true, ConformanceLevel = ConformanceLevel.Fragment });

    public static string Write(OvObject record)
    {
        RecordWriter own = spare.Value ?? new();
        // A record may hold another one as a text, and one that can't be written leaves half of it behind.
        spare.Value = null;
        string written = own.TextOf(record);
        if (written.Length <= LongestKept) spare.Value = own;
        return written;
    }

    private string TextOf(OvObject record)
    {
        text.Clear();
        record.WriteTo(writer);
        writer.Flush();
        return text.ToString();
    }
}
