using Orvane.Game.Adventure.Story;
using Orvane.Game.Startup.Files;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Adventure.Missions;

/// <summary>The way from a menu into a mission that is told.</summary>
internal static class MissionOpening
{
    /// <param name="leaving">Runs when the place where it is told is ready to be seen.</param>
    public static void StartStorySceneForMission(MissionDesign mission, Action? leaving = null)
    {
        if (TutorialManager.tutorialing) TutorialManager.Instance.FadeOutTutorial();
        AlertController.StartAssetDownload(AssetDownloadHelper.FilesOf(mission.BackgroundSprite), endAction: _ =>
        {
            EndFirstLessons();
            leaving?.Invoke();
            StorySceneController.Enter(new ToldMission(mission), "Starting Mission...".Translate());
        });
    }

    public static void TellOfDailyLimit() => AlertController.ShowAlert("Daily Limit Reached".Translate(),
        $"{"You have exceeded the daily limit for attempting this mission.".Translate()} "
        + "The next day begins in {0}.".Translate(SharedManager.Instance.RestOfToday), isError: true);

    /// <summary>Passes over the lessons that come before a fight. The server hears only of what was learned.</summary>
    public static void EndFirstLessons()
    {
        if (TutorialManager.tutorialing && (TutorialStep)My.User.TutorialStatus
            is >= TutorialStep.SelectUpgradeCharacter and <= TutorialStep.AdvanceBattleMonitor)
            My.User.TutorialStatus = (int)TutorialStep.TapSecondMission;
    }
}
