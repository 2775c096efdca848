using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Competition.Ladder;

/// <summary>What the player can do and collect now, and their long-term goals.</summary>
public sealed partial class LadderMenuPanel
{
    private ScrollList tasksList = null!, achievementsList = null!;
    private SceneObject noTasksText = null!, noAchievementsText = null!;

    /// <summary>Each keeps its place until the menu closes, also when its reward has been collected or its time is over.</summary>
    private OvTask[] listedTasks = [];

    private bool tasksCreated;

    /// <summary>Each day has its own tasks, so both are asked for anew.</summary>
    private void DownloadTasks() => TaskManager.Instance.DownloadTaskDesigns(this.WhileHere(ended =>
    {
        if (ended.Succeeded) TaskManager.Instance.DownloadTasks(null);
        else AskAgain(DownloadTasks);
    }));

    /// <summary>They find their places when the player first looks at them.</summary>
    private void ShowTasks()
    {
        // The starbase has none.
        if (My.Place.Standing.HasCareer) MarkTasksAsSeen();
        if (tasksCreated) return;
        tasksCreated = true;
        PusherManager.Instance.SubscribeToChannel(PusherChannelType.Task, "message", null);
        Follow(ListTasks, tasks =>
        {
            listedTasks = tasks;
            tasksList.Show(tasks);
            noTasksText.Active = tasks.Length == 0;
        }, CountInterval);
    }

    private OvTask[] ListTasks()
    {
        List<OvTask> open = TaskManager.Instance.GetAllObjectiveTasks();
        return [.. listedTasks.Where(static task => task.TaskDesign is { IsPurged: false }),
            .. open.Except(listedTasks).OrderByDescending(static task => task.IsCollectable)
                .ThenByDescending(static task => task.TaskDesign!.TaskCategory).ThenByDescending(static task => task.ProgressValue)];
    }

    /// <summary>The common task on the map goes on listening, and so does a panel that was opened while this one was leaving.</summary>
    protected override void OnDestroy()
    {
        if (Stage.Find<GalaxyMapChallengePanel>() == null && (LadderMenuPanel.Shown ?? this) == this)
            PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.Task);
    }

    /// <summary>A player who was led here has seen the way, so the guide ends.</summary>
    public override void CloseMenu()
    {
        base.CloseMenu();
        if (GuideController.Instance.GetCurrentGuideType() == GuideType.StartGuide) GuideController.Instance.EndGuide();
    }

    private void ShowAchievements()
    {
        TutorialManager.Instance.StepComplete(TutorialStep.SelectAchievementLabel);
        AchievementManager.Instance.CheckSync();
        // Rewards that a full store can't take may fill the page above what the player is led to.
        if (AchievementManager.Instance.GetNextGuidedAchievement() is { } next)
            achievementsList.Reveal(AchievementManager.Instance.GetAvailableAchievableAchievements().IndexOf(next));
    }

    private void FollowAchievements() =>
        Follow(static () => AchievementManager.Instance.GetAvailableAchievableAchievements().ToArray(), achievements =>
        {
            achievementsList.Show(achievements);
            noAchievementsText.Active = achievements.Length == 0;
        }, ListInterval);
}
