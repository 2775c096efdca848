using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Expressions;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;
using Kind = Orvane.Model.Shared.Enums.RequirementConditionType;
using Sign = Orvane.Model.Shared.Enums.RequirementOperator;

namespace Orvane.Model.Tests.Rules.Requirements;

public sealed partial class RequirementTests
{
    /// <summary>A ship of level 4 with 700 gas, 400 minerals and two of item 5, and a player who completed mission 7.</summary>
    public RequirementTests()
    {
        TestWorld world = new() { Ship = new() { ShipDesignId = 1 }, User = new() { CompletedMissionDesignIds = [7], Trophy = 50 } };
        world.Ship.OvMainItems.Replace([new() { ItemDesignId = 2, Quantity = 700 }, new() { ItemDesignId = 3, Quantity = 400 },
            new() { ItemDesignId = 5, Quantity = 2 }]);
        world.With(1, new ShipDesign { ShipDesignId = 1, ShipLevel = 4 })
            .With(2, new ItemDesign { ItemDesignId = 2, ItemDesignName = "Gas", ItemType = ItemType.Gas })
            .With(3, new ItemDesign { ItemDesignId = 3, ItemDesignName = "Minerals", ItemType = ItemType.Mineral })
            .With(5, new ItemDesign { ItemDesignId = 5, ItemDesignName = "Wrench" })
            .With(9, new RoomDesign { RoomDesignId = 9, RootRoomDesignId = 9, RoomName = "Laser" })
            .With(8, new MissionDesign { MissionDesignId = 8, MissionTitle = "First Light" });
    }

    [Theory]
    [InlineData("ridudiv>=100", Kind.Ridudiv, Sign.GreaterOrEquals, 100, "100")]
    [InlineData("ridudiv==100", Kind.Ridudiv, Sign.Equals, 100, "100")]
    [InlineData("Trophy > 5", Kind.Trophies, Sign.Greater, 5, "5")]
    [InlineData("gas>=100", Kind.Item, Sign.GreaterOrEquals, 100, "2")]
    [InlineData("gascapacity<=500", Kind.Capacity, Sign.LessOrEquals, 500, "2")]
    [InlineData("item:48x10", Kind.Item, Sign.GreaterOrEquals, 10, "48")]
    [InlineData("item:48", Kind.Item, Sign.GreaterOrEquals, 1, "48")]
    [InlineData("marker:1x5", Kind.Marker, Sign.GreaterOrEquals, 5, "1")]
    [InlineData("system:120<50", Kind.SystemExploration, Sign.Less, 50, "120")]
    [InlineData("isvip==0", Kind.Membership, Sign.Equals, 0, "0")]
    [InlineData("mission:55", Kind.Mission, Sign.Equals, 55, "55")]
    [InlineData("promotion:12", Kind.Promotion, Sign.Equals, 12, "12")]
    [InlineData("secondssincelastpurchase<-60", Kind.LastPurchase, Sign.Less, -60, "-60")]
    [InlineData("(gas+mineral)>=1000", Kind.Mixed, Sign.GreaterOrEquals, 1000, "gas+mineral")]
    [InlineData("(item:48)x10", Kind.Item, Sign.GreaterOrEquals, 10, "48")]
    [InlineData("((trophy>5))", Kind.Trophies, Sign.Greater, 5, "5")]
    [InlineData("(secondssincelastpurchase<-60)", Kind.LastPurchase, Sign.Less, -60, "-60")]
    [InlineData("gas+mineral>=1000", Kind.Unknown, Sign.GreaterOrEquals, 0, "0")]
    [InlineData("mispelt:7", Kind.Unknown, Sign.Equals, 0, "0")]
    public void A_condition_is_taken_apart(string text, Kind type, Sign comparison, int goal, string argument) =>
        Assert.Equal((type, argument, comparison, goal), ExpressionHelper.ParseRequirementData(text));

    [Theory]
    [InlineData("a||b", "Or(a b)")]
    [InlineData("a && b && c", "And(a) And(b) And(c)")]
    [InlineData("a||b&&c", "Or(a b) And(c)")]
    [InlineData("shiplevel>=5 and item:4", "And(a) And(b)")]
    [InlineData("(a&&b)||c", "Or(And(a b) c)")]
    [InlineData("c&&(a||(b&&d))", "And(c) Or(a And(b d))")]
    [InlineData("(gas+mineral)>=5 || a", "Or(a b)")]
    [InlineData("", "")]
    public void A_text_becomes_sets_of_conditions(string text, string sets)
    {
        Assert.Equal(Shape(sets), string.Join(' ', OvRequirementSet.ParseRequirementSets(text).Select(Write)));

        // Which letter a condition has doesn't matter, only where it stands.
        static string Shape(string sets) => System.Text.RegularExpressions.Regex.Replace(sets, @"\b[a-d]\b", "_");
        static string Write(OvRequirementSet set) =>
            set is OvRequirement ? "_" : $"{set.requirementOperator}({string.Join(' ', set.requirements.Select(Write))})";
    }

    [Theory]
    [InlineData("shiplevel>=4 && trophy>=100", "You require at least 100 <color=yellow>Trophies</color>.")]
    [InlineData("mission:7 && mission:8", "You must have successfully completed \"<color=yellow>First Light</color>\".")]
    [InlineData("item:5 && item:5x3", "You require at least 3 <color=yellow>Wrench</color>.")]
    [InlineData("shiplevel<4", "You must command a Level <color=yellow>3</color> or lower ship.")]
    [InlineData("room:9>1", "Your ship must contain at least 2 <color=yellow>Laser</color>.")]
    [InlineData("room:10", "Special requirements not met to unlock this ship.")] // no such room
    [InlineData("(gas+mineral)>=1000 && (gas+mineral)>=2000", "Special requirements not met to unlock this ship.")]
    [InlineData("item:5x3 || shiplevel>=4", "You require at least 3 <color=yellow>Wrench</color>.")] // the first, though another one holds
    [InlineData("shiplevel>=4 && mission:7 && (gas+mineral)>=1000", "Unknown Requirement")] // nothing is missing
    public void The_player_is_told_what_is_missing(string text, string reason) =>
        Assert.Equal(reason, RequirementsHelper.GetUnsatisfiedRequirementsString(OvRequirementSet.ParseRequirementSets(text)));

    [Fact]
    public void A_starbase_meets_requirements_without_stacks_of_gas_and_minerals()
    {
        new TestWorld { Ship = new() { ShipDesignId = 1 }, User = new(), AtStarbase = true }.With(1, new ShipDesign { ShipLevel = 4 });
        Assert.True(ExpressionHelper.EvaluateForPlayer("shiplevel>=4"));
    }

    [Theory]
    [InlineData("gas+mineral+ridudiv", "Combined Gas, Minerals, and Ridudiv")]
    [InlineData("mission:8*room:9", "Combined \"First Light\" Mission Completion and Laser")]
    [InlineData("item:77-mineralcapacity", "Combined Unknown Requirement and Mineral Capacity")]
    public void What_is_counted_together_has_names(string argument, string text) =>
        Assert.Equal(text, ExpressionHelper.GetMixedConditionFromString(argument));

    [Fact]
    public void A_set_knows_what_it_is_about()
    {
        OvRequirementSet set = OvRequirementSet.ParseRequirementSets("(item:5x3 && mission:8) || shiplevel>=4")[0];
        Assert.True(set.ContainsRequirementArgument(Kind.Mission, 8));
        Assert.False(set.ContainsRequirementArgument(Kind.Item, 8));
    }

    [Fact]
    public void Misspelt_words_are_found()
    {
        Assert.Equal([("shiplevel", Kind.ShipLevel, 0), ("item:48", Kind.Item, 48), ("isvipp", (Kind?)null, 0)],
            ExpressionHelper.WordsOf("shiplevel>=5 and item:48x10 or isvipp"));
        Assert.Throws<ParseException>(() => ExpressionHelper.WordsOf("item:abc").ToList());
    }
}
