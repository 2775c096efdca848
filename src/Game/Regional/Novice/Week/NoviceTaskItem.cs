/*
 * Fills one row of the task list: texts, progress, rewards, and one of three marks chosen by the
 * task's state. The marks share one place in the logic: collect for Ready, a label for Waits,
 * received for Taken. The label also tells a task whose time has passed from one that is merely
 * unfinished.
 */
using System.Globalization;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Regional.Novice.Week.Tables;
using Orvane.Model.Rules;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>A task of the first seven days, with what it brings.</summary>
public sealed class NoviceTaskItem : ListRow<NoviceTaskDesign>
{
    private Image taskIcon = null!, bar = null!;
    private Text titleText = null!, descriptionText = null!, barText = null!, expText = null!, coinText = null!, disAvaliableButton = null!;
    private RewardCells rewardPanel = null!;
    private SceneObject collectButton = null!, receivedButton = null!;

    protected override void Fill(NoviceTaskDesign task)
    {
        taskIcon.SetPicture(task.IconSprite);
        titleText.Value = (task.Title ?? "").Translate();
        descriptionText.Value = task.Description ?? "";
        int goal = task.ObjectiveAmount.ToNumber();
        bar.FillAmount = Ratio.Of(task.ProgressValue, goal);
        barText.Value = $"{task.ProgressValue.ToWholeString()}/{goal.ToWholeString()}";
        expText.Value = task.RewardExp ?? "";
        coinText.Value = task.RewardCoins ?? "";
        rewardPanel.Show(task.Rewards);
        // The text may hold a number or a name, so "1" gives Ready. Null or unreadable text falls
        // back to Waits, but an unlisted number such as "7" still parses and shows none of the
        // three marks.
        RewardState state = Enum.TryParse(task.state, out RewardState known) ? known : RewardState.Waits;
        collectButton.Active = state == RewardState.Ready;
        disAvaliableButton.Object.Active = state == RewardState.Waits;
        // The task's day is raised to at least NoviceWeek.EndOfFirstDay, so earlier tasks stay
        // open until then. A later task, say of day 5, is over from day 6. A day that can't be
        // parsed is never over.
        bool isOver = int.TryParse(task.day, CultureInfo.InvariantCulture, out int day)
            && Math.Max(day, NoviceWeek.EndOfFirstDay) < NoviceActivityManager.Instance.GetNoviceDay();
        disAvaliableButton.Value = (isOver ? "已过期" : "未达成").Translate();
        receivedButton.Active = state == RewardState.Taken;
    }
}
