using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps.Tasks;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>Today's tasks, and those that were missed but can be had for ridudiv.</summary>
public sealed class StarPartyDailyTaskPanel : StarPartyPage
{
    private TaskList dailyTaskContainer = null!, expiredTaskContainer = null!;

    protected override void Start() =>
        Follow(static () => Party.StarPartyTaskList.Select(static task => (task, task.State, task.HasStarted, task.HasExpired)).ToArray(),
            _ => Show());

    private void Show()
    {
        StarPartyTaskItem[] tasks = [.. Party.StarPartyTaskList.Select(static task => new StarPartyTaskItem(task))];
        dailyTaskContainer.Show(tasks.Where(static task => task.IsOn), Finish);
        expiredTaskContainer.Show(tasks.Where(static task => task.HasExpired), Finish);
    }

    private static void Finish(ActivityTask task)
    {
        bool isMissed = task.state != ActivityTask.Ready;
        Host.RequestFinishStarPartyDailyTask(succeeded =>
        {
            if (!succeeded) return;
            UpdateResources();
            BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(isMissed
                ? BuriedPointEnum.ClickStarPartyDailyTaskRetrieve : BuriedPointEnum.ClickStarPartyDailyTaskReceive, task.Number);
        }, task.Number, isMissed ? 1 : 0);
    }
}
