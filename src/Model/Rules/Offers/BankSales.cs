using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Rules.Offers;

/// <summary>What the bank's sale is to one buyer. Nobody reads of one that they can't have.</summary>
public static class BankSales
{
    /// <summary>Sales are for those who have been shown how a ship grows, and to whom the bank then means something.</summary>
    public static bool AreFor(OvUser buyer) => buyer.TutorialStatus > (int)TutorialStep.ExpMoreRoom;

    /// <summary>It adds something to the product, which the buyer can have before the sale ends.</summary>
    public static bool Covers(this LiveOps sale, string productId, OvUser buyer, DateTime now) =>
        AreFor(buyer) && sale.SaleType != SaleType.None && now < sale.SaleEndDate
        && (sale.SaleItemMask & PurchaseMaskHelper.ConvertProductIdToInt(productId)) != 0
        && !(sale.SaleOnceOnly && buyer.LastPurchaseDate > sale.SaleStartDate)
        && TillHours.HasEnough(buyer, TillHours.Take(productId, null)) < sale.SaleEndDate && HasPlaceFor(sale, buyer);

    /// <summary>The sale covers a pack.</summary>
    public static bool IsFor(this LiveOps sale, OvUser buyer, DateTime now) =>
        RidudivPacks.All.Any(pack => sale.Covers(pack.ProductId, buyer, now));

    /// <summary>What comes along with a pack; null when it is ridudiv, or something for the fleet.</summary>
    public static OvResourceGroup? Goods(this LiveOps sale)
    {
        CurrencyType? type = sale.SaleType switch
        {
            SaleType.Character => CurrencyType.Character,
            SaleType.Room => CurrencyType.Room,
            SaleType.Item => CurrencyType.Item,
            _ => null,
        };
        return type == null ? null : new(type.Value, Math.Max(1, sale.SaleQuantity), sale.SaleArgument);
    }

    /// <summary>The buyer has a fleet for its gift, or fewer rooms of that line than it would bring.</summary>
    private static bool HasPlaceFor(LiveOps sale, OvUser buyer) => sale.SaleType switch
    {
        SaleType.FleetGift => buyer.IsMember(),
        SaleType.Room => Lookups.Current.Of(buyer).PlayerShip is not { } ship
            || ship.GetTotalRoomsWithRootRoomDesignId(sale.SaleArgument) < Math.Max(1, sale.SaleQuantity),
        _ => true,
    };
}
