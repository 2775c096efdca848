/*
 * Checks that the handbook keeps greeting the player until the player closes it. Greet asks for
 * the announcements as a return home does and reports whether the handbook came up. Being pushed
 * aside by an alert must not count as closing, whereas going back does.
 */
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Social.Chat.Inbox;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Regional.LiveOps;

public sealed class HandbookTests
{
    [Fact]
    public void The_handbook_opens_by_itself_until_the_player_has_closed_it()
    {
        using RestartingServer server = new(isRegional: true);
        HomeVisit visit = new(3, server: server);
        // Zero stands for not yet closed, so the first greeting must show it.
        visit.Game.Stage.Platform.Prefs.Set(WebViewPanel.ClosedKey, 0);
        Assert.True(Greet());
        // A mere notification leaves the handbook open, unlike the alert below.
        visit.Do(static () => AlertController.ShowNotification(new OvMessage { MessageString = "Somebody has found a hat." }));
        visit.Game.Run(5);
        Assert.NotNull(visit.Game.Stage.Find<WebViewPanel>());
        // A message takes its place, and it comes again another time.
        visit.Do(static () => AlertController.ShowAlert("Ahem", "Somebody has left their hat."));
        visit.Game.Run(1);
        Assert.Null(visit.Game.Stage.Find<WebViewPanel>());
        visit.Game.Click("AlertPanel(Clone)/button");
        visit.Game.Run(1);
        Assert.True(Greet());
        visit.Do(MenuPanelController.GoBack);
        visit.Game.Run(1);
        Assert.False(Greet());

        bool Greet()
        {
            visit.Do(static () =>
            {
                // Set again for every greeting, so that a refusal can come from the stored setting
                // alone.
                ActivityManager.Instance.isShowFirstXinShouPanel = true;
                VisitPrompts.Instance!.ShowAnnouncementsMenuPanel();
            });
            visit.Game.Settle(1);
            // Offers may come first.
            while (visit.Game.Stage.Find<WebViewPanel>() == null && visit.Ask(static () => MenuPanelController.IsMenuPanelOpen))
            {
                // Closes whatever came first, one round at a time, until the handbook appears or
                // no panel is left.
                visit.Do(static () => MenuPanelController.CloseAllMenuPanels());
                visit.Game.Run(1);
            }
            return visit.Game.Stage.Find<WebViewPanel>() != null;
        }
    }
}
