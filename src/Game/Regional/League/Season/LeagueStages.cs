using Orvane.Game.Regional.LiveOps.Rewards;

namespace Orvane.Game.Regional.League.Season;

/// <summary>How many challenges the player has made, and what that brings.</summary>
public sealed class LeagueStages : StageBar
{
    protected override bool TellsTaken => true;

    /// <summary>The list is the held record's own: what is taken takes another's place there.</summary>
    public void Show(ChinaLeagueBattleAchievementDesign[] stages, int challenges) => Show(
        [.. stages.Select(stage =>
            new StageMark(stage.Amount, stage.Rewards.FirstOrDefault(), stage.State == LeagueAchievement.Waiting,
                stage.State == LeagueAchievement.Taken, () => TakeReward(stages, stage, challenges)))],
        challenges, "挑战{0}次".Translate(challenges));

    private void TakeReward(ChinaLeagueBattleAchievementDesign[] stages, ChinaLeagueBattleAchievementDesign stage, int challenges) =>
        LeagueMenus.Fetch(ChinaLeagueDataType.RequestChinaLeagueBattleAchievementReward, stage.BattleAchievementId, () =>
        {
            LeagueMenus.CountPurse();
            if (this.Exists()) Show(stages, challenges);
        });
}
