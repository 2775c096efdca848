namespace Orvane.Game.Competition.Tasks;

/// <summary>The player's tasks and what the server does with them.</summary>
public sealed partial class TaskManager
{
    /// <summary>What the player can do or collect now.</summary>
    public List<OvTask> GetAvailableTasks() => [.. tasks.Values.Where(static task => task.IsAvailable)];

    /// <summary>Leaves out the season's tasks and those of the regional activities.</summary>
    public List<OvTask> GetAllObjectiveTasks() => [.. tasks.Values.Where(IsObjective)];

    /// <summary>Badges ask for it all the time, so nothing is listed for it.</summary>
    public int CountObjectiveTasks()
    {
        int count = 0;
        foreach (OvTask task in tasks.Values)
            if (IsObjective(task)) count++;
        return count;
    }

    public OvTask? FindTaskByObjectiveType(ObjectiveType objectiveType)
    {
        foreach (OvTask task in tasks.Values)
            if (IsObjective(task) && task.TaskDesign!.ObjectiveType == objectiveType) return task;
        return null;
    }

    /// <summary>The task that all players do together.</summary>
    public OvTask? GetCurrentGlobalTask()
    {
        foreach (OvTask task in tasks.Values)
            if (task is { HasStarted: true, HasExpired: false, TaskDesign.TaskCategory: TaskCategory.Global }) return task;
        return null;
    }

    /// <summary>Tasks that aren't collected yet come first.</summary>
    public List<OvTask> GetSeasonTaskByTaskCategory(int seasonDesignId, TaskCategory seasonTaskCategory) => [.. tasks.Values
        .Where(task =>
            task is { HasExpired: false, TaskDesign: { } design } && design.SeasonDesignId == seasonDesignId
            && design.TaskCategory == seasonTaskCategory)
        .OrderBy(static task => task.Collected).ThenByDescending(static task => task.IsAvailable)
        .ThenByDescending(static task => task.ProgressValue)];

    /// <summary>How far the fleet is with a task.</summary>
    public IReadOnlyList<AllianceTask> GetAllianceTasks() => allianceTasks.Values;

    /// <summary>Credits a battle to the season's tasks that ask for one, until the server tells how far they are.</summary>
    public void EvaluateBattleReport(BattleReport battleReport, bool isReplayValidation)
    {
        if (isReplayValidation) return;
        foreach (OvTask task in GetAvailableTasks())
        {
            if (task.IsTemplate || task.TaskDesign is not { IsBattlePassTask: true, ObjectiveType: ObjectiveType.BattleReport } design)
                continue;
            int gain = battleReport.EvalInt(design.ObjectiveArgument);
            int last = task.ProgressValue;
            if (gain < 1) continue;
            task.ProgressValue = Math.Min(design.ObjectiveAmount, last + gain);
            AlertController.ShowNotification(new TaskProgress { task = task, lastProgressValue = last });
        }
    }

    public void DownloadTasks(Action<Outcome>? handler) =>
        Send(Request.Get("/TaskService/ListTasksOfAUser").Timed().Authorized(), handler, reply =>
        {
            if (reply.IsRefused) return;
            reply.Keep();
            // Whoever has joined another fleet since then has its tasks.
            HashSet<int> listed = [.. reply.All<OvTask>().Select(static task => task.TaskId)];
            foreach (int gone in tasks.Keys.Except(listed).ToArray()) tasks.Remove(gone);
        }, "ListTasksOfAUser");

    /// <summary>Gives the player the reward of a task.</summary>
    public void CollectTask(int taskDesignId, Action<Outcome>? endAction) =>
        Send(Request.Post("/TaskService/CollectTaskCompletion").With("taskDesignId", taskDesignId)
            .About(GetTaskDesignById(taskDesignId)).Authorized(), endAction);

    /// <summary>Others take the place of the day's tasks. Until they are here, nobody knows what would be exchanged next.</summary>
    public static bool IsExchanging => Errand.IsAbout(nameof(RefreshDailyTasks));

    /// <summary>Exchanges a season's task of the day for another one.</summary>
    public void RefreshDailyTask(int taskId, Action<Outcome>? handler) =>
        Send(Request.Post("/TaskService/RerollDailyTask").With("taskId", taskId).About(nameof(RefreshDailyTasks)).Authorized(), handler);

    public void RefreshDailyTasks(Action<Outcome>? handler) =>
        Send(Request.Post("/TaskService/RerollDailyTasks").About(nameof(RefreshDailyTasks)).Authorized(), handler);

    private static bool IsObjective(OvTask task) =>
        task is { IsAvailable: true, TaskDesign: { IsBattlePassTask: false, IsThemeType: false } };
}
