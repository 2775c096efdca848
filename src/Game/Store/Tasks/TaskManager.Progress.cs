using Orvane.Game.Net.Transport.Requests;

namespace Orvane.Game.Store.Tasks;

/// <summary>The player's tasks and what the server does with them.</summary>
public sealed partial class TaskManager
{
    /// <summary>What the player can do or collect now.</summary>
    public List<OvTask> GetAvailableTasks() => Pending.Noted<List<OvTask>>([]);

    /// <summary>The same without the season's tasks and those of the regional activities.</summary>
    public List<OvTask> GetAllObjectiveTasks() => Pending.Noted<List<OvTask>>([]);

    public List<OvTask> GetTasksByObjectiveType(ObjectiveType objectiveType) => Pending.Noted<List<OvTask>>([]);

    /// <summary>The task that all players do together.</summary>
    public OvTask? GetCurrentGlobalTask() => Pending.Noted<OvTask?>(null);

    /// <summary>What isn't collected yet comes first.</summary>
    public List<OvTask> GetSeasonTaskByTaskCategory(int seasonDesignId, TaskCategory seasonTaskCategory) => Pending.Noted<List<OvTask>>([]);

    /// <summary>How far the fleet is with a task.</summary>
    public List<AllianceTask> GetAllianceTasks() => Pending.Noted<List<AllianceTask>>([]);

    public AllianceTask? GetAllianceTaskByTaskDesignId(int taskDesignId) => Pending.Noted<AllianceTask?>(null);

    /// <summary>Credits a battle to the tasks that ask for one.</summary>
    public void EvaluateBattleReport(BattleReport battleReport, bool isReplayValidation) => Pending.Note();

    public void ClearAllTasks() => Pending.Note();

    public void DownloadTasks(OvsDownloadCompletionHandler? handler) =>
        Send(Request.Get("/TaskService/ListTasksOfAUser").Timed().Authorised(), handler, reply => reply.Each("Tasks", ParseTasks));

    /// <summary>Gives the player the reward of a task.</summary>
    public void CollectTask(int taskDesignId, OvsDownloadCompletionHandler? endAction) => Pending.Fail(endAction);

    /// <summary>Exchanges a season's task of the day for another one.</summary>
    public void RefreshDailyTask(int taskId, Action<Outcome>? handler) => Pending.Fail(handler);

    public void RefreshDailyTasks(Action<Outcome>? handler) => Pending.Fail(handler);
}
