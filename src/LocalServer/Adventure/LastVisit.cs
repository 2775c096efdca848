namespace Orvane.LocalServer;

/// <summary>When somebody was at the player's door.</summary>
public sealed class LastVisit : OvObject
{
    [Wire] public int LastVisitId { get; set; }
    [Wire] public DateTime Date { get; set; }
}
