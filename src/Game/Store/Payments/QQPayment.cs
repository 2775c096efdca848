using System.Collections.Frozen;
using System.Globalization;
using Orvane.Game.Regional.Channel.Payments;

namespace Orvane.Game.Store.Payments;

/// <summary>
/// Another way to pay for ridudiv, in the regional edition: from a QQ
/// account, where there is somebody who takes payments from those.
/// </summary>
public static class QQPayment
{
    private static readonly PerRun<PaymentAggregator?> aggregator = new();

    private static readonly FrozenDictionary<string, int> qqPackAmountsDict = new Dictionary<string, int>
    {
        ["500ridudiv"] = 25,
        ["1200ridudiv"] = 50,
        ["2500ridudiv"] = 100,
        ["6500ridudiv"] = 250,
        ["14000ridudiv"] = 500,
    }.ToFrozenDictionary();

    /// <summary>The channel that takes such payments. As a rule there is none.</summary>
    public static PaymentAggregator? Aggregator { get => aggregator.Value; set => aggregator.Value = value; }

    /// <summary>Nothing can be bought before the player has signed in at the channel.</summary>
    public static bool NeedsLogin => Aggregator is { IsLoggedIn: false };

    public static bool Sells(string productId) => Aggregator != null && qqPackAmountsDict.ContainsKey(productId);

    public static void QQLogin() =>
        Aggregator?.Login("QQ", static login => PurchaseManager.Instance.RegisterChinaPaymentLogin(login, AlertController.ShowFailure));

    public static void QQPay(string productId, Action<Outcome>? ended)
    {
        string number = Random.Shared.Next(100, 1_000_000_000).ToString(CultureInfo.InvariantCulture);
        Aggregator!.Pay(new(qqPackAmountsDict[productId], number), isPaid =>
        {
            if (isPaid) Collect(ended);
            else ended?.Invoke(new OvServerMessage("The purchase was called off.".Translate()));
        });
    }

    /// <summary>The server asks whether the payment has arrived, and gives the ridudiv.</summary>
    private static void Collect(Action<Outcome>? ended) => PurchaseManager.Instance.ChinaPaymentAuthorize(credited =>
    {
        if (credited.Succeeded)
            AlertController.ShowAlert("Payment Success".Translate(), "You have been credited {0} ridudiv!".Translate(credited.Value));
        else AlertController.ShowAlert("Payment Failed".Translate(), credited.Message);
        ended?.Invoke(credited);
    });
}
