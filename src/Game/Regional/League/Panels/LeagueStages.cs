using Orvane.Game.Store;

namespace Orvane.Game.Regional.League.Panels;

/// <summary>How many challenges the player has made, and the rewards along the way. The stages stand at equal distances, whatever they ask for.</summary>
public sealed class LeagueStages : Component
{
    private readonly List<ChinaLeagueRankTaskProgressRewardItem> markers = [];
    private Template markerTemplate = null!;
    private SceneObject markerRow = null!;
    private Image taskProgressSlider = null!;
    private Text completionTimesText = null!;

    /// <summary>How full the bar is: from 0 to 1.</summary>
    /// <param name="amounts">What the stages ask for, the least first.</param>
    public static float ProgressOf(IReadOnlyList<int> amounts, int challenges)
    {
        for (int i = 0; i < amounts.Count; i++)
        {
            int before = i == 0 ? 0 : amounts[i - 1];
            if (challenges < amounts[i]) return (i + (float)(challenges - before) / (amounts[i] - before)) / amounts.Count;
        }
        return 1;
    }

    /// <summary>The list is the held record's own: what is taken takes another's place there.</summary>
    public void Show(ChinaLeagueBattleAchievementDesign[] stages, int challenges)
    {
        taskProgressSlider.FillAmount = ProgressOf([.. stages.Select(static stage => stage.Amount)], challenges);
        completionTimesText.Value = "挑战{0}次".Translate(challenges);
        while (markers.Count < stages.Length) markers.Add(markerTemplate.Create<ChinaLeagueRankTaskProgressRewardItem>(markerRow));
        for (int i = 0; i < markers.Count; i++)
        {
            int place = i;
            markers[i].Object.Active = i < stages.Length;
            if (i < stages.Length) markers[i].SetData(stages[i], () => Take(stages, place, challenges));
        }
    }

    private void Take(ChinaLeagueBattleAchievementDesign[] stages, int place, int challenges)
    {
        ChinaLeagueBattleAchievementDesign stage = stages[place];
        if (stage.State == LeagueAchievement.Waiting) LeagueDoors.Fetch(ChinaLeagueDataType.RequestChinaLeagueBattleAchievementReward, stage.BattleAchievementId, () =>
        {
            if (this.Exists()) Show(stages, challenges);
        });
        else if (stage.Rewards is [var reward, ..]) InfoCards.ShowInformationOfObjectTypeCurrency(reward.resourceType, reward.resourceId);
    }
}
