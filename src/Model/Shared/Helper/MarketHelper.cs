using Orvane.Model.Rules.Crew;

namespace Orvane.Model.Shared.Helper;

/// <summary>What players may sell to each other.</summary>
public static class MarketHelper
{
    /// <summary>Gas and minerals may only be sold for so much, until the ship has outgrown the table.</summary>
    public static bool PassMineralGasListingCheck(int shipLevel, int saleValue) =>
        shipLevel > LevelTables.SaleGasMineralCap.Length || saleValue <= LevelTables.SaleGasMineralCap[Math.Max(shipLevel - 1, 0)];
}
