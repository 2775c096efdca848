using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Tests.Engine.Menus.Requirements;

public sealed class RequirementsTests
{
    private readonly Bench bench = Benches.Shipped();

    /// <summary>A player with 100 trophies and one placed laser of level 2.</summary>
    public RequirementsTests() => bench.Do(() =>
    {
        My.User.Trophy = 100;
        RoomDesignsContainer lasers = new();
        for (int level = 1; level <= 3; level++)
            lasers.roomDesigns.Add(new() { RoomDesignId = level, RootRoomDesignId = 1, Level = level, RoomName = $"Laser Lv.{level}" });
        RoomManager.Instance.OnParsingDesignFromUnionContainer(new() { RoomDesignsContainer = lasers });
        OvMainShip ship = new();
        ship.OvMainRooms.Add(new() { RoomDesignId = 2, RoomStatus = RoomStatus.Normal });
        ship.OvMainRooms.Add(new() { RoomDesignId = 3, RoomStatus = RoomStatus.Inventory });
        ShipManager.Instance.playerOvShip = ship;
    });

    private static OvRequirement Need(RequirementConditionType type, RequirementOperator comparison, int goal, string argument = "0") =>
        new() { type = type, requirementOperator = comparison, goal = goal, argument = argument };

    [Theory]
    [InlineData(RequirementConditionType.Trophies, RequirementOperator.Greater, 99, " 100+", true)]
    [InlineData(RequirementConditionType.Trophies, RequirementOperator.Less, 100, " 99-", false)]
    [InlineData(RequirementConditionType.Trophies, RequirementOperator.GreaterOrEquals, 100, " 100+", true)]
    [InlineData(RequirementConditionType.Trophies, RequirementOperator.LessOrEquals, 99, " 99-", false)]
    [InlineData(RequirementConditionType.Trophies, RequirementOperator.Equals, 100, " 100x", true)]
    [InlineData(RequirementConditionType.Room, RequirementOperator.GreaterOrEquals, 2, "Laser Lv.1 On Ship 2+", false)]
    [InlineData(RequirementConditionType.AllRooms, RequirementOperator.GreaterOrEquals, 2, "2+ Laser Lv.1", true)]
    [InlineData(RequirementConditionType.Room, RequirementOperator.Equals, 0, "Cannot have Laser Lv.1 On Ship", false)]
    [InlineData(RequirementConditionType.Research, RequirementOperator.Equals, 1, "Unknown Requirements", false)]
    [InlineData(RequirementConditionType.LastPurchase, RequirementOperator.Less, -60, "Last Bank Purchase Time > 1m", true)]
    public void A_condition_says_what_is_needed_and_whether_the_player_has_it(
        RequirementConditionType type, RequirementOperator comparison, int goal, string text, bool isMet)
    {
        RequirementsConditionElement row = bench.Open("RequirementsListItemConditionElement").Get<RequirementsConditionElement>()!;
        bench.Do(() => Assert.Equal(isMet, row.SetConditionDisplay(Need(type, comparison, goal, "1"))));
        Assert.Equal(text, row.text.Value);
    }

    [Theory]
    [InlineData("secondssincelastpurchase<-60", "You must have made a bank purchase at least <color=yellow>1 minute</color> ago.")]
    [InlineData("secondssincelastpurchase>-3600", "You must have made a bank purchase less than <color=yellow>1 hour</color> ago.")]
    public void The_time_since_a_purchase_is_said_as_it_is_meant(string condition, string sentence) => bench.Do(() =>
    {
        OvRequirement requirement = new();
        requirement.ParseRequirementString(condition);
        Assert.Equal(sentence, requirement.GetTranslatedString());
    });

    [Fact]
    public void All_conditions_count_with_and_and_one_is_enough_with_or()
    {
        OvRequirement met = Need(RequirementConditionType.Trophies, RequirementOperator.Greater, 1);
        OvRequirement unmet = Need(RequirementConditionType.Trophies, RequirementOperator.Greater, 999);
        Assert.False(Show(RequirementSetOperator.And, unmet, met));
        Assert.True(Show(RequirementSetOperator.Or, met, unmet));
        Assert.True(Show(RequirementSetOperator.And, met, SetOf(RequirementSetOperator.Or, unmet, met)));
    }

    private bool Show(RequirementSetOperator how, params OvRequirementSet[] parts)
    {
        RequirementsListItem item = bench.Open("RequirementsListItem").Get<RequirementsListItem>()!;
        return bench.Ask(() => item.UpdateRequirementSet(SetOf(how, parts)));
    }

    private static OvRequirementSet SetOf(RequirementSetOperator how, params OvRequirementSet[] parts)
    {
        OvRequirementSet set = new() { requirementOperator = how };
        set.requirements.AddRange(parts);
        return set;
    }
}
