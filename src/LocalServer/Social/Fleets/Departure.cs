namespace Orvane.LocalServer;

/// <summary>A player has left a fleet.</summary>
public sealed class Departure : OvObject
{
    [Wire] public int DepartureId { get; set; }

    [Wire] public int FleetId { get; set; }

    /// <summary>What they had won for it in the month's tournament stays with it.</summary>
    [Wire] public int Stars { get; set; }

    [Wire] public DateTime Date { get; set; }
}
