/*
 * Reads the content beside the test program with the server's own classes: tables must have rows,
 * pictures must have numbers of their own, and sprite names in table text must turn into numbers.
 * The table cases come from reflection over the model's assembly, so a new record class whose name
 * fits a catalogued table is tested without a change here.
 */
using System.Reflection;
using System.Text.Json;
using Orvane.LocalServer;
using Orvane.Model.Designs;
using Orvane.Model.Shared.Wire;

namespace Orvane.ServerTests;

public sealed class TableTests
{
    /// <summary>
    /// Static, because xUnit makes a new instance of the class for each case and all cases can
    /// share one set of tables.
    /// </summary>
    private static readonly DesignTables tables = new(Path.Combine(AppContext.BaseDirectory, "content", "designs"));

    /// <summary>The record class of each table. Files and sprites list what the art program made: their rows here only name it.</summary>
    public static TheoryData<string, Type> Records => [.. typeof(OvObject).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(OvObject)) && type is { IsAbstract: false, IsGenericType: false })
        .Select(type => ((type.GetCustomAttribute<WireAttribute>(false)?.Name ?? type.Name) + "s", type))
        .Where(record => DesignTableCatalog.Tables.Any(table => table.Table == record.Item1) && record.Item1 is not ("Files" or "Sprites"))];

    [Theory]
    [MemberData(nameof(Records))]
    public void The_server_reads_every_table(string table, Type record)
    {
        // The record type is known only at run time, so the generic method is closed by reflection
        // and its result is counted as a plain ICollection.
        MethodInfo all = typeof(DesignTables).GetMethod(nameof(DesignTables.All))!.MakeGenericMethod(record);
        Assert.True(((System.Collections.ICollection)all.Invoke(tables, [])!).Count > 0, table);
    }

    [Fact]
    public void No_two_pictures_have_the_same_number()
    {
        using JsonDocument art = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "content", "art", "index.json")));
        string[] names = [.. art.RootElement.EnumerateObject().Select(picture => picture.Name)];
        Assert.Equal(names.Length, names.Select(NameIds.Of).Distinct().Count());
    }

    /// <summary>
    /// Only values of SpriteId change, not an attribute that has this word as its value. In a list
    /// the 7 stays, and in JSON the quotes go with the name, so that a bare number remains.
    /// </summary>
    [Theory]
    [InlineData("""<Room SpriteId="room/lab/on" Name="SpriteId"/>""", """<Room SpriteId="{0}" Name="SpriteId"/>""")]
    [InlineData("""<Room SpriteId="7,room/lab/on"/>""", """<Room SpriteId="7,{0}"/>""")]
    [InlineData("""<Room Metadata='{"SpriteId":"room/lab/on","Name":"a"}'/>""", """<Room Metadata='{"SpriteId":{0},"Name":"a"}'/>""")]
    public void Names_in_tables_become_numbers(string written, string read) =>
        Assert.Equal(read.Replace("{0}", $"{NameIds.Of("room/lab/on")}"), NameIds.Number(written));
}
