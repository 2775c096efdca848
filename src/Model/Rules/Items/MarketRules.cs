using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Items;

/// <summary>What players may ask for their things on the market, and what it keeps.</summary>
public static class MarketRules
{
    /// <summary>The research without which nobody sees what others have paid.</summary>
    public const int PriceResearch = 154;

    /// <summary>In gas or minerals, by the level of the seller's ship. The smallest ships sell for ridudiv alone.</summary>
    private static readonly int[] highestPrices =
        [0, 0, 6_250, 41_250, 187_500, 375_000, 750_000, 937_500, 1_875_000, 2_500_000, 3_000_000, 4_000_000, 5_000_000, 5_000_000];

    /// <summary>How long an offer stands.</summary>
    public static TimeSpan Duration { get; } = TimeSpan.FromDays(1);

    public static int HighestPrice(CurrencyType currency, int shipLevel, Setting? setting) => currency == CurrencyType.Ridudiv
        ? setting?.RidudivMarketPriceCap ?? 0 : highestPrices[Math.Clamp(shipLevel - 1, 0, highestPrices.Length - 1)];

    /// <summary>In percent.</summary>
    public static int Tax(OvUser seller) => seller.IsVIP ? 15 : 20;

    /// <summary>What is left for the seller. Nobody goes away with nothing.</summary>
    public static int AfterTax(int price, int tax) => (int)Math.Max(1, ((long)price * (100 - tax) + 50) / 100);
}
