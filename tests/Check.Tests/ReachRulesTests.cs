/*
 * Checks that ReachRules tells of items, crew, goals and hulls that no player can get to. The
 * tables in sound give no fault, and each case swaps one piece of text in them to break a single
 * link. The changed tables are written to a temporary folder, loaded and checked there.
 */
using Orvane.Data;
using Orvane.Data.Rules;

namespace Orvane.Check.Tests;

public sealed class ReachRulesTests
{
    /// <summary>
    /// The links hang together: the reward gives 3711, whose Content gives 12, and three of 12 make
    /// 13. Item 61 comes only from StoreItems. A new row here needs a source of its own, or the
    /// first case fails.
    /// </summary>
    private static readonly Dictionary<string, string> sound = new()
    {
        ["RewardDesigns"] = """<RewardDesign RewardDesignId="1" ArgumentString="mineral:5|item:3711x2"/>""",
        ["StoreItems"] = """<StoreItem StoreItemId="1" RewardString="item:61"/>""",
        ["ItemDesigns"] = """
            <ItemDesign ItemDesignId="3711" ItemType="Equipment" Content="item:12"/>
            <ItemDesign ItemDesignId="12" ItemType="Equipment"/>
            <ItemDesign ItemDesignId="13" ItemType="Equipment" Ingredients="12x3"/>
            <ItemDesign ItemDesignId="61" ItemType="Equipment"/>
            """,
        ["CharacterDesigns"] = """
            <CharacterDesign CharacterDesignId="101" Flags="1" Chance="5"/>
            <CharacterDesign CharacterDesignId="153" Flags="3"/>
            """,
        ["AchievementDesigns"] = """<AchievementDesign AchievementDesignId="6" AchievementType="Admiral" AchievementGoal="3"/>""",
        ["ShipDesigns"] = """
            <ShipDesign ShipDesignId="109" ShipLevel="9" RaceId="1" ShipType="Player"/>
            <ShipDesign ShipDesignId="110" ShipLevel="10" RaceId="1" ShipType="Player" RequiredShipDesignId="109"/>
            <ShipDesign ShipDesignId="401" ShipLevel="6" ShipType="Player"/>
            """,
    };

    /// <summary>
    /// Making 13 from 61 instead of 12 leaves it with the store as its only source, hence the
    /// regional edition. A goal of 3 passes and 4 is one too many.
    /// </summary>
    [Theory]
    [InlineData("", "", null)]
    [InlineData("item:3711x2", "item:3712", "nobody ever gets it")]
    [InlineData("Content=\"item:12\"", "", "nobody ever gets it")]
    [InlineData("ArgumentString", "RequirementString", "nobody ever gets it")]
    [InlineData("\"12x3\"", "\"61x3\"", "only the regional edition has it")]
    [InlineData("Chance=\"5\"", "", "nobody ever meets them")]
    [InlineData("Goal=\"3\"", "Goal=\"4\"", "there are 3 people to meet")]
    [InlineData("RequiredShipDesignId=\"109\"", "", "no larger hull follows")]
    public void What_nobody_can_have_is_told(string right, string wrong, string? fault)
    {
        string folder = Directory.CreateTempSubdirectory("orvane-").FullName;
        // Replace throws on an empty search text, so the case without a change takes the rows as
        // they are.
        foreach ((string table, string rows) in sound)
            File.WriteAllText($"{folder}/{table}.xml", $"<{table}>{(right == "" ? rows : rows.Replace(right, wrong))}</{table}>");
        Report report = new([]);
        ReachRules.Check(new(Schema.Load(Path.Combine(AppContext.BaseDirectory, "tables.txt")), report, folder), report);
        Directory.Delete(folder, true);
        // One broken link can strand several items, so it is enough that one of the faults has the
        // expected words.
        if (fault == null) Assert.Empty(report.Faults);
        else Assert.Contains(report.Faults, text => text.Contains(fault));
    }
}
