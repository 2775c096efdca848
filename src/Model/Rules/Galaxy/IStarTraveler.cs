namespace Orvane.Model.Rules.Galaxy;

/// <summary>What flies from star system to star system: a ship, or a marker of the map.</summary>
public interface IStarTraveler
{
    /// <summary>Where the journey began, and its first hop's end.</summary>
    int OriginStarSystemId { get; set; }

    int OriginNextStarSystemId { get; set; }

    /// <summary>The hop that it flies now.</summary>
    int FromStarSystemId { get; set; }

    int NextStarSystemId { get; set; }
    int DestinationStarSystemId { get; set; }

    /// <summary>The arrival at the destination as the server told it; setting it also sets the other one.</summary>
    DateTime OriginalStarSystemArrivalDate { get; set; }

    /// <summary>The arrival at the destination.</summary>
    DateTime NextStarSystemArrivalDate { get; }

    /// <summary>Puts it on the hop on which it is by now.</summary>
    void RecalculateFromStarSystemId();

    /// <summary>Heads for a system from a moment on; false when there is no way, and nothing has changed.</summary>
    bool HeadFor(int starSystemId, DateTime departure);

    /// <summary>The way between two systems, with the map's seconds to each of them.</summary>
    List<AStarNode2D> WayBetween(int from, int to);
}
