using Orvane.Game.Store;

namespace Orvane.Game.Regional.LiveOps.Rewards;

/// <summary>
/// How much the player has done, and the rewards along the way. The stages stand at equal distances, whatever they ask for.
/// </summary>
public class StageBar : Component
{
    private Template markerTemplate = null!;
    private SceneObject markerRow = null!;
    private Image taskProgressSlider = null!;
    private Text completionTimesText = null!;

    /// <summary>A tap also tells what a reward was that the player has got.</summary>
    protected virtual bool TellsTaken => false;

    /// <summary>How full the bar is: from 0 to 1.</summary>
    /// <param name="amounts">What the stages ask for, the least first.</param>
    public static float ProgressOf(IReadOnlyList<int> amounts, int done)
    {
        for (int i = 0; i < amounts.Count; i++)
        {
            int before = i == 0 ? 0 : amounts[i - 1];
            if (done < amounts[i]) return (i + (float)(done - before) / (amounts[i] - before)) / amounts.Count;
        }
        return 1;
    }

    /// <param name="words">Say how much is done.</param>
    public void Show(IReadOnlyList<StageMark> stages, int done, string words)
    {
        taskProgressSlider.FillAmount = ProgressOf([.. stages.Select(static stage => stage.Amount)], done);
        completionTimesText.Value = words;
        markerTemplate.Fill(markerRow, stages,
            (ChinaLeagueRankTaskProgressRewardItem marker, StageMark stage) =>
                marker.SetData(stage, isLast: stage == stages[^1], () => Pick(stage)));
    }

    private void Pick(StageMark stage)
    {
        if (stage.IsReady) stage.Take();
        else if (!stage.IsTaken || TellsTaken) InfoCards.ShowInformationOfObjectTypeCurrency(stage.Reward);
    }
}
