/*
 * Checks that PromiseRules compares the numbers in a description with the values of the same row.
 * Each case becomes a table of one row in a temporary folder, and IsKept tells whether the report
 * stayed empty.
 */
using Orvane.Data;
using Orvane.Data.Rules;

namespace Orvane.Check.Tests;

public sealed class PromiseRulesTests
{
    /// <summary>
    /// A rate counts by the second: 0.69444 times 3600 is about 2,500 an hour, so the capacity of
    /// 5000 beside it does no harm.
    /// </summary>
    [Theory]
    [InlineData("Digs up to 400 minerals, and more.", "ManufactureCapacity=\"400\"", true)]
    [InlineData("Digs up to 400 minerals, and more.", "ManufactureCapacity=\"800\"", false)]
    [InlineData("Digs 2,500 minerals an hour.", "ManufactureCapacity=\"5000\" ManufactureRate=\"0.69444\"", true)]
    [InlineData("Shoots every 5 seconds.", "ReloadTime=\"240\"", false)]
    public void A_room_that_does_something_else_than_it_says_is_told(string words, string values, bool isTrue) =>
        Assert.Equal(isTrue, IsKept("RoomDesigns", $"""<RoomDesign RoomDesignId="1" RoomDescription="{words}" {values}/>"""));

    /// <summary>
    /// Times are held in seconds: 4 hours are 14400 and a day is 86400. "One of three" needs three
    /// choices in Content, where two are given, while "One of them" promises nothing.
    /// </summary>
    [Theory]
    [InlineData("Takes 4 hours off your research.", "EnhancementValue=\"14400\"", true)]
    [InlineData("Takes 4 hours off your research.", "EnhancementValue=\"1440\"", false)]
    [InlineData("Holds 40,000 gas. Fluffy.", "EnhancementValue=\"40000\"", true)]
    [InlineData("Holds one of three things.", "Content=\"item:1|item:2\"", false)]
    [InlineData("Keeps attackers away for a whole day.", "EnhancementValue=\"86400\"", true)]
    [InlineData("One of them is left-handed.", "", true)]
    public void What_gives_less_than_it_says_is_told(string words, string values, bool isTrue) =>
        Assert.Equal(isTrue, IsKept("ItemDesigns", $"""<ItemDesign ItemDesignId="1" ItemDesignDescription="{words}" {values}/>"""));

    /// <summary>
    /// The data and the rules share one report, so a fault from either makes this false.
    /// </summary>
    private static bool IsKept(string table, string row)
    {
        string folder = Directory.CreateTempSubdirectory("orvane-").FullName;
        File.WriteAllText($"{folder}/{table}.xml", $"<{table}>{row}</{table}>");
        Report report = new([]);
        PromiseRules.Check(new(Schema.Load(Path.Combine(AppContext.BaseDirectory, "tables.txt")), report, folder), report);
        Directory.Delete(folder, true);
        return !report.Faults.Any();
    }
}
