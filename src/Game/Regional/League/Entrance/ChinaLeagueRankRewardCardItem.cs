using Orvane.Game.Regional.LiveOps.Rewards;

namespace Orvane.Game.Regional.League.Entrance;

/// <summary>What one of the best places brings.</summary>
public sealed class ChinaLeagueRankRewardCardItem : Component
{
    public int place;

    private RewardCells rewardPanel = null!;

    protected override void Start() =>
        rewardPanel.Show((ChinaLeagueManager.Instance.ChinaLeagueMainInfo?.LeaguePointSettings ?? []).ElementAtOrDefault(place - 1)?.Rewards
            ?? []);
}
