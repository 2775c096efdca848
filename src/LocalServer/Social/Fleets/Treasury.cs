namespace Orvane.LocalServer;

/// <summary>What the members of a fleet of neighbors have given it.</summary>
public sealed class Treasury : OvObject
{
    /// <summary>The fleet's own id.</summary>
    [Wire] public int TreasuryId { get; set; }

    /// <summary>Its ridudiv.</summary>
    [Wire] public int Credits { get; set; }

    /// <summary>What the starbase lives on.</summary>
    [Wire] public int SupplyQuantity { get; set; }
}
