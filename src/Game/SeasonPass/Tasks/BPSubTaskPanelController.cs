using Orvane.Game.Competition.Tasks;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.SeasonPass.Tasks;

/// <summary>The season's tasks: those of the day, which can be exchanged, and those that take longer.</summary>
public sealed class BPSubTaskPanelController : Component
{
    private ScrollList dailyList = null!, challengeList = null!;
    private Button resetButton = null!;
    private Image pointsBar = null!;
    private Text pointsText = null!;

    public void ResetDailyTaskButtonClicked()
    {
        if (SeasonManager.Instance.CompletedDailyTasksInCurrentSeason >= SeasonRules.TasksOfDay)
            AlertController.ShowAlert("Daily Tasks Completed".Translate(),
                "You have already completed all Daily Tasks for the day.".Translate());
        else if (My.User.TaskRerollCount >= SeasonRules.MostRerollsOfAll)
            AlertController.ShowAlert("Maximum Refreshes Reached".Translate(),
                "You have reached the daily allowed limit for refreshing Daily Tasks.".Translate());
        else BPTaskRefreshPanel.Open()?.refreshAction = ConfirmDailyTaskReset;
    }

    protected override void Start()
    {
        Follow(static () => SeasonManager.Instance.DailyTasks.ToArray(), tasks =>
        {
            // Yesterday's stay for the minute until the new ones come. They can't be exchanged any more.
            if (tasks.Length > 0) dailyList.Show(tasks, Open);
        });
        Follow(static () => SeasonManager.Instance.DailyTasks.Any() && !TaskManager.IsExchanging,
            canExchange => resetButton.Interactable = canExchange);
        Follow(static () => SeasonManager.Instance.LongTasks.ToArray(), tasks => challengeList.Show(tasks, Open));
        Follow(static () => (SeasonManager.Instance.Points, SeasonManager.Instance.CurrentActiveSeasonDesign),
            now => ShowPoints(now.Points, now.CurrentActiveSeasonDesign?.HighestRewardDesign?.SeasonPoints ?? 0));
    }

    private static void Open(OvTask task) => BPTaskInfoPanel.Open(task);

    private void ShowPoints(int points, int most)
    {
        pointsBar.FillAmount = Ratio.Of(points, most);
        pointsText.Value = most > 0 ? $"{points}/{most}" : $"{points}";
    }

    private void ConfirmDailyTaskReset() => TaskManager.Instance.RefreshDailyTasks(this.WhileHere(AlertController.ShowFailure));
}
