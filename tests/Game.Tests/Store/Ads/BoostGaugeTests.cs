/*
 * Refills the boost gauge through its menu and checks that the game's purse and the server's
 * credits both fall by the price on the button, which can't be used afterwards.
 */
using System.Globalization;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Store.Ads;

public sealed class BoostGaugeTests
{
    [Fact]
    public void An_empty_gauge_can_be_filled_for_the_price_on_the_button_and_a_full_one_cannot()
    {
        HomeVisit visit = new(prepare: static player => player.Do(own => own.Change(user => user.LastBoostDate = own.Now)));
        Bench home = visit.Game;
        int before = visit.Ask(() => My.Purse.Ridudiv);
        home.Click("boostGaugeButton");
        home.Run(1);
        // The label must begin with a plain integer followed by a space; int.Parse takes no
        // thousands separators here.
        int price = int.Parse(home.TextOf("refillText").Split(' ')[0], CultureInfo.InvariantCulture);
        Assert.True(price > 0);
        home.Click("refillButton");
        home.Run(1);
        Assert.Equal(before - price, visit.Ask(() => My.Purse.Ridudiv));
        Assert.Equal(before - price, visit.Player.See(static own => own.Get<OvUser>().Credits));
        Assert.False(home.Named("refillButton").Get<Button>()!.IsUsable);
    }
}
