/*
 * Holds the shipped design tables against the record classes that read them, and against the
 * catalogue that says which tables clients ask for each day. Reflection pairs each record class
 * with its table, so new classes join by themselves. Other tests write rows back to find lost
 * values, feed broken files from a temporary folder to see the error, and check how picture names
 * become numbers.
 */
using System.Reflection;
using System.Text.Json;
using System.Xml.Linq;
using Orvane.LocalServer;
using Orvane.Model.Designs;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Wire;

namespace Orvane.ServerTests.Tables;

public sealed class TableTests
{
    /// <summary>
    /// One set of tables serves all cases, though xUnit makes a new instance of the class for each.
    /// </summary>
    private static readonly DesignTables tables = DesignTables.Shipped;

    /// <summary>The record class of each table. Files and sprites list what the art program made: their rows here only name it.</summary>
    public static TheoryData<string, Type> Records => [.. typeof(OvObject).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(OvObject)) && type is { IsAbstract: false, IsGenericType: false })
        .Select(type => (OvObject.ElementOf(type) + "s", type))
        .Where(record =>
            DesignTableCatalog.Tables.Any(table => table.Table == record.Item1) && record.Item1 is not ("Files" or "Sprites"))];

    [Theory]
    [MemberData(nameof(Records))]
    public void The_server_reads_every_table(string table, Type record)
    {
        // Some texts name a setting.
        Lookups.Current = new TableLookups(tables, Turn.Origin, tables.All<Setting>()[0]);
        // The record type comes as a value, so the generic All is closed by reflection. The
        // table's name is passed as the message, to tell which one was empty.
        MethodInfo all = typeof(DesignTables).GetMethod(nameof(DesignTables.All))!.MakeGenericMethod(record);
        Assert.True(((System.Collections.ICollection)all.Invoke(tables, [])!).Count > 0, table);
    }

    /// <summary>The settings are two records: one goes to clients, the other one stays here.</summary>
    [Theory]
    [InlineData("Captains", typeof(Captain))]
    [InlineData("ChatLines", typeof(ChatLine))]
    [InlineData("Fleets", typeof(Fleet))]
    [InlineData("LimitedOffers", typeof(LimitedOffer))]
    [InlineData("StoreSales", typeof(StoreSale))]
    [InlineData("Ships", typeof(ReadyShip))]
    [InlineData("Settings", typeof(Setting), typeof(OwnSetting))]
    public void What_the_server_alone_knows_is_read_and_written_without_a_loss(string table, params Type[] records)
    {
        // Each value of a row must come back from at least one of the records, so the two settings
        // classes may share a row between them. The comparison goes one way: a copy may write more
        // than the row had, such as defaults, but may not lose anything.
        foreach (string row in XElement.Parse(tables.TextOf(table)).Elements().Select(row => row.ToString()))
            Assert.Empty(ValuesOf(row).Except(records.SelectMany(record => ValuesOf(Copy(record, row)))));

        // Reads the row as the given record and writes it again; what the class does not know is
        // missing from the result.
        static string Copy(Type record, string text) =>
            ((OvObject)typeof(OvObject).GetMethod(nameof(OvObject.Deserialize))!.MakeGenericMethod(record).Invoke(null, [text])!)
                .Serialize();

        // Makes one sentence of each attribute, so that their order does not matter. The count of
        // earlier siblings keeps equal elements apart: <A x="1"><B y="2"/><B y="2"/></A> gives "A
        // 0: x is 1", "B 0: y is 2" and "B 1: y is 2".
        static IEnumerable<string> ValuesOf(string text) =>
            from element in XElement.Parse(text).DescendantsAndSelf()
            let place = $"{element.Name} {element.ElementsBeforeSelf().Count()}"
            from attribute in element.Attributes()
            select $"{place}: {attribute.Name} is {attribute.Value}";
    }

    /// <summary>
    /// Four faults in turn: no file at all, XML that breaks off, a word where a number belongs, and
    /// two rows with the same key.
    /// </summary>
    [Theory]
    [InlineData(null, "Could not find file")]
    [InlineData("<Leagues><League", "Unexpected end of file")]
    [InlineData("<Leagues><League LeagueId='1' MinTrophy='few'/></Leagues>", "League 1: MinTrophy=\"few\" can't be read.")]
    [InlineData("<Leagues><League LeagueId='1'/><League LeagueId='1'/></Leagues>", "Key: 1")]
    public void A_faulty_table_is_told_with_its_file_and_row(string? text, string fault)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-");
        string file = Path.Combine(folder.FullName, "Leagues.xml");
        if (text != null) File.WriteAllText(file, text);
        // Making the tables and reading them both happen inside the lambda, so the test does not
        // depend on which of the two finds the fault. Each fault must arrive as a ServerException,
        // also those that begin as errors of the file system or the XML reader.
        ServerException error = Assert.Throws<ServerException>(() => new DesignTables(folder.FullName).All<OvLeague>());
        Assert.StartsWith(file, error.Message);
        Assert.Contains(fault, error.Message);
        folder.Delete(true);
    }

    /// <summary>Otherwise a game that stays open over midnight would never have the new rows.</summary>
    [Fact]
    public void Games_ask_each_day_for_the_tables_that_turn_with_the_calendar() => Assert.All(DesignTableCatalog.Tables,
        static table => Assert.Equal(Turn.Of(table.Table) is { IsAnnounced: false }, table.IsDaily));

    [Fact]
    public void No_two_pictures_have_the_same_number()
    {
        using JsonDocument art =
            JsonDocument.Parse(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "content", "art", "index.json")));
        string[] names = [.. art.RootElement.EnumerateObject().Select(picture => picture.Name)];
        // Two names with one number would leave fewer distinct numbers than names.
        Assert.Equal(names.Length, names.Select(NameIds.Of).Distinct().Count());
    }

    /// <summary>
    /// The value "SpriteId" of another attribute stays, as does a number already in a list. In JSON
    /// the name loses its quotes too, because a number takes its place.
    /// </summary>
    [Theory]
    [InlineData("""<Room SpriteId="room/lab/on" Name="SpriteId"/>""", """<Room SpriteId="{0}" Name="SpriteId"/>""")]
    [InlineData("""<Room SpriteId="7,room/lab/on"/>""", """<Room SpriteId="7,{0}"/>""")]
    [InlineData("""<Room Metadata='{"SpriteId":"room/lab/on","Name":"a"}'/>""", """<Room Metadata='{"SpriteId":{0},"Name":"a"}'/>""")]
    public void Names_in_tables_become_numbers(string written, string read) =>
        Assert.Equal(read.Replace("{0}", $"{NameIds.Of("room/lab/on")}"), NameIds.ReplaceNames(written));
}
