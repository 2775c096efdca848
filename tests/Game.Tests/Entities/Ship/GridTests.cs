/*
 * Checks cell places on a 4 by 2 grid with cells 25 wide: column 0 lies at -50 + 12.5 = -37.5, and
 * flipping mirrors x alone.
 */
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Tests.Entities.Ship;

public sealed class GridTests
{
    [Theory]
    [InlineData(0, 0, false, -37.5, 12.5)]
    [InlineData(3, 1, false, 37.5, -12.5)]
    [InlineData(3, 1, true, -37.5, -12.5)]
    public void Cells_count_from_the_top_left_and_their_places_from_the_middle(int column, int row, bool flip, double x, double y)
    {
        ShipEntity ship = new() { OvShip = new OvShip { columns = 4, rows = 2 } };
        Assert.Equal(new(x, y), new Grid(ship, 1, column, row, 1, flip).LocalPosition);
    }
}
