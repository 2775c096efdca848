/*
 * Buys a membership while the boost panel is open and checks that its button then starts a boost
 * on the server. The button can't be used before the purchase nor while the boost runs.
 */
using Orvane.Game.Engine.Menus;
using Orvane.Game.Store.Ads;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Rules;

namespace Orvane.Game.Tests.Store;

public sealed class BoostPanelTests
{
    [Fact]
    public void Whoever_becomes_a_member_boosts_at_once_for_as_long_as_it_goes()
    {
        HomeVisit visit = new();
        Bench home = visit.Game;
        home.Game.Do(static () => BoostAdMenuPanel.Open());
        home.Run(1);
        Assert.False(home.Named("videoButton").Get<Button>()!.IsUsable);
        home.Game.Do(static () => Till.Buy(Purchases.Membership));
        home.Settle();
        home.Run(1);
        home.Click("AlertPanel(Clone)/button");
        home.Run(1);
        home.Click("videoButton");
        home.Settle();
        home.Run(1.5f);
        // Eight hours are counted from the server's clock; five seconds of tolerance cover the
        // time that passes after the click.
        Assert.Equal(visit.Player.Now.AddHours(8), visit.Player.Get<OvUser>().BoostEndDate, TimeSpan.FromSeconds(5));
        Assert.False(home.Named("videoButton").Get<Button>()!.IsUsable);
    }
}
