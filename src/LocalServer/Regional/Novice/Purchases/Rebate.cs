namespace Orvane.LocalServer;

/// <summary>What comes back, day by day, to who has paid so much in the days before.</summary>
public sealed class Rebate : OvObject
{
    [Wire] public int RebateId { get; set; }
    [Wire] public string Title { get; set; } = "";

    /// <summary>All that was paid, in hundredths.</summary>
    [Wire] public int PaidSum { get; set; }

    /// <summary>One list for each day.</summary>
    [Wire] public string DayRewards { get; set; } = "";

    /// <summary>A picture for each day.</summary>
    [Wire] public List<int> DaySpriteIds { get; set; } = [];
}
