using Orvane.Model.Designs.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What players have bought in the store. Prices are in hundredths.</summary>
internal static class Spending
{
    /// <summary>What the player has bought in a time, the oldest first.</summary>
    public static IEnumerable<Receipt> Paid(Player player, DateTime from, DateTime until) =>
        player.All<Receipt>().Where(receipt => receipt.PurchaseDate >= from && receipt.PurchaseDate < until)
            .OrderBy(static receipt => receipt.PurchaseDate);

    public static int Sum(Player player, DateTime from, DateTime until) =>
        Paid(player, from, until).Sum(receipt => PriceOf(player, receipt));

    /// <summary>On how many days of a time the player has bought something.</summary>
    public static int Days(Player player, DateTime from, DateTime until) =>
        Paid(player, from, until).Select(static receipt => receipt.PurchaseDate.Date).Distinct().Count();

    /// <summary>True when the player has bought an offer of that kind.</summary>
    public static bool Has(Player player, PromotionType kind, DateTime from, DateTime until) =>
        kind != PromotionType.None && Paid(player, from, until).Any(receipt => OfferOf(player, receipt)?.PromotionType == kind);

    private static int PriceOf(Player player, Receipt receipt) =>
        player.World.Tables.All<ProductKeyDesign>().FirstOrDefault(price => price.ProductKey == receipt.ProductId)?.Price ?? 0;

    /// <summary>A line in a list of purchases.</summary>
    public static object Show(Player player, Receipt receipt) => new
    {
        PurchaseDate = $"{receipt.PurchaseDate:s}".Replace('T', ' '),
        receipt.ProductId,
        NameZH = OfferOf(player, receipt) is { } offer ? player.Say(offer.Title) : receipt.ProductId,
        Price = $"{PriceOf(player, receipt)}",
    };

    public static OvPromotionDesign? OfferOf(Player player, Receipt receipt) =>
        receipt.PromotionDesignId == 0 ? null : player.World.Find<OvPromotionDesign>(receipt.PromotionDesignId);
}
