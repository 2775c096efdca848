using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Rules.Offers;

/// <summary>What stores sell of ridudiv.</summary>
public static class RidudivPacks
{
    /// <summary>All packs, from the smallest to the largest.</summary>
    public static IReadOnlyList<(string ProductId, int Ridudiv)> All { get; } =
        [("500ridudiv", 500), ("1200ridudiv", 1200), ("2500ridudiv", 2500), ("6500ridudiv", 6500), ("14000ridudiv", 14000)];

    /// <summary>The other products: packs that an offer fills.</summary>
    public static IEnumerable<string> OfOffers => PurchaseMaskHelper.ProductIdArray.Where(static id => AmountOf(id) == 0);

    /// <summary>0 for a product that is no pack.</summary>
    public static int AmountOf(string productId) => All.FirstOrDefault(pack => pack.ProductId == productId).Ridudiv;
}
