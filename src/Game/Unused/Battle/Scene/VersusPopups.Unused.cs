/*
 * Shows or hides the transition screen by handing ofLeagues and the arguments to Toggle.
 */
namespace Orvane.Game.Battle.Scene;

public static partial class VersusPopups
{
    extension(AlertController)
    {
        public static void ToggleNewVSTransitionScreen(bool show, OvBattle? battleModel = null, Action? animationEndAction = null) =>
            Toggle(ofLeagues, show, battleModel, animationEndAction);
    }
}
