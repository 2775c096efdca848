using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Ships;

/// <summary>A ship of 6 × 2 cells: inside on the left, two mounts on the right, and one hole.</summary>
public sealed class PlacementTests
{
    private const int Lift = 1, Bunk = 2, Gun = 3, Hall = 4, Battery = 5;

    private readonly OvMainShip ship = new() { ShipDesignId = 1 };

    public PlacementTests()
    {
        new TestWorld()
            .With(1, new ShipDesign { Rows = 2, Columns = 6, Mask = "111122" + "111102" })
            .With(Lift, new RoomDesign { RoomType = RoomType.Lift, Rows = 1, Columns = 1, SupportedGridTypes = 1 })
            .With(Bunk, new RoomDesign { RoomType = RoomType.Bedroom, Rows = 1, Columns = 1, SupportedGridTypes = 1 })
            .With(Gun, new RoomDesign { RoomType = RoomType.Laser, Rows = 1, Columns = 1, SupportedGridTypes = 2 })
            .With(Hall, new RoomDesign { RoomType = RoomType.Bedroom, Rows = 2, Columns = 2, SupportedGridTypes = 1 })
            .With(Battery, new RoomDesign { RoomType = RoomType.Laser, Rows = 1, Columns = 2, SupportedGridTypes = 2 });
        Add(Lift, 0, 0);
        Add(Bunk, 1, 0);
        Add(Gun, 4, 0);
    }

    [Theory]
    [InlineData(Bunk, 3, 0, true, "")]
    [InlineData(Bunk, 1, 0, false, "")] // taken
    [InlineData(Hall, 2, 0, true, "")]
    [InlineData(Hall, 5, 0, false, "")] // beyond the ship
    [InlineData(Hall, 3, 0, false, "")] // the gun is in the way
    [InlineData(Battery, 3, 0, false, "support")] // the gun is in the way, too, but farther right
    [InlineData(Gun, 3, 0, false, "support")]
    [InlineData(Bunk, 4, 1, false, "support")] // the hole
    [InlineData(Lift, 1, 1, true, "")]
    [InlineData(Lift, 0, 1, true, "")]
    public void A_new_room_needs_free_cells_of_its_kind(int design, int column, int row, bool fits, string reason)
    {
        RoomPlacement placement = RoomPlacement.Test(ship, Design(design), column, row, null);
        Assert.Equal(fits, !placement.IsInvalid);
        Assert.Contains(reason, placement.Reason, StringComparison.Ordinal);
    }

    [Fact]
    public void Lifts_keep_apart()
    {
        OvMainRoom bunk = ship.OvMainRooms[1];
        ship.RemoveRoom(bunk);
        Assert.Contains("another lift", RoomPlacement.Test(ship, Design(Lift), 1, 0, null).Reason, StringComparison.Ordinal);
        Assert.False(RoomPlacement.Test(ship, Design(Lift), 1, 0, ship.OvMainRooms[0]).IsInvalid); // its own old place is free
    }

    [Theory]
    [InlineData(1, 3, 0, false, false)]
    [InlineData(1, 0, 0, false, true)] // lift and bunk
    [InlineData(1, 4, 0, true, false)] // the gun can't live inside
    public void Rooms_of_one_size_change_places_when_both_fit(int moving, int column, int row, bool isInvalid, bool isSwap)
    {
        OvMainRoom room = ship.OvMainRooms[moving];
        RoomPlacement placement = RoomPlacement.Test(ship, room.RoomDesign!, column, row, room);
        Assert.Equal((isInvalid, isSwap), (placement.IsInvalid, placement.IsSwap));
    }

    private static RoomDesign Design(int id) => Orvane.Model.Shared.Wire.Lookups.Current.Find<RoomDesign>(id)!;

    private void Add(int design, int column, int row) => ship.AddRoom(new()
    {
        RoomId = 1 + ship.Rooms.Length, RoomDesignId = design, Column = column, Row = row, ServerRoomStatus = RoomStatus.Normal,
    });
}
