using System.Text.Json.Serialization;

namespace Orvane.Game.Regional.League.Data;

/// <summary>The game for a place in the ranks.</summary>
public sealed partial class ChinaLeagueData : ChinaLeagueDataBase
{
    // The pool of prizes grows by so much every so many seconds, up to its maximum.
    public int TotalPoolRidudivAdd { get; set; }
    public int TotalPoolIntervalSecond { get; set; }
    public int TotalPoolRidudivMax { get; set; }

    public int StartChallengePoint { get; set; }

    /// <summary>The rest between two battles.</summary>
    public int ChallengeCdSeconds { get; set; }

    public int RankItemCount { get; set; }
    public int StarDiamondItemDesignId { get; set; }

    /// <summary>Of these only the time of day counts: in between a place brings no honour.</summary>
    public string? IgnoreHonorStartTime { get; set; }

    public string? IgnoreHonorEndTime { get; set; }
    public string? RewardString1 { get; set; }
    public string? RewardString2 { get; set; }
    public string? RewardString3 { get; set; }

    [JsonIgnore] public OvResourceGroup[] Rewards1 => OvResourceGroup.ParseRewardStrings(RewardString1 ?? "");
    [JsonIgnore] public OvResourceGroup[] Rewards2 => OvResourceGroup.ParseRewardStrings(RewardString2 ?? "");
    [JsonIgnore] public OvResourceGroup[] Rewards3 => OvResourceGroup.ParseRewardStrings(RewardString3 ?? "");

    /// <summary>A place that is won at this time brings honour.</summary>
    public bool IsTimeToGetHonor(DateTime date) => Pending.Noted(false);
}
