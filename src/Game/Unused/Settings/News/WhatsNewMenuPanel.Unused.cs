/*
 * Leaves the panel with a click sound and a step back.
 */
namespace Orvane.Game.Settings.News;

public sealed partial class WhatsNewMenuPanel
{
    public void AnnouncementsButtonClicked()
    {
        SoundManager.Click();
        MenuPanelController.GoBack();
    }
}
