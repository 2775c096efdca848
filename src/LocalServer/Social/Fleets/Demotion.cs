namespace Orvane.LocalServer;

/// <summary>When an officer has last given a player a lower rank.</summary>
public sealed class Demotion : OvObject
{
    [Wire] public int DemotionId { get; set; }
    [Wire] public DateTime Date { get; set; }
}
