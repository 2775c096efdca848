/*
 * Checks when missions are open to a player, how often they may be tried in a day, and which steps
 * of a story follow. All tests share the same start: a ship of level 5 and star system 8, explored
 * to 60 percent. The missions themselves are made in each test and find ship, user and star system
 * through the world.
 */
using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;

namespace Orvane.Model.Tests.Designs;

public sealed class MissionTests
{
    private readonly TestWorld world = new() { User = new OvUser() };

    public MissionTests()
    {
        world.Board(shipLevel: 5);
        world.With(8, new StarSystemDesign { ExplorationDuration = 100 })
            .With(8, new OvUserStarSystem { StarSystemId = 8, ExplorationPercentage = 60 });
    }

    /// <summary>
    /// The bounds are inclusive: a ship of level 5 fits 1 to 5, but neither 6 to 10 nor 1 to 4.
    /// Exploration works alike, so 60 percent are enough for 60 and not for 61. One thing that is
    /// not met locks the mission.
    /// </summary>
    [Theory]
    [InlineData(1, 5, "", 60, false)]
    [InlineData(6, 10, "", 0, true)]
    [InlineData(1, 4, "", 0, true)]
    [InlineData(1, 9, "shiplevel>=5", 0, false)]
    [InlineData(1, 9, "shiplevel>=6", 0, true)]
    [InlineData(1, 9, "", 61, true)]
    public void A_mission_opens_for_the_right_ship(int from, int to, string condition, int explored, bool isLocked) =>
        Assert.Equal(isLocked,
            new MissionDesign
            {
                MinShipLevel = from,
                MaxShipLevel = to,
                Condition = condition,
                StarSystemId = 8,
                ExplorationPercentage = explored,
            }.IsLocked);

    [Theory]
    [InlineData(0, true)]
    [InlineData(3, true)]
    [InlineData(2, false)]
    public void Some_missions_can_be_tried_a_few_times_a_day(int limit, bool canTry)
    {
        // Mission 7 was tried twice. A limit of 3 leaves one more try, a limit of 2 none, and 0
        // means no limit.
        world.User!.DailyMissionsAttemptedString = "7,5,7";
        // Dated now, so that the tries count as those of today.
        world.User.UpdateDate = world.Now;
        Assert.Equal(canTry, new MissionDesign { MissionDesignId = 7, MaxAttemptsPerDay = limit }.HasValidAttempts());
    }

    [Fact]
    public void A_story_goes_on_where_the_player_may_go()
    {
        MissionDesign mission = new() { MissionDesignId = 1 };
        // Two steps share the id 10, and only the first one is kept as a start. Step 11 asks for
        // more than level 5, which the ship just misses, so it appears only when requirements are
        // not checked.
        mission.MissionEvents.AddRange(
        [
            new() { MissionEventId = 10, MissionDesignId = 1, Title = "Start" },
            new() { MissionEventId = 10, MissionDesignId = 1, Title = "Twin" },
            new() { MissionEventId = 11, MissionDesignId = 1, ParentMissionEventId = 10, RequirementString = "shiplevel>5" },
            new() { MissionEventId = 12, MissionDesignId = 1, ParentMissionEventId = 10 },
        ]);
        Assert.Equal(["Start"], mission.GetChildMissionEvents(true).Select(step => step.Title));
        Assert.Equal([12], mission.GetChildMissionEventsOfMissionEvent(10, checkRequirements: true).Select(step => step.MissionEventId));
        Assert.Equal([11, 12],
            mission.GetChildMissionEventsOfMissionEvent(10, checkRequirements: false).Select(step => step.MissionEventId));
    }
}
