/*
 * Opens the announcements from the ladder menu.
 */
using Orvane.Game.Social.News;

namespace Orvane.Game.Competition.Ladder;

public sealed partial class LadderMenuPanel
{
    public void OpenNewsMenu() => AnnouncementsMenuPanel.Open();
}
