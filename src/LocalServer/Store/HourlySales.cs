namespace Orvane.LocalServer;

/// <summary>How many of the limited offer players have bought in an hour.</summary>
public sealed class HourlySales : OvObject
{
    /// <summary>The hours since the beginning of the calendar.</summary>
    [Wire] public int HourlySalesId { get; set; }

    [Wire] public int Sold { get; set; }
}
