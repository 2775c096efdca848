namespace Orvane.Game.Competition.Tasks;

public sealed partial class TaskManager
{
    public void LoadTaskDesigns(Action<Outcome>? handler) => designs.Load(handler);
    public List<OvTask> GetTasksByObjectiveType(ObjectiveType objectiveType) =>
        [.. tasks.Values.Where(task => IsObjective(task) && task.TaskDesign!.ObjectiveType == objectiveType)];

    public AllianceTask? GetAllianceTaskByTaskDesignId(int taskDesignId) =>
        allianceTasks.Values.FirstOrDefault(task => task.TaskDesignId == taskDesignId);

    public void ClearAllTasks() => tasks.Clear();

    public void ParseTasks(string xml) => GameHooks.Current.Keep(xml);
    public void ParseAllianceTasks(string xml) => GameHooks.Current.Keep(xml);
    public void ParseAllianceTaskAsync(string xml) => GameHooks.Current.Keep(xml);
    public void ParseTaskDesignAsync(string xml) => GameHooks.Current.Keep(xml);
}
