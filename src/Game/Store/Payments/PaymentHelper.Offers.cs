using Orvane.Game.Net.Account;
using Orvane.Model.Rules;

namespace Orvane.Game.Store.Payments;

/// <summary>Offers to buy what the player lacks.</summary>
public sealed partial class PaymentHelper
{
    private static readonly CurrencyType[] payable = [CurrencyType.Gas, CurrencyType.Mineral, CurrencyType.Ridudiv, CurrencyType.Item, CurrencyType.Supply];

    /// <summary>
    /// Prepares a cost that the server will take: the action hears when the player has it. Before that
    /// they are offered what is missing, as far as it is for sale; whoever declines hears nothing.
    /// </summary>
    public void HandlePayment(OvResourceGroup cost, Action<Outcome> ready)
    {
        if (!payable.Contains(cost.resourceType)) return;
        if (CurrencyLackAmount(cost) == 0) ready(default);
        else if (cost.resourceType == CurrencyType.Item) AlertController.ShowAlert("Insufficient Items Available".Translate(), "You do not have enough of the required item.".Translate());
        else if (cost.resourceType == CurrencyType.Ridudiv) RidudivExchange.ShowInsufficientRidudivDialogue(cost);
        else PurchaseResourceWithRidudiv(cost, ready);
    }

    /// <summary>The action hears of the purchase only when the player has made it.</summary>
    public void PurchaseResourceWithRidudiv(OvResourceGroup cost, Action<Outcome> successAction, bool ignoreServerCall = false)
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
