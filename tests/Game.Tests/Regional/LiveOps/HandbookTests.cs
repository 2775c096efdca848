using Orvane.Game.Engine.Menus;
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;

namespace Orvane.Game.Tests.Regional.LiveOps;

public sealed class HandbookTests
{
    [Fact]
    public void The_handbook_opens_by_itself_until_it_has_been_closed_once()
    {
        using RestartingServer server = new(isRegional: true);
        HomeVisit visit = new(3, server: server);
        visit.Game.Stage.Platform.Prefs.Set(WebViewPanel.ClosedKey, 0);
        Assert.True(Greet());
        visit.Do(MenuPanelController.GoBack);
        visit.Game.Run(1);
        Assert.False(Greet());

        bool Greet()
        {
            visit.Do(static () =>
            {
                ActivityManager.Instance.isShowFirstXinShouPanel = true;
                VisitPrompts.Instance!.ShowAnnouncementsMenuPanel();
            });
            visit.Game.Settle(1);
            // Offers may come first.
            while (visit.Game.Stage.Find<WebViewPanel>() == null && visit.Ask(static () => MenuPanelController.IsMenuPanelOpen))
            {
                visit.Do(static () => MenuPanelController.CloseAllMenuPanels());
                visit.Game.Run(1);
            }
            return visit.Game.Stage.Find<WebViewPanel>() != null;
        }
    }
}
