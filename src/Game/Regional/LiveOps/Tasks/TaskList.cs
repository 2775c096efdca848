using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.LiveOps.Tasks;

/// <summary>Tasks of an activity. Each that can be had goes to the top, and what the player has is gone.</summary>
public sealed class TaskList : Component
{
    private ScrollList rows = null!;
    private SceneObject noneText = null!;

    /// <summary>The numbers of those that can be had, in the order in which that began.</summary>
    private readonly List<int> ready = [];

    /// <param name="picked">Takes the reward, or makes up for the task.</param>
    public void Show(IEnumerable<ActivityTask> tasks, Action<ActivityTask> picked)
    {
        ActivityTask[] left = [.. tasks.Where(static task => task.state != ActivityTask.Taken)];
        ready.AddRange(left.Where(static task => task.state == ActivityTask.Ready).Select(static task => task.Number).Except(ready));
        ActivityTask[] open = [.. left.OrderByDescending(task => ready.IndexOf(task.Number))];
        rows.Show(open, picked);
        noneText.Active = open.Length == 0;
    }
}
