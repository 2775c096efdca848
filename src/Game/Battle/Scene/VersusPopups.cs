namespace Orvane.Game.Battle.Scene;

/// <summary>Who fights whom, for the time in which the battle's scene is being loaded.</summary>
public static partial class VersusPopups
{
    private static readonly Popup usual = new(nameof(VSTransitionScreen)) { AppearsAtOnce = true },
        ofLeagues = new(nameof(NewVSTransitionScreen)) { AppearsAtOnce = true };

    extension(AlertController)
    {
        public static bool IsVersusScreenUp => usual.IsOpen || ofLeagues.IsOpen;

        /// <summary>Leagues have a screen of their own. The one that was shown is the one that is hidden.</summary>
        public static void ToggleVSTransitionScreen(bool show, OvBattle? battleModel = null, Action? animationEndAction = null) =>
            Toggle((show ? battleModel?.BattleType == BattleType.NewLeague : ofLeagues.IsOpen) ? ofLeagues : usual, show,
                battleModel, animationEndAction);
    }

    private static void Toggle(Popup popup, bool show, OvBattle? battle, Action? endAction)
    {
        VersusScreen? screen = show
            ? AlertController.Host<VersusScreen>(popup, dimsScreen: false) : AlertController.Find<VersusScreen>(popup);
        if (show) screen?.UpdateUI(battle);
        if (screen != null) screen.ToggleVisibility(show, endAction);
        else endAction?.Invoke();
    }
}
