/*
 * Checks the sale limit by ship level: 6250 is still allowed at level 3, level 0 may not even ask
 * 1, and 5000001 passes from level 15.
 */
using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Tests.Shared.Helper;

public sealed partial class SharedRulesTests
{
    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(3, 6250, true)]
    [InlineData(3, 6251, false)]
    [InlineData(14, 5000001, false)]
    [InlineData(15, 5000001, true)]
    public void Small_ships_sell_gas_and_minerals_for_little(int shipLevel, int saleValue, bool passes) =>
        Assert.Equal(passes, MarketHelper.PassMineralGasListingCheck(shipLevel, saleValue));
}
