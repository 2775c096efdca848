using Orvane.Game.Net.Account;
using Orvane.Model.Rules;

namespace Orvane.Game.Store.Payments;

/// <summary>Offers to buy what the player lacks.</summary>
public sealed partial class PaymentHelper
{
    private static readonly CurrencyType[] payable = [CurrencyType.Gas, CurrencyType.Mineral, CurrencyType.Ridudiv, CurrencyType.Item, CurrencyType.Supply];

    /// <summary>
    /// For a cost that the server will take: when the player has it, the request runs, or the action if there is none. Otherwise they
    /// are offered what is missing, and the action hears of the purchase.
    /// </summary>
    /// <param name="argument">The design, when the cost is an item.</param>
    public void HandlePayment(OvResourceGroup cost, int argument, Action? serverProcess, OvsTypedActionCompletionHandler<ServerPurchase>? successAction)
    {
        if (!payable.Contains(cost.resourceType)) return;
        bool isItem = cost.resourceType == CurrencyType.Item;
        if (isItem ? ItemsOf(argument) >= cost.quantity : CurrencyLackAmount(cost) == 0)
        {
            if (serverProcess != null) serverProcess();
            else successAction?.Invoke(null);
        }
        else if (isItem) AlertController.ShowAlert("Insufficient Items Available".Translate(), "You do not have enough of the required item.".Translate());
        else if (cost.resourceType == CurrencyType.Ridudiv) RidudivExchange.ShowInsufficientRidudivDialogue(cost);
        else PurchaseResourceWithRidudiv(cost, successAction, false);
    }

    /// <summary>The action hears of the purchase only when the player has made it.</summary>
    public void PurchaseResourceWithRidudiv(OvResourceGroup cost, OvsTypedActionCompletionHandler<ServerPurchase>? successAction, bool ignoreServerCall)
    {
        // Visitors of the starbase pay with supplies, whatever it is.
        OvResourceGroup missing = new(cost) { quantity = CurrencyLackAmount(cost) };
        if (UserManager.stationLogin) missing.resourceType = CurrencyType.Supply;
        OvResourceGroup price = new(CurrencyType.Ridudiv, Prices.GetRidudivRequiredToPurchaseResources(missing));
        AlertController.ShowMissingResourceOptionPanel("Not enough resources".Translate(), missing, price, () =>
        {
            if (missing.resourceType == CurrencyType.Supply) RidudivExchange.ConvertRidudivToSupplies(missing.quantity, price, successAction);
            else RidudivExchange.ConvertRidudivToResource(missing, price, successAction, ignoreServerCall);
        });
    }

    public int GetRidudivAmountForStoreProduct(string productId) => RidudivPacks.AmountOf(productId);
    public int GetPackIndexForStoreProduct(string productId) => Math.Max(0, RidudivPacks.All.ToList().FindIndex(pack => pack.ProductId == productId));

    /// <summary>That store counts its items from 2 on.</summary>
    public int GetPackIndexForSteamItemId(int itemId) => itemId - 2 is > 0 and var index && index < RidudivPacks.All.Count ? index : 0;
}
