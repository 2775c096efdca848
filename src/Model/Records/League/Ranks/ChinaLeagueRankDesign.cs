using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Ranks;

/// <summary>A place in the league's ranks with its holder.</summary>
public sealed class ChinaLeagueRankDesign : RewardRecord
{
    public int UserId { get; set; }
    public int Ranking { get; set; }
    public string? UserName { get; set; }
    /// <summary>The level of the holder's ship.</summary>
    public int ShipLevel { get; set; }

    public string? LastDefendTime { get; set; }
    public string? InRankTime { get; set; }

    /// <summary>1 while somebody attacks them.</summary>
    public int BattleState { get; set; }

    public int HonorPoint { get; set; }

    /// <summary>What it costs to attack them.</summary>
    public int NeedElectricArcCount { get; set; }

    public float WinRate { get; set; }
    public int AttackCount { get; set; }
    public int DefendCount { get; set; }
    public int AttackDrawCount { get; set; }
    public int DefendDrawCount { get; set; }
}
