namespace Orvane.Model.Rules.Galaxy;

/// <summary>The way that something follows on the galaxy map.</summary>
public sealed class GalaxyPath
{
    /// <summary>Star systems, in the order of travel.</summary>
    public List<int> Path { get; } = [];

    public DateTime ArrivalDate { get; set; }

    /// <summary>Seconds for a single hop; 0 for a whole way.</summary>
    public double totalTravelTime { get; private init; }

    /// <summary>The hop that the traveler flies now, from now on; once it has arrived, where it is.</summary>
    public GalaxyPath LocalPath(IStarTraveller traveller)
    {
        DateTime now = Lookups.Current.CurrentTime;
        if (ArrivalDate < now) return new() { Path = { traveller.DestinationStarSystemId } };

        traveller.RecalculateFromStarSystemId();
        int from = traveller.FromStarSystemId;
        int next = traveller.NextStarSystemId;
        if (from == next)
            return new() { Path = { traveller.DestinationStarSystemId, traveller.DestinationStarSystemId }, ArrivalDate = now };

        int time = Math.Max(1, Lookups.Current.MarkerWays.TravelTime(from, next));
        return new() { Path = { from, next }, totalTravelTime = time, ArrivalDate = now.AddSeconds(time) };
    }

    public void SetPath(List<AStarNode2D> nodes, IStarTraveller traveller)
    {
        Path.Clear();
        if (nodes.Count == 0 || nodes[0].SystemId != traveller.FromStarSystemId) Path.Add(traveller.FromStarSystemId);
        if (nodes.Count == 0) Path.Add(traveller.NextStarSystemId);
        Path.AddRange(nodes.Select(node => node.SystemId));
        ArrivalDate = traveller.NextStarSystemArrivalDate;
    }
}
