namespace Orvane.LocalServer;

/// <summary>Until when a player has had all that activities owed them.</summary>
public sealed class LiveBalance : OvObject
{
    [Wire] public int LiveBalanceId { get; set; }
    [Wire] public DateTime SettledDate { get; set; }
}
