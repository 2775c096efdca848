namespace Orvane.Model.Records.League;

/// <summary>The pool of prizes, and its parts.</summary>
public sealed class ChinaLeagueMainRewardInfo
{
    public int TotalPoolRidudiv { get; set; }
    public int PoolRidudiv1 { get; set; }
    public int PoolRidudiv2 { get; set; }
    public int PoolRidudiv3 { get; set; }
}
