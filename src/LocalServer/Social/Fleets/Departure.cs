namespace Orvane.LocalServer;

/// <summary>A player has left a fleet.</summary>
public sealed class Departure : OvObject
{
    [Wire] public int DepartureId { get; set; }
    [Wire] public int FleetId { get; set; }
    [Wire] public DateTime Date { get; set; }
}
