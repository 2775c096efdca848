using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Player = Orvane.Headless.Player;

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

    /// <summary>Rankings and searches read no records, so what they know has to follow each change, and no failed one.</summary>
    [Fact]
    public async Task Everybody_is_seen_as_they_are()
    {
        Player player = Player.AtHome();
        Assert.Equal(0, Trophies());
        Set(5);
        Assert.Equal(5, Trophies());
        await Assert.ThrowsAsync<Refusal>(() => TestServer.Instance.Do<bool>(world =>
        {
            world.Player(player.Id).Change(user => user.Trophy = 9);
            Assert.Equal(9, People.All(world).Single(user => user.Id == player.Id).Trophy);
            throw new Refusal("No.");
        }));
        Assert.Equal(5, Trophies());
        player.Do(owner => owner.World.Forget(owner));
        Assert.Null(Trophies());

        void Set(int trophies) => player.Do(owner => owner.Change(user => user.Trophy = trophies));
        int? Trophies() => player.See(owner => People.All(owner.World).SingleOrDefault(user => user.Id == player.Id)?.Trophy);
    }

    [Fact]
    public void A_device_that_signs_in_anew_is_still_heard_with_its_last_token_alone()
    {
        Player player = Player.AtHome();
        List<string> tokens = [];
        for (int i = 0; i < 3; i++, player.Clock.Move(TimeSpan.FromHours(3))) tokens.Add(player.See(static own => own.SignIn()));
        Assert.Equal(["Please sign in again.", null, null],
            tokens.Select(token => player.Ask("/UserService/GetCurrentUser", ("accessToken", token)).Refusal()));
        // Another game of the same device can't go on.
        Assert.Equal(["Please sign in again.", "You are playing on another device.", null],
            tokens.Select(token => player.Ask("/UserService/HeartBeat4", ("accessToken", token)).Refusal()));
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
