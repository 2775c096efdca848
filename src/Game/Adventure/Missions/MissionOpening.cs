using Orvane.Game.Adventure.Story;
using Orvane.Game.Startup.Files;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Adventure.Missions;

/// <summary>The way from a menu into a mission that is told.</summary>
internal static class MissionOpening
{
    /// <param name="leaving">Runs when the place where it is told is ready to be seen.</param>
    public static void StartStorySceneForMission(MissionDesign mission, Action? leaving = null, bool isFromList = false)
    {
        if (TutorialManager.tutorialing) TutorialManager.Instance.FadeOutTutorial();
        AlertController.StartAssetDownload(AssetDownloadHelper.FilesOf(mission.BackgroundSprite), endAction: _ =>
        {
            EndFirstLessons();
            leaving?.Invoke();
            StorySceneController.Enter(new ToldMission(mission, IsFromList: isFromList), "Starting Mission...".Translate());
        });
    }

    /// <summary>Passes over the lessons that come before a fight.</summary>
    public static void EndFirstLessons()
    {
        if (TutorialManager.tutorialing && (TutorialStep)My.User.TutorialStatus
            is >= TutorialStep.SelectUpgradeCharacter and <= TutorialStep.AdvanceBattleMonitor)
            TutorialManager.Store(TutorialStep.TapSecondMission);
    }
}
