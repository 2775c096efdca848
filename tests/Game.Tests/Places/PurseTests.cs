using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Tests.Places;

public sealed class PurseTests
{
    private readonly Bench bench = Benches.Shipped();

    [Theory]
    [InlineData(false, false, "800 Minerals")]
    [InlineData(true, false, "800 Supplies")]
    [InlineData(false, true, "")]
    public void Mending_is_paid_with_what_the_place_takes(bool isAtStarbase, bool isInLeague, string price)
    {
        UserManager.stationLogin = isAtStarbase;
        UserManager.leagueLogin = isInLeague;
        Assert.Equal(price, bench.Ask(static () => RoomPrice.ToMend(new ItemDesign { ManufactureCostString = "mineral:400" }, 2).Words));
    }
}
