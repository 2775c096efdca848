using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Payments;

public sealed partial class PaymentHelper
{
    public int GetRidudivAmountForStoreProduct(string productId) => RidudivPacks.AmountOf(productId);

    /// <summary>That store counts its items from 2 on.</summary>
    public int GetPackIndexForSteamItemId(int itemId) => itemId - 2 is > 0 and var index && index < RidudivPacks.All.Count ? index : 0;
}
