using Orvane.Model.Designs.Ships;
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
}
