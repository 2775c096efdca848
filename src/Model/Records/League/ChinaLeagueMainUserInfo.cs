/*
 * Adds the place in the ranks to the inherited battle counts; both times are unparsed text and may
 * be null.
 */
namespace Orvane.Model.Records.League;

public sealed class ChinaLeagueMainUserInfo : LeagueFighter
{
    public int Ranking { get; set; }
    public int TopRanking { get; set; }
    public string? LastDefendTime { get; set; }
    public string? InRankTime { get; set; }

    /// <summary>1 while somebody attacks them.</summary>
    public int BattleState { get; set; }
}
