using Orvane.Data;
using Orvane.Data.Rules;

namespace Orvane.Check.Tests;

public sealed class PromiseRulesTests
{
    [Theory]
    [InlineData("Takes 4 hours off your research.", "EnhancementValue=\"14400\"", true)]
    [InlineData("Takes 4 hours off your research.", "EnhancementValue=\"1440\"", false)]
    [InlineData("Holds 40,000 gas. Fluffy.", "EnhancementValue=\"40000\"", true)]
    [InlineData("Holds one of three things.", "Content=\"item:1|item:2\"", false)]
    [InlineData("Keeps attackers away for a whole day.", "EnhancementValue=\"86400\"", true)]
    [InlineData("One of them is left-handed.", "", true)]
    public void What_gives_less_than_it_says_is_told(string words, string values, bool isTrue)
    {
        string folder = Directory.CreateTempSubdirectory("orvane-").FullName;
        File.WriteAllText($"{folder}/ItemDesigns.xml",
            $"""<ItemDesigns><ItemDesign ItemDesignId="1" ItemDesignDescription="{words}" {values}/></ItemDesigns>""");
        Report report = new([]);
        PromiseRules.Check(new(Schema.Load(Path.Combine(AppContext.BaseDirectory, "tables.txt")), report, folder), report);
        Directory.Delete(folder, true);
        Assert.Equal(isTrue, !report.Faults.Any());
    }
}
