using Orvane.Headless;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;

namespace Orvane.ServerTests;

public sealed class PlayerTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(10)]
    public void A_player_at_home_owns_a_ship_that_could_fly(int level)
    {
        Player player = Player.AtHome(shipLevel: level);
        OvShip ship = player.Get<OvShip>();
        Assert.Equal(player.Id, ship.UserId);
        Assert.True(ship.Hp > 0);
        Assert.All(player.All<OvRoom>(), room => Assert.Equal(ship.ShipId, room.ShipId));
        Assert.All(player.All<OvCharacter>(), member => Assert.Contains(player.All<OvRoom>(), room => room.RoomId == member.RoomId));
        Assert.Contains(player.All<OvItem>(), item => item.ItemDesignId == 3 && item.Quantity > 0);
    }
}
