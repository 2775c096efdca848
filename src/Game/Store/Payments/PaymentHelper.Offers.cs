using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Store.Payments;

/// <summary>Offers to buy what the player lacks.</summary>
public sealed partial class PaymentHelper
{
    /// <summary>What can't be had at once comes first: nobody shall buy gas in vain. Other kinds are left to the server.</summary>
    private static readonly CurrencyType[] payable =
    [
        CurrencyType.Ridudiv, CurrencyType.Item, CurrencyType.Points, CurrencyType.PurchasePoints,
        CurrencyType.Supply, CurrencyType.Mineral, CurrencyType.Gas,
    ];

    public void Raise(Component asker, OvResourceGroup cost, Action begin, bool ignoreServerCall = false, Func<bool>? isOnOffer = null) =>
        Raise(asker, [cost], begin, ignoreServerCall: ignoreServerCall, isOnOffer: isOnOffer);

    /// <summary>
    /// Begins once the player has all that something costs; nothing is taken yet. For ridudiv they are shown the way to
    /// the bank, and resources they are offered, one after the other. Whoever declines, or can't have it, has read why, and
    /// it never begins; nor does it when who asks is gone.
    /// </summary>
    /// <param name="tellLack">Tells of things and points that are missing, where a shop has its own words for that.</param>
    /// <param name="ignoreServerCall">The server sells what is missing together with what it is for.</param>
    /// <param name="isOnOffer">The offer to buy what is missing closes when what it is for isn't sold any more.</param>
    public void Raise(Component asker, IReadOnlyCollection<OvResourceGroup> cost, Action begin,
        Action<OvResourceGroup>? tellLack = null, bool ignoreServerCall = false, Func<bool>? isOnOffer = null)
    {
        IEnumerable<OvResourceGroup> parts = cost.Where(static entry => payable.Contains(entry.resourceType));
        OvResourceGroup? lacking = parts.Where(entry => CurrencyLackAmount(entry) > 0)
            .MinBy(static entry => Array.IndexOf(payable, entry.resourceType));
        if (lacking == null) begin();
        else if (lacking.resourceType == CurrencyType.Ridudiv) RidudivExchange.ShowInsufficientRidudivDialogue(lacking);
        else if (lacking.resourceType is CurrencyType.Item or CurrencyType.Points or CurrencyType.PurchasePoints)
            (tellLack ?? RidudivExchange.ShowLack)(lacking);
        else OfferMissing(lacking, GoOn, ignoreServerCall, parts.Sum(RidudivFor), isOnOffer);

        void GoOn(Outcome raised)
        {
            AlertController.ShowFailure(raised);
            if (raised.Succeeded && asker.Object.Exists()) Raise(asker, cost, begin, tellLack, ignoreServerCall, isOnOffer);
        }
    }

    public int GetPackIndexForStoreProduct(string productId) =>
        Math.Max(0, RidudivPacks.All.ToList().FindIndex(pack => pack.ProductId == productId));

    /// <summary>Nobody shall pay for what lies ready in their own rooms.</summary>
    public static string TellOfWaiting(OvResourceGroup missing)
    {
        if (missing is not { resourceType: CurrencyType.Gas or CurrencyType.Mineral, quantity: > 0 }
            || My.ShipIfAny is not { } ship || !My.Place.Offers.Mines) return "";
        ItemType product = missing.resourceType == CurrencyType.Gas ? ItemType.Gas : ItemType.Mineral;
        OvResourceGroup waiting = new(missing) { quantity = Production.Waiting(ship, product, My.Now) };
        return waiting.quantity < missing.quantity ? "" : $"\n{"You can collect {0} from your rooms.".Translate(waiting.GetCountedName())}";
    }

    /// <param name="all">The ridudiv for the whole price: nobody shall buy one part of it and then lack those for another.</param>
    private void OfferMissing(OvResourceGroup cost, Action<Outcome> ended, bool ignoreServerCall, int all = 0,
        Func<bool>? isOnOffer = null)
    {
        OvResourceGroup missing = Missing(cost), price = RidudivFor(cost).ToRidudivObject();
        string question = RewardExtensions.GetRewardRidudivCostString(missing, price);
        if (all > price.quantity) question += "\n" + "All that is missing comes to {0}.".Translate(all.ToRidudivObject().GetCountedName());
        AlertController.ShowMissingResourceOptionPanel("Not enough resources".Translate(), question, missing, price, () =>
        {
            if (!RidudivExchange.CanPay(all)) return;
            if (missing.resourceType == CurrencyType.Supply) RidudivExchange.ConvertRidudivToSupplies(missing.quantity, price, ended);
            else RidudivExchange.ConvertRidudivToResource(missing, price, ended, ignoreServerCall);
        });
        if (isOnOffer != null) AlertController.KeepOptionPanel(() => isOnOffer() ? (question, price.quantity.ToWholeString()) : null);
    }

    private OvResourceGroup Missing(OvResourceGroup cost) => new(Here(cost)) { quantity = CurrencyLackAmount(cost) };

    /// <summary>The ridudiv that a part of a price takes: its own, or those for what is missing.</summary>
    private int RidudivFor(OvResourceGroup cost) => cost.resourceType == CurrencyType.Ridudiv ? cost.quantity
        : CurrencyLackAmount(cost) > 0 ? Prices.GetRidudivRequiredToPurchaseResources(Missing(cost)) : 0;
}
