/*
 * Carries the vote count of one mission event, named by its id and optionally held as an object.
 */
using Orvane.Model.Designs.Missions;

namespace Orvane.Model.Records.Missions;

/// <summary>The votes that one choice got.</summary>
public sealed class VoteResult : OvObject
{
    public VoteResult() { }

    public VoteResult(int missionEventId, int totalVotes)
    {
        MissionEventId = missionEventId;
        TotalVotes = totalVotes;
    }

    [Wire] public int MissionEventId { get; set; }
    [Wire] public int TotalVotes { get; set; }
    [Wire] public OvMissionEvent? MissionEvent { get; set; }
    /// <summary>
    /// Not a Wire property and not derived from TotalVotes: it stays 0 until it is assigned.
    /// </summary>
    public float TotalVotePercentage { get; set; }
}
