using Orvane.Game.Engine.Menus;
using Orvane.Game.Engine.Popups;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.League;
using Orvane.Game.Store.Ads;
using Orvane.Game.Store.Visitors;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.League;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Store.Visitors;

/// <summary>What drifts and flies past the player's ship without being invited.</summary>
public sealed class FlybyTests
{
    private const int MostInADay = 10;

    [Fact]
    public void A_ridudiv_that_drifts_by_is_booked_once_and_none_comes_after_the_days_last()
    {
        HomeVisit visit = new(hasVisitors: true, prepare: static player =>
        {
            OvUser user = player.Get<OvUser>();
            user.ServerFreeRidudivReceivedToday = MostInADay - 1;
            user.UpdateDate = player.Now;
            player.Save(user);
        });
        int before = visit.Player.Get<OvUser>().Credits;
        WaitFor(visit, "floatingRidudiv");
        visit.Game.Click("floatingRidudiv");
        visit.Game.Game.Do(() => visit.Game.Stage.Find<FloatingRidudiv>()!.FloatingRidudivClicked());
        visit.Game.Run(2);
        Assert.Equal(before + 1, visit.Player.Get<OvUser>().Credits);
        Assert.Equal(before + 1, visit.Ask(() => UserManager.Ridudiv));
        Assert.False(visit.Game.IsShown("floatingRidudiv"));
        visit.Game.Run(200);
        Assert.False(visit.Game.IsShown("floatingRidudiv"));
        Assert.DoesNotContain(visit.Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_ridudiv_that_the_server_refuses_leaves_a_sentence_and_the_old_balance()
    {
        HomeVisit visit = new(hasVisitors: true);
        WaitFor(visit, "floatingRidudiv");
        OvUser user = visit.Player.Get<OvUser>();
        user.ServerFreeRidudivReceivedToday = MostInADay;
        user.UpdateDate = visit.Player.Now;
        visit.Player.Save(user);
        visit.Game.Click("floatingRidudiv");
        visit.Game.Run(2);
        Assert.True(visit.Game.IsShown("AlertPanel(Clone)"));
        Assert.Equal(user.Credits, visit.Ask(() => UserManager.Ridudiv));
    }

    [Fact]
    public void Where_the_league_is_open_a_blimp_leads_there_and_comes_again_and_again()
    {
        using RestartingServer server = new(isRegional: true);
        HomeVisit visit = new(server: server, hasVisitors: true);
        Assert.False(visit.Game.IsShown("leagueShip"));
        visit.Game.Game.Do(() => ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.ChinaLeagueMainData, _ => visit.Home.InitSpecialShips(), "0", true));
        visit.Game.Run(120);
        Assert.True(visit.Game.IsShown("leagueShip"));
        Assert.False(visit.Game.IsShown("adShip"));
        visit.Ask(() => { visit.Home.leagueShip!.Get<Button>()!.Click!(); return true; });
        visit.Game.Run(2);
        Assert.True(visit.Ask(() => AlertController.IsAnyAlertOpen || MenuPanelController.IsMenuPanelOpen));
    }

    /// <summary>Nobody shows videos in this edition, but somebody could.</summary>
    [Fact]
    public void With_somebody_who_shows_videos_offers_appear_and_only_a_video_seen_to_its_end_counts()
    {
        HomeVisit visit = new(hasVisitors: true);
        VideoHouse videos = new();
        List<double> rewards = [];
        Assert.False(visit.Ask(() => AdManager.Instance.AdReady));
        visit.Game.Game.Do(() =>
        {
            AdManager.currentAdHandler = videos;
            AdManager.Instance.SetOnRewardVideoCompleteEvent(rewards.Add);
            Assert.True(AdManager.Instance.AdReady);
            AdManager.Instance.ShowVideoAd(RewardVideoIntention.Ridudiv, 0);
        });
        visit.Game.Run(1);
        Assert.Empty(rewards);
        visit.Game.Game.Do(static () => AdManager.Instance.Reward(2));
        visit.Game.Run(0.1f);
        visit.Game.Game.Do(() => AdManager.Instance.RemoveOnRewardVideoCompleteEvent(rewards.Add));
        visit.Game.Game.Do(static () => AdManager.Instance.Reward(3));
        visit.Game.Run(0.1f);
        Assert.Equal([2], rewards);
        Assert.Equal(RewardVideoIntention.Ridudiv, videos.Shown);
    }

    private static void WaitFor(HomeVisit visit, string thing)
    {
        for (int seconds = 0; seconds < 80 && !visit.Game.IsShown(thing); seconds++) visit.Game.Run(1);
        // Until it is in the middle, where no button lies over it.
        visit.Game.Run(7);
    }

    private sealed class VideoHouse : AdHandler
    {
        public RewardVideoIntention Shown { get; private set; }
        public bool AdReady => true;
        public void RequestRewardBasedVideo() { }
        public void ShowVideoAd(RewardVideoIntention intention, int argument) => Shown = intention;
    }
}
