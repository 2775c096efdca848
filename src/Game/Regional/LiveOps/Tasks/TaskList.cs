using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.LiveOps.Tasks;

/// <summary>Tasks of an activity. What can be had stands first, and what the player has is gone.</summary>
public sealed class TaskList : Component
{
    private ScrollList rows = null!;
    private SceneObject noneText = null!;

    /// <param name="picked">Takes the reward, or makes up for the task.</param>
    public void Show(IEnumerable<ActivityTask> tasks, Action<ActivityTask> picked)
    {
        ActivityTask[] open = [.. tasks.Where(static task => task.state != ActivityTask.Taken)
            .OrderBy(static task => task.state != ActivityTask.Ready)];
        rows.Show(open, picked);
        noneText.Active = open.Length == 0;
    }
}
