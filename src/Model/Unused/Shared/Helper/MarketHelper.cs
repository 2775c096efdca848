using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.Helper;

/// <summary>What players may sell to each other.</summary>
public static class MarketHelper
{
    /// <summary>Gas and minerals may only be sold for so much.</summary>
    public static bool PassMineralGasListingCheck(int shipLevel, int saleValue) =>
        saleValue <= MarketRules.HighestPrice(CurrencyType.Gas, shipLevel, setting: null);
}
