using Orvane.Model.Rules.Galaxy;

namespace Orvane.Model.Records.Galaxy;

/// <summary>The marker's journey. It gets in everywhere, in its own time.</summary>
public sealed partial class OvSystemMarker
{
    /// <summary>In seconds by the map, whatever the marker's speed, for the whole journey by way of its first hop.</summary>
    public double StarSystemTravelTime => CostOfWay(OriginStarSystemId, OriginNextStarSystemId)
        + (OriginNextStarSystemId == DestinationStarSystemId ? 0 : CostOfWay(OriginNextStarSystemId, DestinationStarSystemId));

    public double StarSystemTravelElapsedTime =>
        NextStarSystemArrivalDate < Now ? 0 : StarSystemTravelTime - NextStarSystemTravelTimeRemaining;

    public List<int> FullTravelPath => [.. WayTo(OriginStarSystemId, DestinationStarSystemId).Select(node => node.SystemId)];

    private static StarMap Map => Lookups.Current.MarkerWays;

    public void RecalculateFromStarSystemId() => RecalculateFromStarSystemId(Now, out _);

    /// <summary>Puts the marker on the hop on which it is at a moment.</summary>
    /// <param name="elapsedTime">What it has flown there.</param>
    /// <param name="path">Gets the rest of the way when the marker has left the hop where it was.</param>
    public void RecalculateFromStarSystemId(DateTime dateTimeNow, out double elapsedTime, GalaxyPath? path = null) =>
        elapsedTime = StarJourney.Follow(this, dateTimeNow, OriginalStarSystemArrivalDate, TravelTimeMultiplier, Map, WayTo, path);

    /// <summary>Heads for a system from a moment on; false when there is no way, and nothing has changed.</summary>
    public bool HeadFor(int starSystemId, DateTime departure) =>
        StarJourney.Head(this, starSystemId, departure, TravelTimeMultiplier, Map, WayTo);

    /// <summary>The way between two systems, in the map's own time.</summary>
    public static List<AStarNode2D> WayBetween(int from, int to) => WayTo(from, to);

    private static List<AStarNode2D> WayTo(int from, int to) => AStarHelper.FindPath(from, to, Map, out _);

    private static double CostOfWay(int from, int to) => WayTo(from, to) is [.., var last] ? last.TotalCost : 0;
}
