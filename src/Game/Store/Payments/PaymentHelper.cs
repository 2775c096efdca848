using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Store.Payments;

/// <summary>
/// Pays what things cost, from wherever the player has it, and offers to buy what is missing. At the fleet's starbase the fleet pays
/// the ridudiv, and everything else is paid with the visitor's supplies.
/// </summary>
public sealed partial class PaymentHelper : SingletonManager<PaymentHelper>
{
    /// <summary>How much of a cost the player lacks; 0 when it can be paid.</summary>
    public int CurrencyLackAmount(OvResourceGroup cost) => Math.Max(0, cost.quantity - Held(cost));

    /// <summary>
    /// The action hears of no result when the player has enough: then nothing is taken either. What ridudiv can buy is offered; if
    /// the player takes it, the whole cost is taken where that is asked for. Whoever declines hears nothing.
    /// </summary>
    public void AutoPayment(OvResourceGroup cost, OvsTypedActionCompletionHandler<ServerPurchase>? afterAction, bool shouldMakePayment,
        bool ignoreServerCall)
    {
        if (CurrencyLackAmount(cost) == 0) afterAction?.Invoke(null);
        else if (cost.resourceType == CurrencyType.Ridudiv) afterAction?.Invoke(Failure("Not enough {0}".Translate(cost.GetRewardName())));
        else if (cost.resourceType is CurrencyType.Points or CurrencyType.PurchasePoints) afterAction?.Invoke(Failure("Not enough points".Translate()));
        else PurchaseResourceWithRidudiv(cost, new(Object, result => PaymentConfirmed(result, cost, afterAction, shouldMakePayment)), ignoreServerCall);
    }

    public void PaymentConfirmed(ServerPurchase? result, OvResourceGroup cost, OvsTypedActionCompletionHandler<ServerPurchase>? afterAction,
        bool shouldMakePayment)
    {
        if (shouldMakePayment && result?.error == null) MakeAPayment(cost, afterAction, result);
        else afterAction?.Invoke(result);
    }

    /// <summary>Takes the cost from the game's own records; the server does the same with its own.</summary>
    public void MakeAPayment(OvResourceGroup cost, OvsTypedActionCompletionHandler<ServerPurchase>? afterAction = null, ServerPurchase? result = null)
    {
        result ??= new();
        if (CurrencyLackAmount(cost) == 0) Add(cost, -cost.quantity);
        else result.error = new("Payment failed".Translate());
        afterAction?.Invoke(result);
    }

    /// <summary>Gives the player an amount. What can't be held is ignored.</summary>
    public void MakeADeposit(CurrencyType currencyType, int amount)
    {
        if (UserManager.stationLogin || currencyType is CurrencyType.Ridudiv or CurrencyType.Gas or CurrencyType.Mineral)
            Add(new(currencyType, amount), amount);
    }

    private static OvMainShip? Ship => ShipManager.Instance.playerOvShip;

    private static int Held(OvResourceGroup cost) => cost.resourceType switch
    {
        CurrencyType.Ridudiv => UserManager.Ridudiv,
        _ when UserManager.stationLogin => UserManager.Supplies,
        CurrencyType.Gas => Ship?.TotalGas ?? 0,
        CurrencyType.Mineral => Ship?.TotalMinerals ?? 0,
        CurrencyType.Points or CurrencyType.PurchasePoints => UserManager.Instance.user.Points,
        CurrencyType.Item => ItemsOf(cost.resourceId),
        _ => 0,
    };

    /// <summary>Those in use can't be spent.</summary>
    private static int ItemsOf(int itemDesignId) => Ship?.GetItemByItemDesignId(itemDesignId)?.QuantityAvailable ?? 0;

    private static void Add(OvResourceGroup entry, int amount)
    {
        switch (entry.resourceType)
        {
            case CurrencyType.Ridudiv: UserManager.Ridudiv += amount; break;
            case var _ when UserManager.stationLogin: UserManager.Supplies += amount; break;
            case CurrencyType.Gas: Ship!.TotalGas += amount; break;
            case CurrencyType.Mineral: Ship!.TotalMinerals += amount; break;
            case CurrencyType.Points or CurrencyType.PurchasePoints: UserManager.Instance.user.UsedRewardPoints -= amount; break;
            case CurrencyType.Item: Ship!.GetItemByItemDesignId(entry.resourceId)!.Quantity += amount; break;
        }
    }

    private static ServerPurchase Failure(string message) => new() { error = new(message) };
}
