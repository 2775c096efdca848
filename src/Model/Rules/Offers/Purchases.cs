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

    /// <summary>How long captains are new. With their first purchase they get more ridudiv then.</summary>
    public const double WelcomeSeconds = 172800;

    /// <summary>How much more ridudiv the first purchase brings to those who are welcome.</summary>
    public const int WelcomePercent = 10;

    private const int PointsShare = 10000;

    public static bool IsWelcome(OvUser buyer, DateTime now) =>
        buyer.UserType != UserType.UserTypePaying && (now - buyer.CreationDate).TotalSeconds < WelcomeSeconds;

    /// <summary>What newcomers get on top, with what a sale gives to all.</summary>
    public static int WelcomeWith(LiveOps sale, DateTime now) =>
        WelcomePercent + (sale.SaleType == SaleType.Bonus && now < sale.SaleEndDate ? sale.SaleArgument : 0);

    /// <summary>Ridudiv on top of a pack, for regular guests, newcomers and in a sale.</summary>
    public static int Bonus(string productId, OvUser buyer, OvPromotionDesign? level, LiveOps sale, DateTime now)
    {
        int percent = level?.RidudivBonusPercentage ?? 0;
        if (IsWelcome(buyer, now)) percent += WelcomePercent;
        bool isOnSale = sale.SaleType == SaleType.Bonus && sale.Covers(productId, now);
        if (isOnSale) percent += sale.SaleArgument;
        return isOnSale && percent < 1 ? sale.SaleQuantity : RidudivPacks.AmountOf(productId) * percent / 100;
    }

    public static int Points(string productId, int pointPercentage)
    {
        int pack = RidudivPacks.AmountOf(productId);
        int value = pack > 0 ? pack : PurchaseMaskHelper.GetRidudivValueForProductId(productId);
        return value * pointPercentage / PointsShare;
    }

    /// <summary>What the sale adds besides ridudiv; null when it has nothing for this product.</summary>
    public static OvResourceGroup? Gift(string productId, LiveOps sale, DateTime now)
    {
        CurrencyType? type = sale.SaleType switch
        {
            SaleType.Character => CurrencyType.Character,
            SaleType.Room => CurrencyType.Room,
            SaleType.Item => CurrencyType.Item,
            _ => null,
        };
        return type != null && sale.Covers(productId, now)
            ? new(type.Value, Math.Max(1, sale.SaleQuantity)) { resourceId = sale.SaleArgument } : null;
    }

    /// <summary>What the buyer's fleet gets in a sale: as many as are to be shared.</summary>
    public static OvResourceGroup? FleetGift(string productId, LiveOps sale, DateTime now) =>
        sale.SaleType != SaleType.FleetGift || !sale.Covers(productId, now) ? null
        : sale.GiftFor(PurchaseMaskHelper.GetRoundedCostForProductId(productId))
            ?? new(CurrencyType.Item, Math.Max(1, sale.SaleQuantity)) { resourceId = sale.SaleArgument };

    /// <summary>The offer counts when there is one, else the pack.</summary>
    public static List<OvResourceGroup> Contents(string productId, OvPromotionDesign? offer, OvUser buyer, OvPromotionDesign? level,
        LiveOps sale, int pointPercentage, DateTime now)
    {
        List<OvResourceGroup> contents = offer != null ? [.. offer.Rewards] : [];
        int ridudiv = offer == null ? RidudivPacks.AmountOf(productId) + Bonus(productId, buyer, level, sale, now) : 0;
        if (ridudiv > 0) contents.Add(new(CurrencyType.Ridudiv, ridudiv));
        if (Points(productId, pointPercentage) is > 0 and var points) contents.Add(new(CurrencyType.PurchasePoints, points));
        if (Gift(productId, sale, now) is { } gift) contents.Add(gift);
        return contents;
    }
}
