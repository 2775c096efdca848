namespace Orvane.Game.Store.Payments;

/// <summary>Offers to buy what the player lacks.</summary>
public sealed partial class PaymentHelper
{
    private static readonly CurrencyType[] payable = [CurrencyType.Gas, CurrencyType.Mineral, CurrencyType.Ridudiv, CurrencyType.Item, CurrencyType.Supply];

    /// <summary>The ridudiv in each pack that stores sell.</summary>
    private static readonly (string ProductId, int Ridudiv)[] packs =
        [("500ridudiv", 500), ("1200ridudiv", 1200), ("2500ridudiv", 2500), ("6500ridudiv", 6500), ("14000ridudiv", 14000)];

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
        else if (cost.resourceType == CurrencyType.Ridudiv) SharedManager.ShowInsufficientRidudivDialogue(cost);
        else PurchaseResourceWithRidudiv(cost, successAction, false);
    }

    /// <summary>The action hears of the purchase only when the player has made it.</summary>
    public void PurchaseResourceWithRidudiv(OvResourceGroup cost, OvsTypedActionCompletionHandler<ServerPurchase>? successAction, bool ignoreServerCall)
    {
        // Visitors of the starbase pay with supplies, whatever it is.
        OvResourceGroup missing = new(cost) { resourceType = UserManager.stationLogin ? CurrencyType.Supply : cost.resourceType, quantity = CurrencyLackAmount(cost) };
        OvResourceGroup price = new(CurrencyType.Ridudiv, SharedManager.Instance.GetRidudivRequiredToPurchaseResources(missing));
        AlertController.ShowMissingResourceOptionPanel("Not enough resources".Translate(), missing, price, () =>
        {
            if (missing.resourceType == CurrencyType.Supply) SharedManager.ConvertRidudivToSupplies(missing.quantity, price, successAction);
            else SharedManager.ConvertRidudivToResource(missing, price, successAction, ignoreServerCall);
        });
    }

    public int GetRidudivAmountForStoreProduct(string productId) => packs.FirstOrDefault(pack => pack.ProductId == productId).Ridudiv;
    public int GetPackIndexForStoreProduct(string productId) => Math.Max(0, Array.FindIndex(packs, pack => pack.ProductId == productId));

    /// <summary>That store counts its items from 2 on.</summary>
    public int GetPackIndexForSteamItemId(int itemId) => itemId - 2 is > 0 and var index && index < packs.Length ? index : 0;
}
