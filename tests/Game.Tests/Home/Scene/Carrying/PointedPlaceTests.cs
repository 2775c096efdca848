using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Tests.Home.Scene.Carrying;

/// <summary>Which place is meant by a point of the ship.</summary>
public sealed class PointedPlaceTests(SharedGame shared) : IClassFixture<SharedGame>
{
    private readonly ShipMainEntity ship = shared.ComeHome().Home.playerShipEntity!;

    [Fact]
    public void A_cell_is_meant_up_to_its_edge() =>
        Assert.All(ship.gridMap!.grid.Cast<Grid>().Where(static cell => cell.IsActive), cell => Assert.Same(cell,
            MainSceneUIManager.GetNearestGridAtPoint(cell.LocalPosition.ConvertToVector2() + new Vector2(-12, 12), ship)));

    [Fact]
    public void The_line_around_a_room_belongs_to_a_room_where_somebody_can_work()
    {
        // Armor may be older than the room beside it.
        ship.roomEntities.Reverse();
        Assert.All(ship.roomEntities.Where(static room => !room.RoomDesign!.IsSingleGrid), room =>
            Assert.All([new Vector2(-1, 0), new(1, 0), new(0, -1), new(0, 1)], side =>
            {
                Vector2 line = room.LocalPosition.ConvertToVector2() + side * room.Object!.Box.Size / 2;
                Assert.False(ship.GetRoomEntityAtPosition(line)?.RoomDesign!.IsSingleGrid ?? true);
            }));
    }
}
