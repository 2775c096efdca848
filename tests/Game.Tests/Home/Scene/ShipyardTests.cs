using Orvane.Game.Store;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;

namespace Orvane.Game.Tests.Home.Scene;

public sealed class ShipyardTests
{
    private const int SecondHand = 402;

    /// <summary>Back to an old hull takes an hour, which is paid whole, however little of it is left.</summary>
    [Fact]
    public void Hurrying_an_old_hull_costs_what_the_question_says()
    {
        HomeVisit visit = new(shipLevel: 4, prepare: static player => player.Do(own =>
        {
            own.Change(user =>
            {
                user.UnlockedShipDesignIds = $"{SecondHand}";
                // Nothing is in the gauge, which would be offered first.
                user.LastBoostDate = own.Now.AddDays(1);
            });
            OvShip ship = own.Get<OvShip>();
            (ship.UpgradeShipDesignId, ship.UpgradeStartDate) = (SecondHand, own.Now.AddMinutes(-50));
            own.Save(ship);
        }));
        int ridudiv = visit.Player.Get<OvUser>().Credits, price = visit.Ask(static () => Prices.OfWaitAtHome(3600));
        Assert.StartsWith("9m", visit.Game.TextOf("ShipUpgradeSign(Clone)/text"), StringComparison.Ordinal);
        visit.Game.ClickThrough("speedUpButton");
        Assert.Contains($"for {price} Ridudiv", visit.Game.TextOf("OptionPanel(Clone)/content"), StringComparison.Ordinal);
        visit.Game.ClickThrough("okPurchaseButton");
        Assert.Equal(ridudiv - price, visit.Player.Get<OvUser>().Credits);
    }
}
