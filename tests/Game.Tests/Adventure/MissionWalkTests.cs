namespace Orvane.Game.Tests.Adventure;

/// <summary>Every mission of the tables is read to the end of each of its ways.</summary>
[TakesLong]
public sealed class MissionWalkTests
{
    private static readonly string[] exits = ["MainScene", "BattleScene", "AdventureScene"];

    public static TheoryData<int> Levels => [.. Enumerable.Range(1, 10)];

    [Theory, MemberData(nameof(Levels))]
    public void Each_way_through_a_mission_leads_to_a_fight_or_home(int shipLevel)
    {
        Player player = Player.AtHome(shipLevel);
        MissionVisit visit = new(player);
        IEnumerable<MissionDesign> missions = player.See(known =>
            known.World.Tables.All<MissionDesign>()
                .Where(mission =>
                    mission.MinShipLevel == shipLevel && mission.AvailableFrom <= known.Now && known.Now < mission.AvailableTo
                    && mission.MissionType is not (MissionDesignType.Instant or MissionDesignType.Exploration)).ToList());
        foreach (MissionDesign mission in missions)
            Assert.All(visit.WalkAllWays(mission),
                end => Assert.True(exits.Contains(end.Scene), $"{mission.MissionTitle} {end.Way} leads to {end.Scene}"));
    }
}
