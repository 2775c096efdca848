namespace Orvane.Model.Rules.Galaxy;

/// <summary>What flies from star system to star system: a ship, or a marker of the map.</summary>
public interface IStarTraveller
{
    /// <summary>The hop that it flies now.</summary>
    int FromStarSystemId { get; set; }

    int NextStarSystemId { get; set; }
    int DestinationStarSystemId { get; }

    /// <summary>The arrival at the destination.</summary>
    DateTime NextStarSystemArrivalDate { get; }

    /// <summary>Puts it on the hop on which it is by now.</summary>
    void RecalculateFromStarSystemId();
}
