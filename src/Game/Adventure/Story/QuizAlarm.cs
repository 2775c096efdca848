using Orvane.Game.Battle.Scene;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Adventure.Story;

/// <summary>An alarm goes off, and the player finds themselves in a quiz that only a human passes.</summary>
public static class QuizAlarm
{
    private const float Suspense = 3;

    private static readonly PerRun<Routine?> summons = new();

    extension(AlertController)
    {
        /// <summary>
        /// Leads the player of the home scene to the quiz that tells people from machines. Whoever reads something is called again later.
        /// </summary>
        public static void TriggerUserAuthenticationSequence()
        {
            if (GameController.CurrentScene != GameSceneName.MainScene || AlertController.IsVersusScreenUp
                || AlertController.IsAnyAlertOpen || summons.Value is { IsDone: false }) return;
            if (GalaxyTransitionController.Instance is { IsGalaxyMapVisible: true }) GalaxySceneController.Instance?.TriggerAlarm();
            else MainSceneController.Instance?.TriggerAlarm();
            AlertController.SetupAlertCanvas();
            AlertController.ShowAlarm();
        }
    }

    /// <summary>What happens to the player while the alarm sounds. The scene no longer listens to them.</summary>
    internal static void SummonToQuiz<T>(T scene) where T : Component, SceneControllerInterface
    {
        summons.Value = scene.Object.After(Suspense, () =>
            AlertController.ShowAlert(new("???", ("It all happens so fast. Alarms sound as sensors read a teleport signature in the cabin. "
                + "One second, you're in your captains chair. The next, you're standing awkwardly before a cheering studio audience.")
                .Translate(), CanClickExterior: false, CloseAction: () =>
                {
                    AlertController.StopAlarm();
                    QuizSceneController.Enter(QuizCause.Alarm, "In transit...".Translate());
                })));
    }
}
