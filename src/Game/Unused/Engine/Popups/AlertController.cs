/*
 * Offers shortcuts that answer the lost connection panel, show an alert with an icon beside its
 * title, and leave for the adventure scene.
 */
namespace Orvane.Game.Engine.Popups;

public static partial class AlertController
{
    /// <summary>Presses the button of the panel that tells of a lost connection.</summary>
    public static void InvokeEnforcedAlert()
    {
        if (disconnectPanel.IsOpen) Find<DisconnectionPanel>(disconnectPanel)!.ReconnectClicked();
    }

    /// <summary>
    /// Copies the content with the new icon; the caller's own stays unchanged.
    /// </summary>
    public static void ShowAlertWithTitleIcon(SpriteDesign? titleIcon, AlertContent content) =>
        ShowAlert(content with { TitleIcon = titleIcon });
    public static void RunAdventureBattle()
    {
        if (GameController.CurrentScene is not (GameSceneName.LoadingScene or GameSceneName.IntroScene))
            GameController.LeaveFor(nameof(GameSceneName.AdventureScene));
    }
}
