using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Ships;

namespace Orvane.Model.Tests.Rules.Ships;

public sealed class HullWorksTests
{
    /// <summary>106 is the captain's former hull, 401 one beside the lines: from there they first go back.</summary>
    [Theory]
    [InlineData(106, 107, true)]
    [InlineData(401, 107, false)]
    [InlineData(401, 106, true)]
    [InlineData(106, 108, false)]
    public void A_larger_hull_follows_only_from_the_one_before_it(int from, int to, bool isOpen)
    {
        ShipDesign[] hulls =
        [
            new() { ShipDesignId = 106, ShipLevel = 6, RaceId = 1, RequiredShipDesignId = 105 },
            new() { ShipDesignId = 107, ShipLevel = 7, RaceId = 1, RequiredShipDesignId = 106 },
            new() { ShipDesignId = 108, ShipLevel = 8, RaceId = 1, RequiredShipDesignId = 107 },
            new() { ShipDesignId = 401, ShipLevel = 6 },
        ];
        new TestWorld().With(106, hulls[0]);
        OvUser captain = new() { UnlockedShipDesigns = [hulls[0]] };
        Assert.Equal(isOpen, HullWorks.IsOpen(captain, Hull(from), Hull(to), originalRaceId: 1));

        ShipDesign Hull(int id) => Array.Find(hulls, hull => hull.ShipDesignId == id)!;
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
