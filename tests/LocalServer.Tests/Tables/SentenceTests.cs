using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Rooms;

namespace Orvane.ServerTests.Tables;

public sealed class SentenceTests
{
    /// <summary>Of the tables as clients get them, and of what the server tells of a row that it knows in English.</summary>
    [Theory]
    [InlineData("en", "Stores 24,000 gas.")]
    [InlineData("de", "Lagert 24.000 Gas.")]
    public void Words_of_a_row_have_its_values_in_each_language(string language, string store)
    {
        DesignTables tables = DesignTables.Shipped;
        string known = tables.Find<RoomDesign>(1102)!.RoomDescription;
        Assert.StartsWith("Stores 24,000 gas.", known);
        Assert.StartsWith(store, tables.Say(known, language));
        Assert.Contains(store, tables.TextOf("RoomDesigns", language));
        Assert.DoesNotContain("{Capacity", tables.TextOf("RoomDesigns", language));
    }
}
