using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.LiveOps.Tasks;

/// <summary>Tasks of an activity. Each that can be had goes to the top, and what the player has is gone.</summary>
public sealed class TaskList : Component
{
    private ScrollList rows = null!;
    private SceneObject noneText = null!;

    /// <param name="picked">Takes the reward, or makes up for the task.</param>
    public void Show(IEnumerable<ActivityTask> tasks, Action<ActivityTask> picked)
    {
        ILookup<bool, ActivityTask> left = tasks.Where(static task => task.state != ActivityTask.Taken)
            .ToLookup(static task => task.state == ActivityTask.Ready);
        ActivityTask[] open = [.. left[true].Reverse(), .. left[false]];
        rows.Show(open, picked);
        noneText.Active = open.Length == 0;
    }
}
