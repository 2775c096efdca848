using System.Numerics;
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
}
