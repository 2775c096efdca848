using Orvane.Game.Galaxy;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Adventure.Story;

public static class QuizAlarm
{
    extension(AlertController)
    {
        /// <summary>Leads the player of the home scene to the quiz that tells people from machines.</summary>
        public static void TriggerUserAuthenticationSequence()
        {
            if (GameController.CurrentScene != GameSceneName.MainScene || AlertController.IsVersusScreenUp) return;
            if (GalaxyTransitionController.Instance is { IsGalaxyMapVisible: true }) GalaxySceneController.Instance?.TriggerAlarm();
            else MainSceneController.Instance?.TriggerAlarm();
            AlertController.SetupAlertCanvas();
            AlertController.ShowAlarm();
        }
    }
}
