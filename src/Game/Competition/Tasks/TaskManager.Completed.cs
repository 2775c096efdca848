namespace Orvane.Game.Competition.Tasks;

/// <summary>Finished tasks that the player is still to hear of. That counts through all restarts.</summary>
public sealed partial class TaskManager
{
    private static readonly PerRun<Stack<OvTask>[]> waiting = new(static () => [new(), new()]);
    private static readonly PerRun<HashSet<(int, DateTime)>> known = new(static () => []);

    /// <summary>Finished tasks, by <see cref="TaskContextEnum"/>.</summary>
    private static Stack<OvTask>[] completed => waiting.Value;

    /// <summary>Each task is announced once, however often it comes; the next day's has its own turn.</summary>
    private static HashSet<(int, DateTime)> announced => known.Value;

    /// <summary>Somebody else signs in.</summary>
    public static void ForgetCompleted()
    {
        foreach (Stack<OvTask> tasks in completed) tasks.Clear();
        announced.Clear();
    }

    /// <summary>How many there are, the season's first.</summary>
    public int GetTotalAvailableCompleteTask(out TaskContextEnum taskContext)
    {
        int season = completed[(int)TaskContextEnum.Season].Count;
        taskContext = season > 0 ? TaskContextEnum.Season : TaskContextEnum.Objective;
        return season > 0 ? season : completed[(int)TaskContextEnum.Objective].Count(CanStillCollect);
    }

    /// <summary>Takes the newest one.</summary>
    public OvTask? GetAvaiableCompleteTask(TaskContextEnum taskContext)
    {
        while (completed[(int)taskContext].TryPop(out OvTask? task))
            if (taskContext == TaskContextEnum.Season || CanStillCollect(task)) return task;
        return null;
    }

    public void ClearTasksComplete(TaskContextEnum taskContext) => completed[(int)taskContext].Clear();

    /// <summary>The season's points come by themselves, so its tasks are collected at once.</summary>
    private void NoteIfCompleted(OvTask task, TaskDesign design, bool hasJustBeenCollected)
    {
        if (task.HasExpired || design.IsTemplate || design.IsThemeType
            || !task.IsCollectable && !(design.IsBattlePassTask && hasJustBeenCollected)) return;
        if (announced.Add((design.TaskDesignId, design.AvailableFrom)))
            completed[(int)(design.IsBattlePassTask ? TaskContextEnum.Season : TaskContextEnum.Objective)].Push(task);
    }

    /// <summary>The one that waits is as it was when it was finished: its reward may have been collected since.</summary>
    private static bool CanStillCollect(OvTask task) =>
        Instance.tasks.GetValueOrDefault(task.TaskId) is { IsCollectable: true } now && now.TaskDesignId == task.TaskDesignId;
}
