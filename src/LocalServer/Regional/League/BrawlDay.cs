namespace Orvane.LocalServer;

/// <summary>What a day's fights for points have brought a player, also those that no log knows any more.</summary>
public sealed class BrawlDay : OvObject
{
    [Wire] public int BrawlDayId { get; set; }
    [Wire] public DateTime Date { get; set; }
    [Wire] public int Score { get; set; }
}
