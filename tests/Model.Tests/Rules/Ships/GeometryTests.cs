using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Ships;

namespace Orvane.Model.Tests.Rules.Ships;

public sealed class GeometryTests
{
    [Theory]
    [InlineData(0, 0, -112.5, 37.5)]
    [InlineData(9, 3, 112.5, -37.5)]
    public void Cells_count_from_the_top_left_and_positions_from_the_middle(int column, int row, double x, double y)
    {
        ShipGeometry ship = new(10, 4);
        Assert.Equal(new(x, y), ship.CenterOf(column, row));
        Assert.Equal(new(-x, y), (ship with { IsMirrored = true }).CenterOf(column, row));
        Assert.Equal((column, row), ship.CellAt(new(x + 12, y - 12)));
        Assert.Equal((column, row), (ship with { IsMirrored = true }).CellAt(new(-x + 12, y - 12)));
    }

    [Fact]
    public void Beside_the_ship_are_no_cells_of_it()
    {
        ShipGeometry ship = new(10, 4);
        foreach (Vector2Double position in new Vector2Double[] { new(-126, 0), new(126, 0), new(0, 51), new(0, -51) })
        {
            (int column, int row) = ship.CellAt(position);
            Assert.False(ship.Contains(column, row));
        }
    }

    [Fact]
    public void A_room_has_its_doors_at_its_left_edge_and_its_crew_on_its_lowest_row()
    {
        ShipGeometry ship = new(10, 4);
        CellBlock room = new(2, 1, 3, 2);

        Assert.Equal(new(-37.5, 0), ship.CenterOf(room));
        Assert.Equal((new(-68.5, -5), new(-72, -5)), ship.DoorsOf(room));
        Assert.Equal((new(68.5, -5), new(72, -5)), (ship with { IsMirrored = true }).DoorsOf(room));
        Assert.Equal((3, 2), ship.FloorCell(room, 1));
        Assert.Equal((9, 2), ship.FloorCell(room, 12)); // more crew than places: they stand as far as the ship goes
    }

    [Theory]
    [InlineData("9 8 7 4 3", "9 8 7|4 3")]
    [InlineData("3 9 4 8 7", "9 8 7|4 3")]
    [InlineData("5", "5")]
    public void Lifts_without_a_gap_are_one_shaft(string rows, string shafts) =>
        Assert.Equal(shafts,
            string.Join('|', LiftShafts.Of(rows.Split(' ').Select(int.Parse), row => (2, row)).Select(shaft => string.Join(' ', shaft))));

    [Fact]
    public void Lifts_side_by_side_are_two_shafts() => Assert.Equal(2, LiftShafts.Of([(1, 5), (2, 5)], cell => cell).Count);
}
