namespace Orvane.Game.Tests.Store.Payments;

public sealed partial class PaymentTests
{
    [Fact]
    public void What_was_missing_is_bought_and_paid_and_what_was_there_stays()
    {
        AutoPay(200.ToGasObject());
        Assert.Equal(300, ship.TotalGas);
        AutoPay(500.ToGasObject());
        bench.Click("okPurchaseButton");
        Assert.Equal(0, ship.TotalGas);
        AutoPay(2000.ToRidudivObject());
        AutoPay(new(CurrencyType.Points, 5));
        Assert.Equal(["", "", "Not enough Ridudiv", "Not enough points"], outcomes);
    }

    [Theory]
    [InlineData(CurrencyType.Gas, 300, "sent")]
    [InlineData(CurrencyType.Gas, 301, "Not enough resources")]
    [InlineData(CurrencyType.Ridudiv, 1001, "Not enough Ridudiv")]
    [InlineData(CurrencyType.Item, 4, "sent")]
    [InlineData(CurrencyType.Item, 5, "Insufficient Items Available")]
    public void A_request_is_sent_once_its_price_is_there(CurrencyType type, int quantity, string heard)
    {
        bench.Do(() => Payments.HandlePayment(new(type, quantity), argument: 57, () => outcomes.Add("sent"), null));
        bench.Run(0.5f);
        Assert.Equal(heard, outcomes.Count > 0 ? outcomes[0] : bench.TextOf("title"));
    }

    private void AutoPay(OvResourceGroup cost)
    {
        bench.Do(() => Payments.AutoPayment(cost, ended => outcomes.Add(ended.Message), shouldMakePayment: true, ignoreServerCall: true));
        bench.Run(0.5f);
    }
}
