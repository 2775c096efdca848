namespace Orvane.Model.Rules.Galaxy;

/// <summary>Where a traveler is on its way. Only the arrival is known; the rest follows from the map.</summary>
public static class StarJourney
{
    extension(IStarTraveler traveler)
    {
        /// <summary>The star systems of the whole journey.</summary>
        public List<int> FullTravelPath =>
            [.. traveler.WayBetween(traveler.OriginStarSystemId, traveler.DestinationStarSystemId).Select(static node => node.SystemId)];

        /// <summary>The map's seconds for the whole journey, by way of its first hop.</summary>
        internal double SecondsOfJourney => traveler.SecondsBetween(traveler.OriginStarSystemId, traveler.OriginNextStarSystemId)
            + (traveler.OriginNextStarSystemId == traveler.DestinationStarSystemId ? 0
                : traveler.SecondsBetween(traveler.OriginNextStarSystemId, traveler.DestinationStarSystemId));

        /// <summary>0 when there is no way.</summary>
        internal double SecondsBetween(int from, int to) => traveler.WayBetween(from, to) is [.., var last] ? last.TotalCost : 0;
    }

    /// <summary>
    /// Heads for a system, from where the traveler rests, or from the end of the hop that it flies. False when there is no way: then
    /// nothing has changed.
    /// </summary>
    /// <param name="departure">From then on; a flight can only be redirected now.</param>
    /// <param name="percent">Of the map's times, what the traveler takes.</param>
    public static bool Head(IStarTraveler traveler, int target, DateTime departure, int percent, StarMap map)
    {
        bool isFlying = traveler.NextStarSystemArrivalDate > departure;
        double seconds = 0;
        if (isFlying)
        {
            double flown = Follow(traveler, departure, traveler.NextStarSystemArrivalDate, percent, map, null);
            seconds = Math.Max(0, map.TravelTime(traveler.FromStarSystemId, traveler.NextStarSystemId) * percent / 100.0 - flown);
        }
        int start = isFlying ? traveler.NextStarSystemId : traveler.DestinationStarSystemId;
        List<AStarNode2D> way = traveler.WayBetween(start, target);
        if (way.Count < (isFlying ? 1 : 2)) return false;
        if (!isFlying)
        {
            traveler.FromStarSystemId = start;
            traveler.NextStarSystemId = way[1].SystemId;
        }
        traveler.OriginStarSystemId = traveler.FromStarSystemId;
        traveler.OriginNextStarSystemId = traveler.NextStarSystemId;
        traveler.DestinationStarSystemId = target;
        traveler.OriginalStarSystemArrivalDate = departure.AddSeconds(seconds + way[^1].TotalCost * percent / 100);
        return true;
    }

    /// <summary>Puts the traveler on the hop that it flies at a moment, and tells the seconds that it has flown there.</summary>
    /// <param name="arrival">At the destination.</param>
    /// <param name="percent">Of the map's times, what the traveler takes.</param>
    /// <param name="path">Gets the rest of the way when the traveler has left the hop where it was.</param>
    public static double Follow(IStarTraveler traveler, DateTime now, DateTime arrival, int percent, StarMap map, GalaxyPath? path)
    {
        if (traveler.NextStarSystemArrivalDate <= now)
        {
            traveler.FromStarSystemId = traveler.NextStarSystemId = traveler.DestinationStarSystemId;
            return 0;
        }

        double hop = Scaled(map.TravelTime(traveler.FromStarSystemId, traveler.NextStarSystemId));
        List<AStarNode2D> rest = traveler.NextStarSystemId == traveler.DestinationStarSystemId
            ? [] : traveler.WayBetween(traveler.NextStarSystemId, traveler.DestinationStarSystemId);
        double whole = hop + (rest.Count == 0 ? 0 : Scaled(rest[^1].TotalCost));
        double flown = Math.Max(0, whole - (arrival - now).TotalSeconds);
        if (flown <= hop) return flown;

        flown -= hop;
        int next = rest.FindIndex(node => Scaled(node.TotalCost) > flown);
        if (next > 0)
        {
            traveler.FromStarSystemId = rest[next - 1].SystemId;
            traveler.NextStarSystemId = rest[next].SystemId;
            flown -= Scaled(rest[next - 1].TotalCost);
            rest = rest[(next - 1)..];
        }
        path?.SetPath(rest, traveler);
        return flown;

        double Scaled(double seconds) => seconds * percent / 100;
    }
}
