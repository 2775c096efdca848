/*
 * Lists the day's tasks, the expired ones and the bar of stages, and sends the player's claims.
 * Show redraws everything from the tables and state in ActivityManager whenever one of the
 * followed values changes. Claims go out through RequestDailyTaskData with a page and a number: a
 * task's id for Pick, a count of completed tasks for TakeStage. The replies are handed to
 * UpdateDysonSphereTaskInfoSingleData, so the panel keeps no copy of the progress.
 */
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps.Tasks;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>The tasks that feed the sphere, and what many of them bring on top.</summary>
public sealed class DysonSphereDailyTaskPanel : Component
{
    private TaskList dailyTaskContainer = null!, expiredTaskContainer = null!;
    private StageBar stages = null!;
    private Text dailyTaskText = null!;

    /// <summary>Stages whose rewards are on the way, and can't be asked for twice.</summary>
    private readonly HashSet<int> asked = [];

    private static ActivityManager Activities => ActivityManager.Instance;

    /// <summary>
    /// The stage info is followed on its own beside the reply that holds it, so that a new stage
    /// info inside the same reply is noticed too.
    /// </summary>
    protected override void Start() =>
        Follow(static () =>
            (Activities.dysonSphereTaskData, Activities.dysonSphereTaskInfo, Activities.dysonSphereTaskInfo?.Msg?.stageInfo), _ => Show());

    private void Show()
    {
        DysonSphereTaskDesign[] tasks = [.. Activities.dysonSphereTaskData.Rows()];
        DysonSphereTaskDesign[] today = [.. tasks.Where(static task => task.IsOn)];
        dailyTaskContainer.Show(today, Pick);
        expiredTaskContainer.Show(tasks.Where(static task => task.HasExpired), Pick);
        // A task counts as done whether or not its reward was taken: 3 ready and 2 taken out of 8
        // give "5/8".
        dailyTaskText.Value = $"{today.Count(static task => task.state is ActivityTask.Ready or ActivityTask.Taken)}/{today.Length}";
        // Before the first reply an empty state stands in, with 0 tasks completed and no stage
        // taken.
        DysonSphereTaskStageInfo reached = Activities.dysonSphereTaskInfo?.Msg?.stageInfo ?? new();
        stages.Show([.. Activities.dysonSphereTaskStageData.Rows()
            .Select(stage => MarkOf(stage, reached))],
            reached.curTaskCompleted, "完成{0}次".Translate(reached.curTaskCompleted));
    }

    private StageMark MarkOf(DysonSphereTaskStageDesign stage, DysonSphereTaskStageInfo reached)
    {
        int amount = stage.TaskCompleted.ToNumber();
        // Compared as text, because rewardedStage holds the stages' TaskCompleted texts and not
        // their ids.
        bool isTaken = reached.rewardedStage.Contains(stage.TaskCompleted);
        // With 6 tasks completed, an untaken stage of 5 can be claimed and one of 10 can't. A
        // stage without rewards passes on no reward.
        return new(amount, stage.Rewards.FirstOrDefault(), reached.curTaskCompleted >= amount && !isTaken, isTaken,
            () => TakeStage(amount));
    }

    private void TakeStage(int amount)
    {
        // Add returns false for an amount that is still in the set, so a second click sends
        // nothing until the callback below has removed it.
        if (!asked.Add(amount)) return;
        ActivityManager.TakeAside<DysonSphereTaskInfo>(ended =>
            ActivityService.Instance.RequestDailyTaskData(amount, "/php/activity/DysonSphereTaskStage-Reward.php", ended),
            Activities.UpdateDysonSphereTaskInfoSingleData, () => asked.Remove(amount));
    }

    /// <summary>Takes the reward, or makes up for a task that was missed.</summary>
    private static void Pick(ActivityTask task) => RequestTask(task.state == ActivityTask.Ready
        ? "/php/activity/DysonSphereTask-Reward.php" : "/php/activity/DysonSphereTask-Getback.php", task.Number);

    private static void RequestTask(string page, int argument) =>
        ActivityManager.Take<DysonSphereTaskInfo>(ended =>
            ActivityService.Instance.RequestDailyTaskData(argument, page, ended),
            Activities.UpdateDysonSphereTaskInfoSingleData);
}
