/*
 * Reads each design table in the output's designs folder through its record class, writes it again
 * and compares the two. File names are matched by reflection with the classes that have a Records
 * property, and these names feed the theories. Text first turns the symbolic names in a file into
 * numbers, Read calls the class's own loader, and AssertHolds walks both XML trees side by side. A
 * second theory checks that metadata texts can be parsed.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Orvane.Model.Designs;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Designs;

/// <summary>The game's own tables against the record classes that carry them.</summary>
public sealed partial class TablesTests
{
    private static readonly string folder = Path.Combine(AppContext.BaseDirectory, "designs");

    /// <summary>
    /// The key is the name on the wire, or the class name where no attribute gives one. Two classes
    /// with the same key make ToDictionary throw, which fails the whole test class.
    /// </summary>
    private static readonly Dictionary<string, Type> lists = typeof(OvObject).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && !type.IsGenericType && type.GetProperty("Records") != null)
        .ToDictionary(type => type.GetCustomAttribute<WireAttribute>()?.Name ?? type.Name);

    /// <summary>
    /// The instance is dropped at once; only what its constructor sets up is wanted.
    /// </summary>
    public TablesTests() => _ = new TestWorld();

    /// <summary>
    /// A file that matches no record class is left out here without a failure, so a misspelt wire
    /// name shows up as a missing case and not as a red one.
    /// </summary>
    public static TheoryData<string> Tables =>
        [.. Directory.GetFiles(folder).Select(path => Path.GetFileNameWithoutExtension(path)).Where(lists.ContainsKey).Order()];

    public static TheoryData<string> TablesWithMetadata =>
        [.. Tables.Select(row => row.Data).Where(table => RecordOf(table).GetProperty("MetadataString") != null)];

    [Theory, MemberData(nameof(Tables))]
    public void A_table_is_read_and_written_without_a_loss(string table)
    {
        string text = Text(table);

        string written = Read(table, text).Serialize();

        // The first check compares with the source and allows for harmless differences in
        // spelling. The second is strict: once written, the text must come out identical after
        // another round.
        AssertHolds(XElement.Parse(text), XElement.Parse(written));
        Assert.Equal(written, Read(table, written).Serialize());
    }

    [Theory, MemberData(nameof(TablesWithMetadata))]
    public void The_metadata_of_a_table_can_be_read(string table)
    {
        PropertyInfo text = RecordOf(table).GetProperty("MetadataString")!;
        PropertyInfo metadata = RecordOf(table).GetProperty("Metadata")!;
        IEnumerable<OvObject> records = (IEnumerable<OvObject>)lists[table].GetProperty("Records")!.GetValue(Read(table, Text(table)))!;

        // Rows without a metadata text are skipped, since only a text that is there has to yield
        // an object.
        Assert.All(records.Where(record => !string.IsNullOrEmpty((string?)text.GetValue(record))),
            record => Assert.NotNull(metadata.GetValue(record)));
    }

    private static Type RecordOf(string table) => lists[table].GetProperty("Records")!.PropertyType.GenericTypeArguments[0];

    private static OvObject Read(string table, string text)
    {
        // LoadFromText may be inherited, and reflection finds a base class's public static methods
        // only with FlattenHierarchy.
        MethodInfo load = lists[table]
            .GetMethod("LoadFromText", BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy)!;
        // Without DoNotWrapExceptions a parse error would arrive inside a
        // TargetInvocationException and hide its cause in the test's output.
        return (OvObject)load.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
    }

    /// <summary>
    /// Attributes are checked from the source's side: each one there must be written, but extra
    /// ones in the written row, such as defaults, are accepted. Picture and Sound are exempt.
    /// </summary>
    private static void AssertHolds(XElement source, XElement written)
    {
        Assert.Equal(source.Name, written.Name);
        foreach (XAttribute attribute in source.Attributes().Where(attribute => attribute.Name.LocalName is not ("Picture" or "Sound")))
            Assert.True(Same(attribute.Value, written.Attribute(attribute.Name)?.Value),
                $"{attribute} became {written.Attribute(attribute.Name)} in {source}");

        // Written children with neither attributes nor elements are ignored. The counts are
        // compared before pairing because Zip stops at the shorter list and would pass over
        // missing rows; pairing goes by position, so order counts too.
        List<XElement> children = written.Elements().Where(child => child.HasAttributes || child.HasElements).ToList();
        Assert.Equal(source.Elements().Count(), children.Count);
        foreach ((XElement child, XElement writtenChild) in source.Elements().Zip(children)) AssertHolds(child, writtenChild);
    }

    /// <summary>
    /// Texts may differ when they mean the same: "1.0" equals "1" as a number, and the origin date
    /// may be written as an empty text. An attribute that wasn't written is null here and equals
    /// nothing.
    /// </summary>
    private static bool Same(string source, string? written) =>
        source == written
        || (written == "" && source == $"{GameDate.Origin:s}")
        || (double.TryParse(source, out double number) && double.TryParse(written, out double writtenNumber) && number == writtenNumber);

    /// <summary>Rows name their flags, pictures, animations and sounds; on the wire these are numbers, for media here any.</summary>
    private static string Text(string table)
    {
        // Numbers are given out from 1 in order of first appearance, and a name that comes back
        // gets its earlier number. They hold for one call only, so a list such as "a,b,a" becomes
        // "1,2,1".
        Dictionary<string, int> ids = [];
        XElement rows = XElement.Parse(MediaNames()
            .Replace(File.ReadAllText(Path.Combine(folder, table + ".xml")), names => string.Join(',', names.Value.Split(',').Select(Id))));
        FlagNames.ToNumbers(rows);
        return rows.ToString();

        string Id(string name)
        {
            if (int.TryParse(name, out _)) return name;
            ids.TryAdd(name, ids.Count + 1);
            return ids[name].ToString();
        }
    }

    /// <summary>
    /// Matches only the value between the quotes, after an XML attribute (SpriteId="x") or a JSON
    /// key ("SpriteId":"x"). Nothing anchors the start of the name, so longer names with these
    /// endings match as well; empty values don't.
    /// </summary>
    [GeneratedRegex("(?<=(?:SpriteIds?|AnimationId|SoundFileId|AnimationSprites)(?:=|\":)\")[^\"]+")]
    private static partial Regex MediaNames();
}
