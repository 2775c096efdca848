/*
 * Finds tasks of the player and of the alliance, and hands their texts to GameHooks.Current.Keep.
 * The dictionary tasks is keyed by task id but allianceTasks by task design id, so a lookup by the
 * other id has to search the values.
 */
namespace Orvane.Game.Competition.Tasks;

public sealed partial class TaskManager
{
    public void LoadTaskDesigns(Action<Outcome>? handler) => designs.Load(handler);
    public void ParseTaskDesigns(string xml) => designs.Parse(xml);
    /// <summary>
    /// A single design goes to Keep, while a whole set goes to the table.
    /// </summary>
    public void ParseTaskDesign(string xml) => GameHooks.Current.Keep(xml);

    /// <summary>
    /// IsObjective has to be asked first, because TaskDesign is then read without a null check.
    /// </summary>
    public List<OvTask> GetTasksByObjectiveType(ObjectiveType objectiveType) =>
        [.. tasks.Values.Where(task => IsObjective(task) && task.TaskDesign!.ObjectiveType == objectiveType)];

    public List<OvTask> GetAllTasks() => [.. tasks.Values];
    public OvTask? GetTaskById(int id) => tasks.GetValueOrDefault(id);
    /// <summary>
    /// Not the dictionary's key, so this walks the values and gives null when none matches.
    /// </summary>
    public AllianceTask? GetAllianceTaskById(int id) => allianceTasks.Values.FirstOrDefault(task => task.AllianceTaskId == id);
    public OvTask? GetTaskByTaskDesignId(int taskDesignId) => tasks.Values.FirstOrDefault(task => task.TaskDesignId == taskDesignId);

    /// <summary>Collected ones, too.</summary>
    public List<OvTask> GetActiveTasks() => [.. tasks.Values.Where(static task => task is { HasStarted: true, HasExpired: false })];

    public AllianceTask? GetAllianceTaskByTaskDesignId(int taskDesignId) => allianceTasks.GetValueOrDefault(taskDesignId);

    /// <summary>
    /// Alliance tasks stay.
    /// </summary>
    public void ClearAllTasks() => tasks.Clear();

    public void ParseTasks(string xml) => GameHooks.Current.Keep(xml);
    public void ParseTask(string xml) => GameHooks.Current.Keep(xml);
    /// <summary>
    /// Works just as ParseTask does, with nothing to await.
    /// </summary>
    public void ParseTaskAsync(string xml) => GameHooks.Current.Keep(xml);
    public void ParseAllianceTasks(string xml) => GameHooks.Current.Keep(xml);
    public void ParseAllianceTask(string xml) => GameHooks.Current.Keep(xml);
    public void ParseAllianceTaskAsync(string xml) => GameHooks.Current.Keep(xml);
    public void ParseTaskDesignAsync(string xml) => GameHooks.Current.Keep(xml);
}
