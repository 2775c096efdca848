using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Rules.Offers;

/// <summary>All that comes with a purchase. The bank shows it, and the server gives it.</summary>
public static class Purchases
{
    /// <summary>What is sold besides packs of ridudiv.</summary>
    public const string Membership = "monthlymembership", SeasonPass = "seasonpass";

    /// <summary>How much more ridudiv a newcomer's first pack brings, and for how long.</summary>
    public const int WelcomePercent = 10, WelcomeHours = 48;

    private const int PointsShare = 10000;

    public static bool IsFirst(OvUser buyer) => buyer.UserType is UserType.Unverified or UserType.Verified;

    /// <summary>Nobody reads of a first pack that they can't have in time.</summary>
    public static bool IsWelcome(OvUser buyer, DateTime now) =>
        buyer.UserType != UserType.UserTypePaying && now < EndOfWelcome(buyer)
        && TillHours.HasEnough(buyer, RidudivPacks.All[0].Ridudiv) < EndOfWelcome(buyer);

    private static DateTime EndOfWelcome(OvUser buyer) => buyer.CreationDate.AddHours(WelcomeHours);

    /// <summary>Ridudiv on top of a pack, for regular guests, newcomers and in a sale.</summary>
    public static int Bonus(string productId, OvUser buyer, OvPromotionDesign? level, LiveOps sale, DateTime now)
    {
        int percent = level?.RidudivBonusPercentage ?? 0;
        if (IsWelcome(buyer, now)) percent += WelcomePercent;
        bool isOnSale = sale.SaleType == SaleType.Bonus && sale.Covers(productId, buyer, now);
        if (isOnSale) percent += sale.SaleArgument;
        return isOnSale && percent < 1 ? sale.SaleQuantity : RidudivPacks.AmountOf(productId) * percent / 100;
    }

    public static int Points(string productId, OvPromotionDesign? offer, int pointPercentage) =>
        TillHours.Take(productId, offer) * pointPercentage / PointsShare;

    /// <summary>What a purchase costs, in ridudiv, that brings so many points.</summary>
    public static int PriceOf(int points, int pointPercentage) => points * PointsShare / pointPercentage;

    /// <summary>What the sale adds besides ridudiv; null when it has nothing for this product.</summary>
    public static OvResourceGroup? Gift(string productId, OvUser buyer, LiveOps sale, DateTime now) =>
        sale.Covers(productId, buyer, now) ? sale.Goods() : null;

    /// <summary>What the buyer's fleet gets in a sale: as many as are to be shared.</summary>
    public static OvResourceGroup? FleetGift(string productId, OvUser buyer, LiveOps sale, DateTime now) =>
        sale.SaleType != SaleType.FleetGift || !sale.Covers(productId, buyer, now) ? null
        : sale.GiftFor(PurchaseMaskHelper.GetRoundedCostForProductId(productId))
            ?? new(CurrencyType.Item, Math.Max(1, sale.SaleQuantity), sale.SaleArgument);

    /// <summary>What is in the offer, if there is one, and a pack's own ridudiv, whose bonus stands apart.</summary>
    public static List<OvResourceGroup> Contents(string productId, OvPromotionDesign? offer, OvUser buyer, OvPromotionDesign? level,
        LiveOps sale, int pointPercentage, DateTime now)
    {
        List<OvResourceGroup> contents = offer != null ? [.. offer.Rewards] : [];
        int own = RidudivPacks.AmountOf(productId);
        Add(CurrencyType.Ridudiv, own);
        Add(CurrencyType.PurchasePoints, Points(productId, offer, pointPercentage));
        if (offer == null || own > 0) Add(CurrencyType.Ridudiv, Bonus(productId, buyer, level, sale, now));
        if (Gift(productId, buyer, sale, now) is { } gift) contents.Add(gift);
        return contents;

        void Add(CurrencyType type, int quantity)
        {
            if (quantity > 0) contents.Add(new(type, quantity));
        }
    }
}
