using Orvane.Game.Regional.Channel;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>Today's tasks, and those that were missed but can be had for ridudiv.</summary>
public sealed class StarPartyDailyTaskPanel : StarPartyPage
{
    private ScrollList dailyTaskContainer = null!, expiredTaskContainer = null!;
    private SceneObject noDailyTasks = null!, noExpiredTasks = null!;

    private static IEnumerable<StarPartyTaskDetailDesign> Open => Party.StarPartyTaskList.Where(static task => task.State != StarPartyTaskDetailDesign.Taken);

    /// <summary>What can be had stands first.</summary>
    private static StarPartyTaskDetailDesign[] Daily => [.. Open.Where(static task => task is { HasStarted: true, HasExpired: false }).OrderByDescending(static task => task.State)];

    private static StarPartyTaskDetailDesign[] Expired => [.. Open.Where(static task => task.HasExpired)];

    protected override void Start()
    {
        Follow(static () => Daily, tasks => Show(dailyTaskContainer, noDailyTasks, tasks, static task => Finish(task, false)));
        Follow(static () => Expired, tasks => Show(expiredTaskContainer, noExpiredTasks, tasks, Ask));
    }

    private static void Show(ScrollList list, SceneObject none, StarPartyTaskDetailDesign[] tasks, Action<StarPartyTaskDetailDesign> picked)
    {
        list.Show(tasks, picked);
        none.Active = tasks.Length == 0;
    }

    private static void Ask(StarPartyTaskDetailDesign task) => AlertController.ShowOptionPanel("任务找回".Translate(),
        "Are you sure you want to purchase {0} for {1} {2}?".Translate(task.Title ?? "", task.GetbackNeedRidudiv, "Ridudiv".Translate()), () => Finish(task, true));

    private static void Finish(StarPartyTaskDetailDesign task, bool isMissed) => Host.RequestFinishStarPartyDailyTask(succeeded =>
    {
        if (!succeeded) return;
        UpdateResources();
        BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(isMissed ? BuriedPointEnum.ClickStarPartyDailyTaskRetrieve : BuriedPointEnum.ClickStarPartyDailyTaskReceive, task.StarPartyTaskDesignID);
    }, task.StarPartyTaskDesignID, isMissed ? 1 : 0);
}
