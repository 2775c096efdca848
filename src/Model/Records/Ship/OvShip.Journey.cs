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

    /// <summary>Where the ship lies, or the next star on its way. After an arrival the record still has the hop before.</summary>
    public int NearestStarSystemId => Berth ?? NextStarSystemId;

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
                journeyTime = this.SecondsOfJourney;
            }
            return journeyTime;
        }
    }

    public bool HasValidPathToStarSystem(int starSystemId) =>
        starSystemId == DestinationStarSystemId || this.SecondsBetween(DestinationStarSystemId, starSystemId) > 0;

    public void RecalculateFromStarSystemId() => RecalculateFromStarSystemId(Lookups.Current.CurrentTime, out _);

    /// <summary>Puts the ship on the hop on which it is at a moment.</summary>
    /// <param name="elapsedTime">What it has flown there.</param>
    /// <param name="path">Gets the rest of the way when the ship has left the hop where it was.</param>
    public void RecalculateFromStarSystemId(DateTime dateTimeNow, out double elapsedTime, GalaxyPath? path = null) =>
        elapsedTime = StarJourney.Follow(this, dateTimeNow, NextStarSystemArrivalDate, 100, Map, path);

    public bool HeadFor(int starSystemId, DateTime departure) => StarJourney.Head(this, starSystemId, departure, 100, Map);

    /// <summary>Over hops that the player has explored, to systems that let the ship in.</summary>
    public List<AStarNode2D> WayBetween(int from, int to)
    {
        Lookups own = Lookups.Current.Of(this);
        Dictionary<int, int> explored = Exploration.Percentages(own.ListOf<OvUserStarSystem>(), own.PlayerShip, own.CurrentTime);
        return AStarHelper.FindPath(from, to, Map, out _, explored: explored);
    }

    private static StarMap Map => Lookups.Current.ShipWays;
}
