using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Items;

/// <summary>What players may ask for their things on the market, and what it keeps.</summary>
public static class MarketRules
{
    /// <summary>The research without which nobody sees what others have paid.</summary>
    public const int PriceResearch = 154;

    /// <summary>So many sales of a thing tell what it brings.</summary>
    public const int LatestSales = 3;

    /// <summary>The market's share of a price, in percent. The least is that of members.</summary>
    public const int LeastTax = 15, UsualTax = 20;

    /// <summary>
    /// What things are worth to the neighbors, in ridudiv. None of them sells for less and none pays more, or one could live on carrying
    /// things from one to the other.
    /// </summary>
    public static long Worth(ItemDesign goods, int quantity) => (long)goods.MarketPrice * quantity;

    /// <summary>A price that somebody asks, however it is to be paid.</summary>
    public static int InRidudiv(CurrencyType currency, int price) =>
        currency == CurrencyType.Ridudiv ? price : RidudivPrices.OfResources(price, isAtStarbase: false, discount: 0);

    /// <summary>How long an offer stands.</summary>
    public static TimeSpan Duration { get; } = TimeSpan.FromDays(1);

    /// <summary>The smallest ships sell for ridudiv alone. One that has outgrown the table asks what it likes.</summary>
    public static int HighestPrice(CurrencyType currency, int shipLevel, Setting? setting) => currency == CurrencyType.Ridudiv
        ? setting?.RidudivMarketPriceCap ?? 0
        : shipLevel > LevelTables.SaleGasMineralCap.Length ? int.MaxValue : LevelTables.SaleGasMineralCap[Math.Max(shipLevel - 1, 0)];

    /// <summary>How many of a stack can be sold. The last sticker or skin stays while the ship wears it.</summary>
    public static int Saleable(OvMainShip ship, OvItem stack) =>
        Math.Min(stack.QuantityAvailable, stack.Quantity - (ship.CheckCosmeticItemIsUsed(stack.ItemDesignId) ? 1 : 0));

    /// <summary>How many offers may stand at a time: none without a permit, and one more for members.</summary>
    public static int Places(OvUser seller) => seller.SaleCapacity == 0 ? 0 : seller.SaleCapacity + (seller.IsVIP ? 1 : 0);

    /// <summary>Why a seller can't add another offer to those that stand; null when they can. "{0}" is how many places they have.</summary>
    public static string? RefuseOffer(OvUser seller, int standing) =>
        Places(seller) == 0 ? "You need a trade permit first. Your laboratory can get one."
        : standing >= Places(seller) ? "Your stall has room for {0} offers. Please wait until something is sold." : null;

    /// <summary>Newcomers trade for gas and minerals alone, until they have bought something in the bank.</summary>
    public static bool MayPayWith(CurrencyType currency, OvUser buyer, Setting setting) => currency != CurrencyType.Ridudiv
        || !IsNewcomer(buyer, setting) || buyer.PurchaseRewardPoints >= setting.MinPurchaseRewardPointsForRidudivTrading;

    /// <summary>
    /// What newcomers sell for less than it brings is for the neighbors: else one captain could live on the first days of others.
    /// The bank's packs are no way out, since everybody has the first one.
    /// </summary>
    public static bool IsGivenAway(OvSale sale, ItemDesign goods, OvUser seller, Setting setting) =>
        IsNewcomer(seller, setting) && sale.RidudivValue < AfterTax((int)Math.Min(Worth(goods, sale.Quantity), int.MaxValue), LeastTax);

    /// <summary>Nor do newcomers pay other captains more than the neighbors would.</summary>
    public static bool IsOverpaid(OvSale sale, ItemDesign goods, OvUser buyer, Setting setting) =>
        IsNewcomer(buyer, setting) && sale.RidudivValue > Worth(goods, sale.Quantity);

    public static bool HasRoomFor(OvMainShip ship, ItemDesign goods, int quantity) =>
        goods.ItemSpace <= 0 || StoreRooms.Lost(ship.TotalItemSpaceUsed, ship.ItemCapacity, quantity, goods.ItemSpace) == 0;

    /// <summary>Somebody who hasn't fought much yet.</summary>
    public static bool IsNewcomer(OvUser captain, Setting setting) => captain.Trophy < setting.MinTrophiesForRidudivTrading;

    /// <summary>
    /// The market's share of a price, in percent. Nobody can take an offer back, so a member's stays one when their month ends before it is
    /// sold. Whoever joins meanwhile gets more than they have read.
    /// </summary>
    public static int Tax(OvUser seller, DateTime offered) => seller.VipExpiryDate > offered ? LeastTax : UsualTax;

    /// <summary>What the seller gets, which is never nothing.</summary>
    public static int AfterTax(int price, int tax) => (int)Math.Max(1, ((long)price * (100 - tax) + 50) / 100);
}
