namespace Orvane.LocalServer;

/// <summary>What a player has done on a day.</summary>
public sealed class DeedDay : OvObject
{
    [Wire] public int DeedDayId { get; set; }
    [Wire] public DateTime Date { get; set; }

    /// <summary>How often or how much, at the place of each kind of deed.</summary>
    [Wire] public List<int> Counts { get; set; } = [];
}
