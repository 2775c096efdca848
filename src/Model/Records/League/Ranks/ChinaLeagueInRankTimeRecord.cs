/*
 * Holds one reward for time in the ranks as plain data; RewardRecord supplies the reward text and
 * its parsed groups.
 */
using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Ranks;

public sealed class ChinaLeagueInRankTimeRecord : RewardRecord
{
    public int InRankTimeRecordId { get; set; }
    public int UserId { get; set; }
    public int InRankTimeRewardId { get; set; }
    public int State { get; set; }
    public string? MeetTime { get; set; }
    public int Ranking { get; set; }
}
