using Orvane.Model.Rules.Galaxy;

namespace Orvane.Model.Records.Galaxy;

/// <summary>The marker's journey. It gets in everywhere, in its own time.</summary>
public sealed partial class OvSystemMarker
{
    private static StarMap Map => Lookups.Current.MarkerWays;

    public void RecalculateFromStarSystemId() => RecalculateFromStarSystemId(Now, out _);

    /// <summary>Puts the marker on the hop on which it is at a moment.</summary>
    /// <param name="elapsedTime">What it has flown there.</param>
    /// <param name="path">Gets the rest of the way when the marker has left the hop where it was.</param>
    public void RecalculateFromStarSystemId(DateTime dateTimeNow, out double elapsedTime, GalaxyPath? path = null) =>
        elapsedTime = StarJourney.Follow(this, dateTimeNow, OriginalStarSystemArrivalDate, TravelTimeMultiplier, Map, path);

    public bool HeadFor(int starSystemId, DateTime departure) =>
        StarJourney.Head(this, starSystemId, departure, TravelTimeMultiplier, Map);

    public List<AStarNode2D> WayBetween(int from, int to) => AStarHelper.FindPath(from, to, Map, out _);
}
