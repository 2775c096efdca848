using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Tests.Store.Payments;

public sealed partial class PaymentTests
{
    private readonly Bench bench = Benches.Shipped();
    private readonly OvMainShip ship = new() { ShipId = 1 };
    private readonly List<string> outcomes = [];

    public PaymentTests()
    {
        ItemDesignContainer designs = new();
        designs.itemDesigns.AddRange([new() { ItemDesignId = 2, ItemType = ItemType.Gas },
            new() { ItemDesignId = 57, ItemDesignName = "Bag", ItemType = ItemType.Equipment }]);
        ItemManager.Instance.OnParsingDesignFromUnionContainer(new() { ItemDesignsContainer = designs });
        ship.AddItemToShip(new OvMainItem { ItemId = 1, ShipId = 1, ItemDesignId = 2, Quantity = 300 });
        ship.AddItemToShip(new OvMainItem { ItemId = 2, ShipId = 1, ItemDesignId = 57, Quantity = 4 });
        ShipManager.Instance.ResetPlayerShip(ship);
        My.User.Credits = 1000;
    }

    private static PaymentHelper Payments => PaymentHelper.Instance;

    private void Pay(params OvResourceGroup[] cost)
    {
        bench.Do(() => Payments.Raise(Payments, cost, () => outcomes.Add("ready"), ignoreServerCall: true));
        bench.Run(0.5f);
    }

    [Fact]
    public void A_payment_that_the_player_can_afford_is_ready_and_nothing_is_taken_yet()
    {
        Pay(300.ToGasObject());
        Pay(new OvResourceGroup(CurrencyType.Item, 4, 57));
        Assert.Equal(["ready", "ready"], outcomes);
        Assert.Equal(300, ship.TotalGas);
    }

    [Fact]
    public void Missing_gas_can_be_bought()
    {
        Pay(500.ToGasObject());
        Assert.Equal("Not enough resources", bench.TextOf("title"));
        Assert.Contains("200 Gas", bench.TextOf("content"));
        Assert.Empty(outcomes);

        bench.Click("okPurchaseButton");
        Assert.Equal(["ready"], outcomes);
        Assert.Equal(500, ship.TotalGas);
        Assert.InRange(My.Purse.Ridudiv, 1, 999);
    }

    [Fact]
    public void Nobody_buys_gas_for_what_they_cannot_have_anyway()
    {
        foreach ((OvResourceGroup cost, string title) in new[]
        {
            (new OvResourceGroup(CurrencyType.Points, 5), "Oops"),
            (new(CurrencyType.Item, 5, 57), "Insufficient Items Available"),
            (2000.ToRidudivObject(), "Not enough Ridudiv"),
        })
        {
            Pay(500.ToGasObject(), cost);
            Assert.Equal(title, bench.TextOf("title"));
            bench.Do(AlertController.HideAlert);
            bench.Run(0.5f);
        }
        Assert.Empty(outcomes);
    }

    [Fact]
    public void Nobody_sells_gas_for_the_ridudiv_that_the_same_thing_costs()
    {
        Pay(500.ToGasObject(), 1000.ToRidudivObject());
        bench.Click("okPurchaseButton");
        bench.Run(0.5f);
        Assert.Equal(("Not enough Ridudiv", 1000, 300), (bench.TextOf("title"), My.Purse.Ridudiv, ship.TotalGas));
    }

    [Theory]
    [InlineData(5, 10, 0)]
    [InlineData(15, 0, 10)]
    public void Reward_points_are_spent_only_as_far_as_they_go(int points, int missing, int used)
    {
        My.User.TournamentRewardPoints = points;
        Outcome paid = bench.Ask(static () => Payments.MakeAPayment(new(CurrencyType.Points, 10)));
        Assert.Equal((missing > 0, used), (!paid.Succeeded, My.User.UsedRewardPoints));
    }

    [Fact]
    public void At_the_starbase_the_fleet_pays_the_ridudiv_and_supplies_pay_the_rest()
    {
        My.User.Alliance = new OvAlliance { Credits = 70 };
        UserManager.stationLogin = true;
        bench.Do(() =>
        {
            Payments.MakeAPayment(50.ToRidudivObject());
            Payments.MakeAPayment(100.ToGasObject());
        });
        Assert.Equal((20, 900, 300), (My.User.Alliance.Credits, My.Purse.Supplies, ship.TotalGas));
    }
}
