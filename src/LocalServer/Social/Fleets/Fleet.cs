namespace Orvane.LocalServer;

/// <summary>A fleet of neighbors.</summary>
public sealed class Fleet : OvObject
{
    private const int FirstStarbase = 1000;

    [Wire] public int FleetId { get; set; }
    [Wire] public string AllianceName { get; set; } = "";
    [Wire] public string AllianceDescription { get; set; } = "";
    [Wire] public int AllianceSpriteId { get; set; }
    [Wire] public string AllianceCountryCode { get; set; } = "";
    [Wire] public int MinTrophyRequired { get; set; }
    [Wire] public bool RequiresApproval { get; set; }
    [Wire] public int DivisionDesignId { get; set; }
    [Wire] public int Score { get; set; }

    /// <summary>The starbase's <see cref="ReadyShip"/>; 0 for none.</summary>
    [Wire] public int ShipId { get; set; }

    /// <summary>The id by which players ask for the starbase, as if it were somebody's; 0 without one.</summary>
    public int StarbaseId => ShipId == 0 ? 0 : FirstStarbase + FleetId;
}
