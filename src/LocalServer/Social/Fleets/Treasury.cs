namespace Orvane.LocalServer;

/// <summary>
/// What the members of a fleet of neighbors have given it. One that players have founded has its stores with it, and only the dates here.
/// </summary>
public sealed class Treasury : OvObject
{
    /// <summary>The id of the fleet.</summary>
    [Wire] public int TreasuryId { get; set; }

    /// <summary>The fleet's ridudiv.</summary>
    [Wire] public int Credits { get; set; }

    /// <summary>What the starbase lives on.</summary>
    [Wire] public int SupplyQuantity { get; set; }

    /// <summary>Since when there is a place for supplies.</summary>
    [Wire] public DateTime OpeningDate { get; set; }

    /// <summary>Until when the gifts of neighbors have arrived.</summary>
    [Wire] public DateTime GiftDate { get; set; }

    /// <summary>How long nobody raids the starbase of neighbors again.</summary>
    [Wire] public DateTime ImmunityDate { get; set; }
}
