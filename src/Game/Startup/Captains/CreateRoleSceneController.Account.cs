using Orvane.Game.Settings.Pages;

namespace Orvane.Game.Startup.Captains;

/// <summary>Who has played elsewhere needs no second ship, and may want another language or window first.</summary>
public sealed partial class CreateRoleSceneController
{
    /// <summary>The regional edition signs in before.</summary>
    private SceneObject accountRow = null!;

    private void OpenLoginPanel()
    {
        SoundManager.Click();
        AlertController.ShowLoginPanel();
    }

    private void OpenSettingsPanel()
    {
        SoundManager.Click();
        OpenMenuPanel(nameof(SettingsMenuPanel), static panel => SettingsMenuPanel.IntroSceneControllerCheck(panel!.Get<SettingsMenuPanel>()!));
    }
}
