namespace Orvane.LocalServer;

/// <summary>The last month in which a player was there.</summary>
public sealed class KnownMonth : OvObject
{
    [Wire] public int KnownMonthId { get; set; }
    [Wire] public DateTime Month { get; set; }

    /// <summary>When months had ended for them until now, whether they were there or not.</summary>
    [Wire] public DateTime Ended { get; set; }

    /// <summary>The player has heard in which division their fleet fights.</summary>
    [Wire] public bool HasQualified { get; set; }
}
