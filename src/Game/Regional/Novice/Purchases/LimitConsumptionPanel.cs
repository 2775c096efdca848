/*
 * Shows the rewards for spending, the time in which they hold and the sum spent so far. Start
 * follows the task table and the player's state; either one redraws all three, and a row that is
 * chosen requests its reward by task id, with UpdateConsumeTask to take in the result.
 */
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>Rewards for ridudiv that the player spends.</summary>
public sealed class LimitConsumptionPanel : Component
{
    private const string Page = "/php/activity/ConsumeTask-Reward.php";

    /// <summary>How many letters of each title are meant for the server's staff.</summary>
    private const int Preface = 4;

    private ScrollList taskItemParentTrans = null!;
    private Text accumulatedConsumptionText = null!, timerText = null!;

    private static ActivityManager Activities => ActivityManager.Instance;

    /// <summary>
    /// Sorted by key as text, the same in every culture, so "10" comes before "9". The order
    /// matters beyond the list: the first task gives the time, the last one the sum spent.
    /// </summary>
    private static ConsumeTaskDesign[] Tasks =>
        [.. (Activities.consumeTaskData?.Data ?? []).OrderBy(static task => task.Key, StringComparer.Ordinal)
            .Select(static task => task.Value)];

    protected override void Start() => Follow(static () => (Activities.consumeTaskData, Activities.consumeTaskInfo), _ =>
    {
        ConsumeTaskDesign[] tasks = Tasks;
        if (tasks is [{ } first, ..])
            timerText.Value = TellTime(first._fromDate, first._toDate);
        // The progress of the last task stands for the whole sum; without tasks, state or value it
        // reads 0.
        string spent = tasks.Length == 0
            ? "0" : Activities.GetConsumeTaskStateById(tasks[^1].ConsumeTaskDesignID ?? "")?.ProgressValue ?? "0";
        accumulatedConsumptionText.Value = "累计消费星币：{0}".Translate(spent);
        taskItemParentTrans.Show(tasks.Select(Describe),
            static tier =>
                ActivityManager.Take<ConsumeTaskInfo>(done => ActivityService.Instance.RequestConsumeTaskData(tier.Argument, Page, done),
                    Activities.UpdateConsumeTask));
    });

    /// <summary>With the hours in a color of their own. The end is the last second before it.</summary>
    private static string TellTime(DateTime begin, DateTime end) =>
        "{0:d MMM}, <color=#44FFBA>{0:HH:mm}</color> – {1:d MMM}, <color=#44FFBA>{1:HH:mm}</color>"
            .Translate(begin.OnTheWall(), end.AddSeconds(59).OnTheWall());

    private static RewardTier Describe(ConsumeTaskDesign task)
    {
        string id = task.ConsumeTaskDesignID ?? "";
        string title = task.Title ?? "";
        // Cuts the preface off, so "A01-Spend" becomes "Spend". Min keeps the range valid for
        // short titles: one of four letters or fewer ends up empty. A task without a state counts
        // as 0, which shows the hint.
        return new(title[Math.Min(Preface, title.Length)..], "未达成".Translate(),
            Activities.GetConsumeTaskStateById(id)?.state ?? 0, task.Rewards, id);
    }
}
