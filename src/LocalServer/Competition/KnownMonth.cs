namespace Orvane.LocalServer;

/// <summary>The last month whose results a player knows.</summary>
public sealed class KnownMonth : OvObject
{
    [Wire] public int KnownMonthId { get; set; }
    [Wire] public DateTime Month { get; set; }

    /// <summary>The player has heard in which division their fleet fights.</summary>
    [Wire] public bool HasQualified { get; set; }
}
