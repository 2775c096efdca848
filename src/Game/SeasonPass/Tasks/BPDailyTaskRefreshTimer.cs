using Orvane.Game.Competition.Tasks;

namespace Orvane.Game.SeasonPass.Tasks;

/// <summary>Counts down to the next day's tasks, on a text, and fetches them then.</summary>
public sealed class BPDailyTaskRefreshTimer : Component
{
    /// <summary>The pause before the server is asked again, in seconds.</summary>
    private const int Retry = 10;

    private static readonly TimeSpan afterMidnight = TimeSpan.FromMinutes(1);

    private DateTime nextRefreshTime;
    private bool refreshingTasks;

    private static DateTime NextDay => My.Now.Date.AddDays(1) + afterMidnight;

    protected override void Start()
    {
        Text timerText = Object.Get<Text>()!;
        // The day may have changed while nobody looked: yesterday's tasks are gone then, and today's not here yet.
        nextRefreshTime = SeasonManager.Instance.DailyTasks.Any() ? NextDay : My.Now;
        Follow(() => Math.Max(0, (int)(nextRefreshTime - My.Now).TotalSeconds), left =>
        {
            timerText.Value = SharedManager.Instance.ConvertTimeToChatDateString(left);
            if (left == 0 && !refreshingTasks) RefreshTasks();
        });
    }

    /// <summary>What the tasks are and when they can be done changes with the day, too.</summary>
    private void RefreshTasks()
    {
        refreshingTasks = true;
        TaskManager.Instance.DownloadTaskDesigns(this.WhileHere(ended =>
        {
            if (ended.Succeeded) TaskManager.Instance.DownloadTasks(this.WhileHere(TasksRefreshed));
            else TasksRefreshed(ended);
        }));
    }

    private void TasksRefreshed(Outcome ended)
    {
        refreshingTasks = false;
        nextRefreshTime = ended.Succeeded ? NextDay : My.Now.AddSeconds(Retry);
    }
}
