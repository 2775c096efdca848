namespace Orvane.Model.Records.League.Ranks;

/// <summary>Somebody who has won honor in an arena.</summary>
public sealed class ChinaAreaHonorInfoDesign
{
    public int UserId { get; set; }
    public int Area { get; set; }
    public int AreaRanking { get; set; }
    public string? UserName { get; set; }
    public int HonorPoint { get; set; }
    public string? RewardString { get; set; }
}
