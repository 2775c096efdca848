using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Payments;

public sealed partial class PaymentHelper
{
    /// <summary>
    /// Goes on at once when the player has enough; nothing is taken then. Ridudiv and points that they lack are an error, anything else is
    /// offered to them for ridudiv.
    /// </summary>
    /// <param name="shouldMakePayment">What had to be bought is then paid here, too.</param>
    public void AutoPayment(OvResourceGroup cost, Action<Outcome>? afterAction, bool shouldMakePayment, bool ignoreServerCall)
    {
        if (CurrencyLackAmount(cost) == 0) afterAction?.Invoke(default);
        else if (cost.resourceType == CurrencyType.Ridudiv)
            afterAction?.Invoke(new OvServerMessage("Not enough {0}".Translate(cost.GetRewardName())));
        else if (cost.resourceType is CurrencyType.Points or CurrencyType.PurchasePoints)
            afterAction?.Invoke(new OvServerMessage("Not enough points".Translate()));
        else PurchaseResourceWithRidudiv(cost, bought => PaymentConfirmed(bought, cost, afterAction, shouldMakePayment), ignoreServerCall);
    }

    public void PaymentConfirmed(Outcome result, OvResourceGroup cost, Action<Outcome>? afterAction, bool shouldMakePayment) =>
        afterAction?.Invoke(shouldMakePayment && result.Succeeded ? MakeAPayment(cost) : result);

    public void PurchaseResourceWithRidudiv(OvResourceGroup cost, Action<Outcome> successAction, bool ignoreServerCall) =>
        OfferMissing(cost, successAction, ignoreServerCall);

    /// <summary>Sends the request of a purchase that the player can pay, and takes nothing. Otherwise they see what they lack.</summary>
    /// <param name="argument">The design of an item that is to be paid with.</param>
    /// <param name="successAction">Hears that what was missing was bought, and without a request that nothing was.</param>
    public void HandlePayment(OvResourceGroup cost, int argument, Action? serverProcess, Action<Outcome>? successAction)
    {
        OvResourceGroup price = cost.resourceType == CurrencyType.Item ? new(cost) { resourceId = argument } : cost;
        bool isLacking = CurrencyLackAmount(price) > 0;
        switch (price.resourceType)
        {
            case CurrencyType.Gas or CurrencyType.Mineral or CurrencyType.Supply when isLacking:
                OfferMissing(price, bought => successAction?.Invoke(bought), ignoreServerCall: false);
                break;
            case CurrencyType.Ridudiv when isLacking: RidudivExchange.ShowInsufficientRidudivDialogue(price); break;
            case CurrencyType.Item when isLacking: RidudivExchange.ShowLack(price); break;
            case CurrencyType.Gas or CurrencyType.Mineral or CurrencyType.Supply or CurrencyType.Ridudiv or CurrencyType.Item:
                if (serverProcess != null) serverProcess();
                else successAction?.Invoke(default);
                break;
        }
    }

    public int GetRidudivAmountForStoreProduct(string productId) => RidudivPacks.AmountOf(productId);

    /// <summary>That store counts its items from 2 on.</summary>
    public int GetPackIndexForSteamItemId(int itemId) => itemId - 2 is > 0 and var index && index < RidudivPacks.All.Count ? index : 0;
}
