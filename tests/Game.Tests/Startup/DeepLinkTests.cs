using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Net.Account;
using Orvane.Game.Startup;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;
using Greeting = Orvane.LocalServer.Greeting;

namespace Orvane.Game.Tests.Startup;

public sealed class DeepLinkTests(SharedGame shared) : IClassFixture<SharedGame>
{
    [Theory]
    [InlineData("ovs://news?from=mail", "AnnouncementsMenuPanel")]
    [InlineData("ovs://subscription", "SubscriptionInfoPanel")]
    [InlineData("ovs://seasonpass", "BPPanelController")]
    [InlineData("iap", "BankMenuPanel")]
    [InlineData("ovs://News", null)]
    [InlineData("ovs://news/today", null)]
    public void A_link_opens_its_screen_at_home(string link, string? panel)
    {
        HomeVisit visit = shared.ComeHome();
        visit.Do(() => DeepLinkManager.Instance.OnDeepLinkActivated(link));
        visit.Game.Settle(1);
        Assert.Equal(panel, visit.Ask(() => MenuPanelController.GetRootMenuPanel()?.GetType().Name));
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void A_link_that_starts_the_game_waits_for_a_ship_of_level_3(int shipLevel, bool isFollowed)
    {
        HomeVisit visit = new(shipLevel);
        visit.Do(static () =>
        {
            DeepLinkManager.Instance.deeplinkURL = "ovs://iap";
            DeepLinkManager.Instance.checkDeepLink = true;
            VisitPrompts.Instance!.BeginVisit(static () => { });
        });
        visit.Game.Settle(1);
        Assert.Equal((isFollowed, !isFollowed),
            (visit.Game.IsShown("bankMenuBalanceText"), visit.Ask(static () => DeepLinkManager.Instance.checkDeepLink)));
    }

    [Fact]
    public void Whoever_comes_by_a_link_hears_of_their_gift_once()
    {
        Player player = Player.AtHome(shipLevel: 3);
        HomeShip.Give(player, 0);
        player.Play();
        player.Clock.Move(TimeSpan.FromDays(1));
        Bench game = player.PlayAboard();
        game.Do(() =>
        {
            UserManager.loginRewardsString = Assert.Single(player.All<Greeting>()).Gift;
            DeepLinkManager.Instance.deeplinkURL = "ovs://news";
            DeepLinkManager.Instance.checkDeepLink = true;
        });
        game.Show("MainScene");
        game.Settle(1);
        game.Do(MenuPanelController.CloseAllMenuPanels);
        game.Run(1);
        Assert.Equal("Rewards Claimed!", game.TextOf("RewardsAlertPanel(Clone)/title"));
        Assert.Single(player.All<Greeting>());
        game.Do(AlertController.HideRewardsAlert);
        game.Run(1);
        game.Settle();
        Assert.Empty(player.All<Greeting>());
    }

    /// <summary>The news have a line for each attack.</summary>
    [Theory]
    [InlineData("ovs://subscription", true)]
    [InlineData("ovs://news", false)]
    public void Whoever_was_beaten_reads_it_also_when_a_link_leads_past_the_news(string link, bool isTold)
    {
        Player player = Player.AtHome(shipLevel: 3);
        player.Clock.Move(TimeSpan.FromHours(1));
        player.Save(new OvBattle
            { DefendingUserId = player.Id, OutcomeType = OutcomeType.AttackerWon, BattleDate = player.Now, BattleEndDate = player.Now });
        Bench game = player.PlayAboard();
        game.Do(() =>
        {
            VisitPrompts.newsAlreadyShown = false;
            DeepLinkManager.Instance.OnDeepLinkActivated(link);
        });
        game.Show("MainScene");
        game.Settle(1);
        game.Do(MenuPanelController.CloseAllMenuPanels);
        game.Run(1);
        Assert.Equal(isTold, game.IsShown("AlertPanel(Clone)"));
    }
}
