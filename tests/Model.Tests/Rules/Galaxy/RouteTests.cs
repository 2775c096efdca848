/*
 * Checks how ways between systems are found and where ships and markers are on them at a given
 * time. Small maps are written as text, which Parse turns into links. Way hands these straight to
 * the path search, while Links puts them into the test's world, where ships and markers find them.
 * The last test covers exploration, which goes on from the arrival.
 */
using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Galaxy;

namespace Orvane.Model.Tests.Rules.Galaxy;

public sealed class RouteTests
{
    /// <summary>
    /// xUnit makes a new instance for each case, so links from one map cannot leak into another.
    /// </summary>
    private readonly TestWorld world = new();

    /// <summary>
    /// A direct link wins at 250 against 300 by way of 2, but loses at 400. Where no way exists,
    /// the path is empty and the cost 0; from a system to itself, the path is that system alone.
    /// </summary>
    [Theory]
    [InlineData("1-2:100 2-3:200", 1, 3, "1 2 3", 300)]
    [InlineData("1-2:100 2-3:200 1-3:400", 1, 3, "1 2 3", 300)]
    [InlineData("1-2:100 2-3:200 1-3:250", 1, 3, "1 3", 250)]
    [InlineData("1-2:1 2-900:1 1-900:5", 1, 900, "1 2 900", 2)] // numbers of systems say nothing about distances
    [InlineData("1>2:100", 2, 1, "", 0)]
    [InlineData("1-2:100", 1, 7, "", 0)]
    [InlineData("1-2:100", 1, 1, "1", 0)]
    public void The_fastest_way_wins(string links, int from, int to, string way, double seconds)
    {
        Assert.Equal(way, Way(from, to, links, out double cost));
        Assert.Equal(seconds, cost);
    }

    /// <summary>
    /// Explored means a full 100; 99 is not enough. One such end will do for a hop, so system 2
    /// alone opens both 1-2 and 2-3.
    /// </summary>
    [Theory]
    [InlineData("1=100 2=0", "1 2")]
    [InlineData("1=99 2=100", "1 2 3")]
    [InlineData("1=99 2=99 3=99", "")]
    [InlineData("", "")]
    public void Every_hop_needs_an_end_that_is_explored(string explored, string way)
    {
        // Dropping empty entries turns an empty text into an empty dictionary, which means nothing
        // is explored. A null one, as in the other tests, leaves exploration out of account.
        Dictionary<int, int> known = explored.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split('='))
            .ToDictionary(entry => int.Parse(entry[0]), entry => int.Parse(entry[1]));
        Assert.Equal(way, Way(1, way.EndsWith('2') ? 2 : 3, "1-2:100 2-3:200", out _, explored: known));
    }

    /// <summary>
    /// By way of 4 it would cost 2, but the given hop forces the way through 5 at 18.
    /// </summary>
    [Fact]
    public void The_first_hop_can_be_given() => Assert.Equal("1 5 2", Way(1, 2, "1-4:1 4-2:1 1-5:9 5-2:9", out _, next: 5));

    /// <summary>From 1 by way of 2 to 3, 300 seconds in all.</summary>
    [Theory]
    [InlineData(0, 1, 2, 0)]
    [InlineData(60, 1, 2, 60)]
    [InlineData(130, 2, 3, 30)]
    [InlineData(299, 2, 3, 199)]
    [InlineData(300, 3, 3, 0)]
    [InlineData(301, 3, 3, 0)]
    public void A_ship_is_where_its_arrival_says(int seconds, int from, int next, double elapsed)
    {
        Links("1-2:100 2-3:200");
        foreach (int id in new[] { 1, 2, 3 })
            world.With(id, new StarSystemDesign()).With(id, new OvUserStarSystem { StarSystemId = id, ExplorationPercentage = 100 });
        OvShip ship = new()
        {
            OriginStarSystemId = 1, OriginNextStarSystemId = 2, FromStarSystemId = 1, NextStarSystemId = 2, DestinationStarSystemId = 3,
            OriginalStarSystemArrivalDate = world.Now.AddSeconds(300),
        };
        Assert.Equal((300.0, "1 2 3"), (ship.TotalTravelTime, string.Join(' ', ship.FullTravelPath)));

        // After 130 seconds 170 of the 300 remain, so the first hop of 100 is over and 30 are
        // flown on the second. From the arrival on, both ends are the destination and nothing is
        // flown.
        ship.RecalculateFromStarSystemId(world.Now.AddSeconds(seconds), out double flown);
        Assert.Equal((from, next, elapsed), (ship.FromStarSystemId, ship.NextStarSystemId, flown));
    }

    [Fact]
    public void A_ship_goes_round_a_system_that_does_not_let_it_in()
    {
        // The way through 2 is shorter, 200 against 400, but its requirement can never hold. All
        // systems are explored, so that nothing else bars the way.
        Links("1-2:100 2-3:100 1-4:200 4-3:200");
        foreach (int id in new[] { 1, 2, 3, 4 })
            world.With(id, new StarSystemDesign { RequirementString = id == 2 ? "1 > 2" : "" })
                .With(id, new OvUserStarSystem { StarSystemId = id, ExplorationPercentage = 100 });
        Assert.Equal([1, 4, 3], new OvShip { OriginStarSystemId = 1, DestinationStarSystemId = 3 }.FullTravelPath);
    }

    /// <summary>Also when several systems were passed while nobody looked, its way begins at the last one.</summary>
    [Theory]
    [InlineData(60, 2, 3, new[] { 2, 3, 4 })]
    [InlineData(160, 3, 4, new[] { 3, 4 })]
    public void A_marker_flies_in_its_own_time(int seconds, int from, int next, int[] way)
    {
        Links("1-2:100 2-3:200 3-4:100");
        // At 50 percent the hops take 50, 100 and 50 seconds. Second 60 is thus 10 into the second
        // hop, and second 160 is 10 into the third.
        OvSystemMarker marker = new()
        {
            FromStarSystemId = 1, NextStarSystemId = 2, DestinationStarSystemId = 4, TravelTimeMultiplier = 50,
            OriginalStarSystemArrivalDate = world.Now.AddSeconds(200),
        };
        GalaxyPath path = new();
        marker.RecalculateFromStarSystemId(world.Now.AddSeconds(seconds), out double flown, path);
        Assert.Equal((from, next, 10.0), (marker.FromStarSystemId, marker.NextStarSystemId, flown));
        Assert.Equal(way, path.Path);
    }

    /// <summary>
    /// Thirty seconds of stay add 30 points to the 40 there were, and the sum stops at 100. A
    /// negative stay puts the arrival in the future and adds nothing.
    /// </summary>
    [Theory]
    [InlineData(-50, 40)] // still on its way
    [InlineData(30, 70)]
    [InlineData(600, 100)]
    public void A_system_is_explored_while_the_ship_stays(int secondsThere, double percent) => Assert.Equal(percent, Exploration.Percentage(
        new() { StarSystemId = 3, ExplorationPercentage = 40 }, 100,
        new() { DestinationStarSystemId = 3, OriginalStarSystemArrivalDate = world.Now.AddSeconds(-secondsThere) }, world.Now));

    private static string Way(int from, int to, string links, out double cost, int? next = null, Dictionary<int, int>? explored = null) =>
        string.Join(' ', AStarHelper.FindPath(from, to, new StarMap(Parse(links)), out cost, next, explored).Select(node => node.SystemId));

    private void Links(string links)
    {
        foreach ((int index, StarSystemLinkDesign link) in Parse(links).Index()) world.With(index, link);
    }

    /// <summary>
    /// Reads entries such as 1-2:100, from, to and travel time. Splitting loses the sign between
    /// the systems, so each entry is paired with its own text to tell two-way "-" from one-way
    /// "&gt;".
    /// </summary>
    private static IEnumerable<StarSystemLinkDesign> Parse(string links) =>
        links.Split(' ').Select(link => link.Split('-', '>', ':')).Zip(links.Split(' '), (parts, link) =>
            new StarSystemLinkDesign
            {
                FromStarSystemId = int.Parse(parts[0]),
                ToStarSystemId = int.Parse(parts[1]),
                TravelTime = int.Parse(parts[2]),
                IsTwoWay = link.Contains('-'),
            });
}
