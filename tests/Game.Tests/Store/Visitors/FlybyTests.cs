/*
 * Lets a home scene with visitors run on simulated time and checks what appears, what a click on
 * it does and when it goes. Tests first shape the player's server record, either in the prepare
 * callback or midway through the visit, then advance the game and compare the client's view with
 * the stored state. Visitors come by timing, so waits must come before clicks and assertions.
 */
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Regional.League;
using Orvane.Game.Social;
using Orvane.Game.Store.Ads;
using Orvane.Game.Store.Visitors;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Store.Visitors;

/// <summary>What drifts and flies past the player's ship without being invited.</summary>
[TakesLong]
public sealed class FlybyTests
{
    /// <summary>
    /// The daily limit the first two tests build on: a stored count of 9 leaves room for one more,
    /// 10 for none.
    /// </summary>
    private const int MostInADay = 10;

    [Fact]
    public void A_ridudiv_that_drifts_by_is_booked_once_and_none_comes_after_the_days_last()
    {
        HomeVisit visit = new(hasVisitors: true, prepare: static player =>
        {
            OvUser user = player.Get<OvUser>();
            user.ServerFreeRidudivReceivedToday = MostInADay - 1;
            // The count is saved together with the current time, so that it stands for today and
            // not for an earlier day.
            user.UpdateDate = player.Now;
            player.Save(user);
        });
        int before = visit.Player.Get<OvUser>().Credits;
        WaitFor(visit, "floatingRidudiv");
        visit.Game.Click("floatingRidudiv");
        // A second click, sent straight to the handler right after the first, must not book again:
        // the balance may rise by 1, not 2.
        visit.Do(() => visit.Game.Stage.Find<FloatingRidudiv>()!.FloatingRidudivClicked());
        visit.Game.Run(2);
        Assert.Equal(before + 1, visit.Player.Get<OvUser>().Credits);
        Assert.Equal(before + 1, visit.Ask(() => My.Purse.Ridudiv));
        Assert.False(visit.Game.IsShown("floatingRidudiv"));
        // That catch was the tenth of the day, so a long wait must bring no other.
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
        // The limit is reached only after the ridudiv is already drifting on screen, so the client
        // still offers it and the refusal has to come from the server.
        user.ServerFreeRidudivReceivedToday = MostInADay;
        user.UpdateDate = visit.Player.Now;
        visit.Player.Save(user);
        visit.Game.Click("floatingRidudiv");
        visit.Game.Run(2);
        Assert.True(visit.Game.IsShown("AlertPanel(Clone)"));
        Assert.Equal(user.Credits, visit.Ask(() => My.Purse.Ridudiv));
    }

    [Fact]
    public void While_the_yard_works_a_visitors_sign_stays_on_one_side_of_its_clock()
    {
        HomeVisit visit = new(hasVisitors: true, prepare: static player => player.Do(static own =>
        {
            OvShip ship = own.Get<OvShip>();
            // Picks a design that requires the present one, which makes it a valid next hull, and
            // starts its construction now so that the yard is busy when the visit begins.
            ship.UpgradeShipDesignId = own.World.Tables.All<ShipDesign>()
                .First(next => next.RequiredShipDesignId == ship.ShipDesignId).ShipDesignId;
            ship.UpgradeStartDate = own.Now;
            own.Save(ship);
        }));
        // Only an indicator with some alpha is on view; First throws if none is.
        DropshipIndicator sign = visit.Game.Stage.FindAll<DropshipIndicator>().First(static sign => sign.Object.Alpha > 0);
        List<float> places = [];
        // Samples the position once per step for 30 steps, because the sign moves and a single
        // reading could miss the moment it crosses over. The largest reading decides, and a
        // failure prints them all.
        for (int second = 0; second < 30; second++)
        {
            visit.Game.Run(1);
            places.Add(sign.Box.WorldPosition.X);
        }
        Assert.True(places.Max() < visit.Game.Stage.Find<ShipUpgradeSign>()!.Box.Offset.X, string.Join(' ', places));
    }

    [Fact]
    public void The_starbase_is_gone_when_the_player_has_left_its_fleet()
    {
        HomeVisit visit = new(hasVisitors: true, prepare: static player => player.JoinStarbase());
        visit.Game.RunUntilShown("starbase");
        // The starbase must have been shown first, otherwise its absence afterwards would prove
        // nothing.
        visit.Do(static () => AllianceManager.Instance.LeaveAlliance(null));
        visit.Game.Run(2);
        Assert.False(visit.Game.IsShown("starbase"));
    }

    [Fact]
    public void Where_the_league_is_open_a_blimp_leads_there_and_comes_again_and_again()
    {
        using RestartingServer server = new(isRegional: true);
        HomeVisit visit = new(server: server, hasVisitors: true);
        Assert.False(visit.Game.IsShown("leagueShip"));
        // The league ship is absent until the league data arrives; the callback then sets up the
        // special ships again with that data at hand.
        visit.Do(() =>
            ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.ChinaLeagueMainData,
                _ => visit.Home.InitSpecialShips(), "0", isautoClose: true));
        visit.Game.Run(120);
        Assert.True(visit.Game.IsShown("leagueShip"));
        Assert.False(visit.Game.IsShown("adShip"));
        // Calls the button's handler directly, so the ship's position on screen does not matter; a
        // missing button or handler would throw here.
        visit.Do(() => visit.Home.leagueShip!.Get<Button>()!.Click!());
        visit.Game.Run(2);
        // Either an alert or an open menu counts as having led somewhere.
        Assert.True(visit.Ask(() => AlertController.IsAnyAlertOpen || MenuPanelController.IsMenuPanelOpen));
    }

    /// <summary>Nobody shows videos in this edition, but somebody could.</summary>
    [Fact]
    public void A_blimp_with_videos_comes_only_where_there_are_some_and_thanks_for_one_that_was_seen_to_its_end()
    {
        HomeVisit visit = new(hasVisitors: true);
        VideoHouse videos = new();
        AdBlimp blimp = visit.Home.adShip!.Get<AdBlimp>()!;
        visit.Do(() =>
        {
            Assert.False(AdManager.Instance.AdReady);
            AdManager.Instance.currentAdHandler = videos;
            // Having a handler is not enough: VideoHouse reports ready only once a video has been
            // requested, which the next call does.
            Assert.False(AdManager.Instance.AdReady);
            AdManager.Instance.RequestRewardBasedVideo();
            visit.Home.adShip!.Active = true;
        });
        visit.Game.Run(10);
        // This reward comes before the blimp is visited, so it must neither raise the alert nor
        // count towards the day's ridudiv.
        visit.Do(static () => AdManager.Instance.Reward(3)); // for something else
        visit.Game.Run(1);
        visit.Do(blimp.Visit);
        visit.Game.Run(1);
        Assert.False(visit.Game.IsShown("AlertPanel(Clone)"));
        Assert.Equal(RewardVideoIntention.Ridudiv, videos.Shown);
        // Now a video started from the blimp is pending, so the reward is thanked for and counted.
        // The total below is 2, not 5, which shows that the earlier 3 was left out.
        visit.Do(static () => AdManager.Instance.Reward(2));
        visit.Game.Run(1);
        Assert.True(visit.Game.IsShown("AlertPanel(Clone)"));
        Assert.Equal(2, visit.Ask(() => My.User.FreeRidudivReceivedToday));
        visit.Game.Run(5);
        // After the reward the blimp fades out completely, and within the next 30 steps it is back
        // at full alpha.
        Assert.Equal(0, blimp.Object.Alpha);
        visit.Game.Run(30);
        Assert.Equal(1, blimp.Object.Alpha);
        Assert.DoesNotContain(visit.Game.Log, static line => line.Level > LogLevel.Info);
    }

    /// <summary>
    /// Callers act on the thing as soon as this returns, so the extra wait must end while it is
    /// still on screen.
    /// </summary>
    private static void WaitFor(HomeVisit visit, string thing)
    {
        visit.Game.RunUntilShown(thing);
        // Until it is in the middle, where no button lies over it.
        visit.Game.Run(7);
    }

    /// <summary>
    /// Stands in for a video provider. It records the intention it was asked to show and pays out
    /// nothing itself, so the test calls Reward to play the part of a finished video.
    /// </summary>
    private sealed class VideoHouse : AdHandler
    {
        public RewardVideoIntention Shown { get; private set; }
        public bool AdReady { get; private set; }
        public void RequestRewardBasedVideo() => AdReady = true;
        public void ShowVideoAd(RewardVideoIntention intention, int argument) => Shown = intention;
    }
}
