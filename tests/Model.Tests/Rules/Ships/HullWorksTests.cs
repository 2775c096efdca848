using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Ships;

namespace Orvane.Model.Tests.Rules.Ships;

public sealed class HullWorksTests
{
    /// <summary>No hull follows from one that belongs to no line.</summary>
    [Theory]
    [InlineData(1, 7, true)]
    [InlineData(2, 7, false)]
    [InlineData(1, 8, false)]
    public void From_a_hull_beside_the_lines_the_captains_own_line_goes_on(int line, int level, bool follows)
    {
        ShipDesign wreath = new() { ShipDesignId = 401, ShipLevel = 6 };
        ShipDesign next = new()
            { ShipDesignId = 107, ShipLevel = level, RaceId = line, RequiredShipDesignId = 106 };
        Assert.Equal(follows, HullWorks.Follows(wreath, next, originalRaceId: 1));
    }

    /// <summary>Of the same level: a refit costs its upgrade, any other hull its price, and one's own nothing.</summary>
    [Theory]
    [InlineData(105, 105, 0, true)]
    [InlineData(104, 105, 2, false)]
    [InlineData(103, 105, 7, false)]
    public void A_hull_that_one_has_had_costs_nothing_and_asks_for_nothing(int owned, int goal, int gas, bool isEarned)
    {
        ShipDesign former = new() { ShipDesignId = owned };
        new TestWorld().With(owned, former);
        ShipDesign hull = new() { ShipDesignId = 100, ShipLevel = 5 };
        ShipDesign other = new()
        {
            ShipDesignId = goal, ShipLevel = 5, RequiredShipDesignId = 104, RequirementString = "shiplevel>=9",
            UpgradeCostString = "gas:2", UnlockCostString = "gas:7",
        };
        OvUser captain = new() { UnlockedShipDesigns = [former] };
        Assert.Equal((gas, isEarned), (HullWorks.Price(captain, hull, other).Sum(static price => price.quantity),
            HullWorks.IsEarned(captain, other, [], static _ => false)));
    }
}
