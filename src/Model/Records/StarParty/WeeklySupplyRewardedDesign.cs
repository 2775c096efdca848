namespace Orvane.Model.Records.StarParty;

/// <summary>The player's own weekly card of the star party.</summary>
public sealed class WeeklySupplyRewardedDesign
{
    /// <summary>1 when today's reward waits.</summary>
    public int TodayState { get; set; }

    public string? ExpireTime { get; set; }
}
