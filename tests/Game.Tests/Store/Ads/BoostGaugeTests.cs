using System.Globalization;
using Orvane.Game.Adventure;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Missions;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Tests.Store.Ads;

public sealed class BoostGaugeTests
{
    [Fact]
    public void An_empty_gauge_can_be_filled_for_the_price_on_the_button_and_a_full_one_cannot()
    {
        HomeVisit visit = new(prepare: static player => player.See(own => own.Change(user => user.LastBoostDate = own.Now)));
        Bench home = visit.Game;
        int before = visit.Ask(() => My.Purse.Ridudiv);
        home.Click("boostGaugeButton");
        home.Run(1);
        int price = int.Parse(home.TextOf("refillText").Split(' ')[0], CultureInfo.InvariantCulture);
        Assert.True(price > 0);
        home.Click("refillButton");
        home.Run(1);
        Assert.Equal(before - price, visit.Ask(() => My.Purse.Ridudiv));
        Assert.Equal(before - price, visit.Player.See(static own => own.Get<OvUser>().Credits));
        Assert.False(home.Named("refillButton").Get<Button>()!.IsUsable);
    }

    [Theory]
    [InlineData(false, 1000)]
    [InlineData(true, 2000)]
    public void A_tailwind_fills_it_twice_as_fast(bool isWindy, int seconds)
    {
        const int Tailwind = 1;
        Player player = Player.AtHome();
        if (isWindy) player.Save(new Situation { SituationDesignId = Tailwind, UserId = player.Id, RemainingCount = 1 });
        player.Change<OvUser>(static user => (user.BoostAmount, user.LastBoostDate) = (0, new(2026, 1, 1)));
        Assert.Equal(seconds, player.See(static own => BoostGauge.Seconds(own.Get<OvUser>(), new(2026, 1, 1, 0, 16, 40), cap: 7200)));
        Bench game = player.PlayAboard();
        game.Do(static () => SituationManager.Instance.DownloadSituations(null));
        game.Settle();
        game.Do(() => Assert.Equal(seconds, BoostGauge.Seconds(My.User, new(2026, 1, 1, 0, 16, 40), cap: 7200)));
    }
}
