/*
 * Sets out the points and honor that belong to one Ranking in a Season, beside the reward fields
 * it inherits.
 */
using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League;

public sealed class ChinaLeaguePointSettingsDesign : RewardRecord
{
    public int Id { get; set; }
    public int Ranking { get; set; }
    public int InRankPoint { get; set; }
    public int OutRankPoint { get; set; }
    public int HonorPoint { get; set; }
    public int Season { get; set; }
}
