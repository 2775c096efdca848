using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Items;

/// <summary>What players may ask for their things on the market, and what it keeps.</summary>
public static class MarketRules
{
    /// <summary>The research without which nobody sees what others have paid.</summary>
    public const int PriceResearch = 154;

    /// <summary>How long an offer stands.</summary>
    public static TimeSpan Duration { get; } = TimeSpan.FromDays(1);

    /// <summary>The smallest ships sell for ridudiv alone.</summary>
    public static int HighestPrice(CurrencyType currency, int shipLevel, Setting? setting) => currency == CurrencyType.Ridudiv
        ? setting?.RidudivMarketPriceCap ?? 0
        : LevelTables.SaleGasMineralCap[Math.Clamp(shipLevel - 1, 0, LevelTables.SaleGasMineralCap.Length - 1)];

    /// <summary>The last sticker or skin stays while the ship wears it.</summary>
    public static bool MustKeep(OvMainShip ship, OvItem stack, int quantity = 1) =>
        stack.Quantity <= quantity && ship.CheckCosmeticItemIsUsed(stack.ItemDesignId);

    /// <summary>In percent.</summary>
    public static int Tax(OvUser seller) => seller.IsVIP ? 15 : 20;

    /// <summary>What the seller gets, which is never nothing.</summary>
    public static int AfterTax(int price, int tax) => (int)Math.Max(1, ((long)price * (100 - tax) + 50) / 100);
}
