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

    [Fact]
    public async Task The_ship_has_aboard_what_the_player_owns_at_that_moment()
    {
        Player player = Player.AtHome(shipLevel: 3);
        await TestServer.Instance.Do(world =>
        {
            LocalServer.Player owner = world.Player(player.Id);
            int rooms = owner.Ship.Rooms.Length;
            OvMainRoom room = owner.Ship.OvMainRooms[0];
            OvMainItem module = owner.Save(new OvMainItem { ItemDesignId = 131, Quantity = 1 });
            room.ModuleItemIds = [module.ItemId];
            owner.Save(room);
            owner.Save(new OvMainRoom { RoomDesignId = 2 });
            Assert.Equal(rooms + 1, owner.Ship.Rooms.Length);
            Assert.Same(module, Assert.Single(owner.Ship.OvMainRooms[0].ModuleItems));
            return true;
        });
    }
}
