using Orvane.Model.Records.Galaxy;
using Orvane.Model.Rules.Galaxy;

namespace Orvane.Model.Records.Ship;

/// <summary>The ship's journey over the galaxy map. Times are in seconds.</summary>
public partial class OvShip
{
    private (int Origin, int First, int Destination) journey;
    private double journeyTime;

    public bool IsTraveling => NextStarSystemArrivalDate > Lookups.Current.CurrentTime;

    /// <summary>The star system where the ship lies; null while it travels.</summary>
    public int? Berth => IsTraveling ? null : DestinationStarSystemId;

    public double NextStarSystemTravelTimeRemaining => (NextStarSystemArrivalDate - Lookups.Current.CurrentTime).TotalSeconds;

    /// <summary>The time for the whole journey, by way of its first hop. It stays the same until the ship heads elsewhere.</summary>
    public double TotalTravelTime
    {
        get
        {
            (int, int, int) wanted = (OriginStarSystemId, OriginNextStarSystemId, DestinationStarSystemId);
            if (journeyTime == 0 || journey != wanted)
            {
                journey = wanted;
                journeyTime = CostOfJourney();
            }
            return journeyTime;
        }
    }

    public double StarSystemTravelElapsedTime => IsTraveling ? TotalTravelTime - NextStarSystemTravelTimeRemaining : 0;
    public List<int> FullTravelPath => [.. WayTo(OriginStarSystemId, DestinationStarSystemId).Select(node => node.SystemId)];

    public bool HasValidPathToStarSystem(int starSystemId) =>
        starSystemId == DestinationStarSystemId || CostOfWay(DestinationStarSystemId, starSystemId) > 0;

    public void RecalculateFromStarSystemId() => RecalculateFromStarSystemId(Lookups.Current.CurrentTime, out _);

    /// <summary>Puts the ship on the hop on which it is at a moment.</summary>
    /// <param name="elapsedTime">What it has flown there.</param>
    /// <param name="path">Gets the rest of the way when the ship has left the hop where it was.</param>
    public void RecalculateFromStarSystemId(DateTime dateTimeNow, out double elapsedTime, GalaxyPath? path = null) =>
        elapsedTime = StarJourney.Follow(this, dateTimeNow, NextStarSystemArrivalDate, 100, Map, WayTo, path);

    /// <summary>Heads for a system from a moment on; false when there is no way, and nothing has changed.</summary>
    public bool HeadFor(int starSystemId, DateTime now) => StarJourney.Head(this, starSystemId, now, 100, Map, WayTo);

    /// <summary>The way between two systems, with the seconds to each of them.</summary>
    public List<AStarNode2D> WayBetween(int from, int to) => WayTo(from, to);

    private double CostOfJourney() => CostOfWay(OriginStarSystemId, OriginNextStarSystemId)
        + (OriginNextStarSystemId == DestinationStarSystemId ? 0 : CostOfWay(OriginNextStarSystemId, DestinationStarSystemId));

    private double CostOfWay(int from, int to) => WayTo(from, to) is [.., var last] ? last.TotalCost : 0;

    /// <summary>Over hops that the player has explored, to systems that let the ship in.</summary>
    private List<AStarNode2D> WayTo(int from, int to)
    {
        Lookups own = Lookups.Current.Of(this);
        Dictionary<int, int> explored = Exploration.Percentages(own.ListOf<OvUserStarSystem>(), own.PlayerShip, own.CurrentTime);
        return AStarHelper.FindPath(from, to, Map, out _, explored: explored);
    }

    private static StarMap Map => Lookups.Current.ShipWays;
}
