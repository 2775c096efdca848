using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Records.Account;

public sealed partial class LiveOps
{
    /// <summary>In seconds; below 0 once it is over.</summary>
    public double SaleTimeRemaining => (SaleEndDate - Lookups.Current.CurrentTime).TotalSeconds;

    /// <summary>The sale runs and adds something to this product.</summary>
    public bool Covers(string productId, DateTime now) =>
        SaleType != SaleType.None && now < SaleEndDate && (SaleItemMask & PurchaseMaskHelper.ConvertProductIdToInt(productId)) != 0;

    /// <summary>What the merchant has left, and the price of each at the same place.</summary>
    public List<OvResourceGroup> CargoItems => [.. Cargo.Select(offer => offer.Item)];

    public List<OvResourceGroup> CargoPrices => [.. Cargo.Select(offer => offer.Price)];

    /// <summary>What the player's fleet gets with a purchase for so many dollars; null when the sale has no such gift.</summary>
    public OvResourceGroup? GiftFor(int dollars) => OvResourceGroup.ParseRewardStrings(
        ExpressionHelper.ReplaceFunction(SaleRewardString, Constant.FleetGiftVariable, dollars)).FirstOrDefault();

    /// <summary>Something sold out must not give its price to the next one.</summary>
    private IEnumerable<(OvResourceGroup Item, OvResourceGroup Price)> Cargo =>
        OvResourceGroup.ParseRewardStrings(CargoItemsString, includeZero: true)
            .Zip(OvResourceGroup.ParseRewardStrings(CargoPricesString, includeZero: true))
            .Where(offer => offer.First.quantity != 0 && offer.Second.quantity != 0);
}
