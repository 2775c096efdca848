namespace Orvane.LocalServer;

/// <summary>What a vote has come to. Whoever first asks after its end writes it down, so that all read the same.</summary>
public sealed class Decision : OvObject
{
    [Wire] public int DecisionId { get; set; }
    [Wire] public int MissionDesignId { get; set; }

    /// <summary>The same question comes again after some weeks.</summary>
    [Wire] public DateTime EndDate { get; set; }

    [Wire] public int MissionEventId { get; set; }
}
