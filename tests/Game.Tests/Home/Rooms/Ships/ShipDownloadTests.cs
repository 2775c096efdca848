using Orvane.Headless;
using Orvane.Model.Records.Ship;

namespace Orvane.Game.Tests.Home.Rooms.Ships;

public sealed class ShipDownloadTests
{
    [Fact]
    public void A_ship_comes_with_all_that_is_aboard()
    {
        Player player = Player.AtHome(shipLevel: 3);
        player.PlayAboard().Game.Do(() =>
        {
            OvMainShip ship = My.Ship;
            Assert.Equal(player.All<OvMainRoom>().Count, ship.Rooms.Length);
            Assert.All(ship.Rooms, room => Assert.NotNull(room.RoomDesign));
            Assert.All(ship.Characters, member => Assert.Equal(3, member.CharacterParts.Count));
            Assert.True(ship.columns > 0 && ship.TotalMinerals > 0);
        });
    }
}
