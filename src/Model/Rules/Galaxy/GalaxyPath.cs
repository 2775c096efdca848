namespace Orvane.Model.Rules.Galaxy;

/// <summary>The way that something follows on the galaxy map.</summary>
public sealed partial class GalaxyPath
{
    /// <summary>Star systems, in the order of travel.</summary>
    public List<int> Path { get; } = [];

    public DateTime ArrivalDate { get; set; }

    /// <summary>Seconds for a single hop; 0 for a whole way.</summary>
    public double totalTravelTime { get; private init; }

    /// <summary>The hop that the traveler flies now, from now on; once it has arrived, where it is.</summary>
    public GalaxyPath LocalPath(IStarTraveler traveler)
    {
        DateTime now = Lookups.Current.CurrentTime;
        if (ArrivalDate < now) return new() { Path = { traveler.DestinationStarSystemId } };

        traveler.RecalculateFromStarSystemId();
        int from = traveler.FromStarSystemId;
        int next = traveler.NextStarSystemId;
        if (from == next)
            return new() { Path = { traveler.DestinationStarSystemId, traveler.DestinationStarSystemId }, ArrivalDate = now };

        int time = Math.Max(1, Lookups.Current.MarkerWays.TravelTime(from, next));
        return new() { Path = { from, next }, totalTravelTime = time, ArrivalDate = now.AddSeconds(time) };
    }

    public void SetPath(List<AStarNode2D> nodes, IStarTraveler traveler)
    {
        Path.Clear();
        if (nodes.Count == 0 || nodes[0].SystemId != traveler.FromStarSystemId) Path.Add(traveler.FromStarSystemId);
        if (nodes.Count == 0) Path.Add(traveler.NextStarSystemId);
        Path.AddRange(nodes.Select(node => node.SystemId));
        ArrivalDate = traveler.NextStarSystemArrivalDate;
    }
}
