using Orvane.Game.Settings.Pages;

namespace Orvane.Game.Settings.Options;

/// <summary>Resume, settings or exit.</summary>
public sealed partial class EscapeMenu : Component
{
    /// <summary>The buttons pass 0 to 2, from the top.</summary>
    public void ActivateOption(int index)
    {
        AlertController.HideEscapeMenu();
        switch (index)
        {
            case 0: break;
            case 1:
                if (SettingsMenuPanel.Open() is { } settings) SettingsMenuPanel.IntroSceneControllerCheck(settings);
                break;
            case 2: AlertController.ShowQuitDialog(); break;
            default: OvsDebug.LogWarning("An unhandled escape menu option call was attempted."); break;
        }
    }
}
