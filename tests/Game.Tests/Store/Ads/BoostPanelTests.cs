/*
 * Plays the boost panel through both ways to a boost: membership and a rewarded video. Each test
 * opens the panel in a HomeVisit, runs the bench so that the menu can react, and then compares
 * what the game shows with what the server-side player holds. For videos, the handler in AdManager
 * is replaced by one that does nothing, so the test itself reports how a video ended.
 */
using Orvane.Game.Store.Ads;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Tests.Store.Ads;

public sealed class BoostPanelTests
{
    private const int Minerals = 3;

    /// <summary>What the rooms have made without the boost comes aboard before it, also when the stores are full.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(1_000_000)]
    public void Whoever_becomes_a_member_boosts_at_once_for_as_long_as_it_goes(int? stock)
    {
        HomeVisit visit = new(minerals: stock);
        Bench home = visit.Game;
        home.Do(static () => BoostAdMenuPanel.Open());
        home.Run(1);
        Assert.False(home.Named("videoButton").Get<Button>()!.IsUsable);
        home.Do(static () => Till.Buy(Purchases.Membership));
        home.Settle();
        // The cast cuts off the fraction, so an age from 24 to just under 48 hours counts as 1.
        Assert.Equal(1,
            visit.Ask(static () => (int)(My.Now - My.User.LastVipClaimDate).TotalDays));
        home.Skip(TimeSpan.FromHours(1));
        home.Run(1);
        // Read after the hour has passed but before the boost, so the rise of at least 100 checked
        // below comes from the boost click alone.
        int minerals = visit.Aboard(Minerals);
        home.Click("AlertPanel(Clone)/button");
        home.Run(1);
        home.Click("videoButton");
        home.Settle(1.5f);
        // The game counts every half second, the server when it is asked.
        int stored = visit.Player.All<OvMainItem>().Where(static item => item.ItemDesignId == Minerals).Sum(static item => item.Quantity);
        Assert.InRange(stored - visit.Aboard(Minerals), -5, 5);
        Assert.InRange(visit.Aboard(Minerals), minerals + 100, int.MaxValue);
        Assert.Equal(visit.Player.Now.AddHours(8), visit.Player.Get<OvUser>().BoostEndDate, TimeSpan.FromSeconds(5));
        Assert.False(home.Named("videoButton").Get<Button>()!.IsUsable);
    }

    /// <summary>Only a video that was seen to its end is worth something, and whichever way one ends, the next can follow.</summary>
    [Fact]
    public void A_video_boosts_whoever_has_seen_it()
    {
        HomeVisit visit = new();
        Bench home = visit.Game;
        home.Do(() =>
        {
            home.Stage.Platform.Prefs.Set("ConsentAcquired", 1);
            AdManager.Instance.currentAdHandler = new Projector();
        });
        (bool IsSeen, bool IsBroken, int Hours)[] cases = [(false, true, 0), (false, false, 0), (true, false, 2)];
        Assert.All(cases, known =>
        {
            // The cases share one visit, so each starts with a new homecoming and a newly opened
            // panel.
            visit.ComeBack();
            home.Do(static () => BoostAdMenuPanel.Open());
            home.Run(1);
            home.Click("videoButton");
            home.Run(1);
            Assert.False(home.Named("videoButton").Get<Button>()!.IsUsable);
            home.Do(() =>
            {
                // A seen video reports its reward first and its closing after; a broken one
                // reports failure instead of closing.
                if (known.IsSeen) AdManager.Instance.Reward(1);
                if (known.IsBroken) AdManager.Instance.Fail();
                else AdManager.Instance.HandleRewardedAdClosed();
            });
            home.Run(2);
            // Without a boost the end date can lie in the past, so negative hours become 0;
            // rounding turns 1.999 hours into 2.
            Assert.Equal(known.Hours,
                visit.Ask(static () =>
                    Math.Max(0, Math.Round((My.User.BoostEndDate - My.Now).TotalHours))));
            Assert.Equal(known.IsBroken, home.IsShown("AlertPanel(Clone)"));
            Assert.True(home.Named("videoButton").Get<Button>()!.IsUsable);
        });
    }

    private sealed class Projector : AdHandler
    {
        public bool AdReady => true;
        public void RequestRewardBasedVideo() { }
        public void ShowVideoAd(RewardVideoIntention intention, int argument) { }
    }
}
