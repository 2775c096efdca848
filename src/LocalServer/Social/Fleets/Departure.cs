namespace Orvane.LocalServer;

/// <summary>Somebody has left a fleet.</summary>
public sealed class Departure : OvObject
{
    [Wire] public int DepartureId { get; set; }

    [Wire] public int FleetId { get; set; }

    /// <summary>The stars that they had won in the month's tournament, which stay with the fleet.</summary>
    [Wire] public int Stars { get; set; }

    [Wire] public DateTime Date { get; set; }
}
