using Orvane.Game.Galaxy.Map;
using Orvane.Model.Rules.Galaxy;

namespace Orvane.Game.Galaxy;

/// <summary>Ways over the map, and how long they take.</summary>
public sealed partial class GalaxyManager
{
    private readonly Dictionary<(int From, int To), double> dicSystemFromToTravelTime = [];
    private StarMap? shipWays, markerWays;

    /// <summary>The star system where the ship is was explored when the travel times were found.</summary>
    private bool wasHereExplored;

    /// <summary>The ways that are open to the player's ship, as of their last look at the map.</summary>
    public StarMap GenerateMapDictionary() => shipWays ??= StarMap.OfShips(Lookups.Current);

    /// <summary>The ways of what travels by itself.</summary>
    public StarMap GenerateMapDictionaryForMarkers() => markerWays ??= new(links.Rows);

    /// <summary>
    /// The way to a star system. A traveler that heads elsewhere is redirected there; one that is under way already keeps its arrival.
    /// The way is empty when there is none.
    /// </summary>
    public GalaxyPath CalculateShipTravelPath(int starSystemId, GalaxyShipEntity shipEntity)
    {
        GalaxyPath path = new();
        if (shipEntity.Traveler is not { } traveler) return path;
        DateTime now = My.Now;
        bool isTravelling = traveler.NextStarSystemArrivalDate > now;
        if (traveler.DestinationStarSystemId != starSystemId && !traveler.HeadFor(starSystemId, now))
        {
            if (isTravelling) AlertController.ShowAlert("Navigation Error".Translate(), "No hyperspace path found.".Translate());
            return path;
        }
        if (traveler.NextStarSystemArrivalDate <= now) return path;
        traveler.RecalculateFromStarSystemId();
        path.SetPath(traveler.WayBetween(traveler.NextStarSystemId, traveler.DestinationStarSystemId), traveler);
        return path;
    }

    /// <summary>Seconds for the fastest way; -1 when there is none.</summary>
    public double GetTravelTimeFromToStarSystem(int fromStarId, int toStarId)
    {
        if (fromStarId == toStarId) return 0;
        // Staying is all that it takes to open new ways.
        bool isHereExplored = GetStarSystemExploredPercentage(My.Ship.DestinationStarSystemId) >= 100;
        if (isHereExplored != wasHereExplored) dicSystemFromToTravelTime.Clear();
        wasHereExplored = isHereExplored;
        if (!dicSystemFromToTravelTime.TryGetValue((fromStarId, toStarId), out double seconds))
            dicSystemFromToTravelTime[(fromStarId, toStarId)] = seconds = My.Ship.WayBetween(fromStarId, toStarId) is [.., var last]
                ? last.TotalCost - 1 : -1;
        return seconds;
    }

    /// <summary>Seconds until the player's ship could be there; below 0 when it can't.</summary>
    public double GetEstimateTravelTime(int startSystemId)
    {
        if (!My.Ship.IsTraveling) return GetTravelTimeFromToStarSystem(My.Ship.DestinationStarSystemId, startSystemId);
        int next = GetNextStarSystemTravelingTo();
        double way = GetTravelTimeFromToStarSystem(next, startSystemId);
        return way < 0 ? way : GetRemainTimeToNextTravelingStarSystem() + way;
    }

    /// <summary>Where the player's ship will be next; 0 while it rests.</summary>
    public int GetNextStarSystemTravelingTo()
    {
        if (!My.Ship.IsTraveling) return 0;
        My.Ship.RecalculateFromStarSystemId();
        return My.Ship.NextStarSystemId;
    }

    /// <summary>Seconds until the ship arrives at the next star of its journey.</summary>
    public double GetRemainTimeToNextTravelingStarSystem() =>
        My.Ship.NextStarSystemTravelTimeRemaining
        - Math.Max(0, GetTravelTimeFromToStarSystem(GetNextStarSystemTravelingTo(), My.Ship.DestinationStarSystemId));

    /// <summary>The player may have met what a system asks for since they last looked at the map.</summary>
    public void ClearCacheResources()
    {
        shipWays = null;
        markerWays = null;
        dicSystemFromToTravelTime.Clear();
    }
}
