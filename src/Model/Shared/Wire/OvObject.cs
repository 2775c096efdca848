using System.Xml;

namespace Orvane.Model.Shared.Wire;

/// <summary>
/// The base of every record that travels between game and server.
/// <para><b>Records.</b> An <c>OvSprite</c> travels as the element Sprite, another class under its own name, unless it is marked with one:
/// <c>[Wire("Sprite")]</c>. Each property that travels is marked; nothing unmarked ever does. There is no other code for reading,
/// writing, copying or storing.</para>
/// <code>
/// [Wire] public int SpriteId { get; set; }                                // attribute under its own name
/// [Wire("Hp")] public double ServerHp { get; set; }                       // or under another
/// [Wire] public int? AnimationId { get; set; }                            // 0 on the wire is none
/// [Wire] public RoomType RoomType { get; set; }                           // exact member name; any other text: value 0
/// [Wire(Else = Rarity.None)] public Rarity Rarity { get; set; }           // ... or this member
/// [Wire(Strict = true)] public ShipType ShipType { get; set; }            // ... or the whole record fails
/// [Wire(Date = DateForm.Origin)] public DateTime From { get; set; }       // see DateForm
/// [Wire] public List&lt;int&gt; FrameIds { get; set; } = [];                     // "3,5,8"
/// [Wire] public UserSeason? UserSeason { get; set; }                      // a record: child element
/// [WireList("Lifts", "Lift")] public List&lt;OvLift&gt; Lifts { get; } = [];    // records within a wrapper
/// [WireList] public List&lt;OvLift&gt; Lifts { get; } = [];                     // records directly below this one
/// </code>
/// <para>What the text doesn't mention keeps what the constructor gave it, so initial values are the defaults. A text
/// that one class alone understands (prices, stickers, metadata) is a marked string property with its logic beside it:
/// see <see cref="Parsed{T}"/>. A property that can only be read is written and never read back; one that can only be
/// set is the reverse. A setter may run on a worker thread: it keeps its value and touches no manager, picture or text
/// table. Other records are found on first use, through <see cref="Link{T}"/>.</para>
/// </summary>
public abstract class OvObject
{
    private static readonly XmlReaderSettings reading = new() { IgnoreComments = true, IgnoreWhitespace = true, CheckCharacters = false };

    /// <summary>The name of the element in which records of that class travel.</summary>
    public static string ElementOf<T>() where T : OvObject => ElementOf(typeof(T));

    public static string ElementOf(Type record) => WirePlan.ElementOf(record);

    /// <summary>The record as XML on one line, under the element name of its actual class.</summary>
    public string Serialize() => RecordWriter.Write(this);

    /// <summary>Writes the record into a larger text, such as a reply.</summary>
    public void WriteTo(XmlWriter writer)
    {
        WirePlan plan = WirePlan.Of(GetType());
        plan.Write(this, writer, plan.Element);
    }

    /// <summary>Reads one record; an empty text gives none. Another element or a bad value is a <see cref="WireException"/>.</summary>
    public static T? Deserialize<T>(string? text) where T : OvObject, new() =>
        string.IsNullOrWhiteSpace(text) ? null : RecordReader.Read<T>(text);

    /// <summary>Reads the record whose element the reader stands on, or reaches next, and moves behind it.</summary>
    public static T ReadFrom<T>(XmlReader reader) where T : OvObject, new()
    {
        WirePlan plan = WirePlan.Of(typeof(T));
        try
        {
            reader.MoveToContent();
            if (reader.LocalName != plan.Element) throw new WireException($"<{plan.Element}> is expected, not <{reader.LocalName}>.");
            T record = new();
            plan.Read(record, reader);
            return record;
        }
        catch (XmlException fault)
        {
            throw new WireException($"{plan.Element}: {fault.Message}", fault);
        }
    }

    /// <summary>Reads the records directly below a root element of any name.</summary>
    public static List<T> DeserializeList<T>(string text) where T : OvObject, new()
    {
        using XmlReader reader = XmlReader.Create(new StringReader(text), reading);
        List<T> records = [];
        reader.MoveToContent();
        reader.Read();
        while (reader.MoveToContent() == XmlNodeType.Element) records.Add(ReadFrom<T>(reader));
        return records;
    }

    /// <summary>
    /// Takes over every marked property that both records have, except those named (with nameof): how a newer copy is merged
    /// into a held record. Children are copied, never shared; a child or list that the other one lacks stays as it is here.
    /// </summary>
    public void CopyFrom(OvObject other, params ReadOnlySpan<string> except)
    {
        if (!ReferenceEquals(this, other)) WirePlan.Copy(other, this, except);
    }

    /// <summary>True for a record of the same class in which all that travels is the same.</summary>
    public bool IsSame(OvObject other) => WirePlan.AreSame(this, other);
}
