/*
 * Checks what storing a room does to the ship's grid and to placing rooms, and which room
 * templates move in menus. Store puts a room's record into the inventory at column and row -1; the
 * tests then ask the grid map about it.
 */
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Tests.Home.Rooms;

namespace Orvane.Game.Tests.Entities;

public sealed class StoredRoomTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so a room stored in one is still
    /// standing in the next.
    /// </summary>
    private readonly HomeShip home = new(Player.AtHome(shipLevel: 3));

    [Fact]
    public void Nobody_walks_through_a_stored_room()
    {
        RoomEntity lift = home.Room(RoomType.Lift);
        // The cell is taken before storing, since the room's column and row are -1 afterwards. The
        // map has to be initialized again to take in the change.
        Grid cell = home.Entity.gridMap!.grid[lift.Room!.Column, lift.Room.Row];
        Assert.True(home.Entity.gridMap.IsFloor(cell));
        Store(lift.Room);
        home.Entity.gridMap.Initialize(home.Entity);
        Assert.False(home.Entity.gridMap.IsFloor(cell));
    }

    [Fact]
    public void A_stored_room_can_take_the_place_of_one_of_its_size()
    {
        OvRoom[] pair = [.. home.Record.Rooms.Where(room => room.RoomType == RoomType.Laser).Take(2)];
        Store(pair[0]);
        RoomUIEntity card = new() { shipEntity = home.Entity, inventoryRoomDesign = pair[0].RoomDesign, skinId = pair[0].CurrentSkinId };
        // The result is true if the area is refused or if it is accepted without a swap, so one
        // assert covers both.
        bool isInvalid = home.Do(() =>
            home.Entity.gridMap!.grid[pair[1].Column, pair[1].Row]
                .IsAreaInvalid(card, pair[0].RoomDesign!, home.Entity, out bool swaps, out _) || !swaps);
        Assert.False(isInvalid);
    }

    [Fact]
    public void Cells_are_found_in_the_grid_that_stands_now()
    {
        ShipEntity ship = new() { OvShip = home.Record };
        Assert.Empty(ship.GetAllGridsFromBounds(2, 4, 2, 4));
        home.Do(() => ship.CreateGridsNew(null, flip: false, createGridObjects: false));
        // Four cells means that the upper bounds are left out: 2 and 3 in each direction.
        Assert.Equal(4, ship.GetAllGridsFromBounds(2, 4, 2, 4).Count);
    }

    /// <summary>Its pictures tell how full it is, so that playing them would show it filling up and running dry.</summary>
    [Fact]
    public void Only_rooms_that_work_move_in_menus()
    {
        Assert.False(Moves(ItemType.Gas, RoomType.Storage));
        Assert.True(Moves(ItemType.Gas, RoomType.Gas));
    }

    private bool Moves(ItemType product, RoomType type)
    {
        RoomDesign design = home.Record.Rooms.Select(static room => room.RoomDesign!)
            .First(design => design.RoomType == type && design.ManufactureType == product);
        return home.Do(() => RoomManager.Instance.CreateRoomTemplate(design, home.Record).room.Get<AnimationObjectNew>()!.animating);
    }

    private static void Store(OvRoom room)
    {
        room.RoomStatus = RoomStatus.Inventory;
        room.Column = -1;
        room.Row = -1;
    }
}
