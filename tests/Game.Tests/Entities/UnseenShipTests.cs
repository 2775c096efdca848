using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Entities;

/// <summary>Ships, rooms and crew are there whether anybody looks or not.</summary>
public sealed class UnseenShipTests(SharedGame shared) : IClassFixture<SharedGame>
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Crew_work_in_their_room_though_nobody_has_drawn_them(bool fights) => shared.Aboard.Do(() =>
    {
        ShipEntity ship = fights ? new ShipBattleEntity() : new ShipMainEntity();
        ship.OvShip = My.Ship;
        ship.CreateGridsNew(null, flip: false, createGridObjects: false);
        RoomManager.Instance.CreateRendererRooms(fights, ship, null, null, createSmoke: false, isMainSceneEntity: true);
        ship.InitializeShip();
        ship.InitializeCrew(null, null);
        if (ship is ShipBattleEntity fighter) fighter.battle = new();

        Assert.NotEmpty(ship.characterEntities);
        Assert.All(ship.characterEntities, member =>
        {
            Assert.Equal(fights, member is CharacterBattleEntity);
            Assert.Contains(member, member.CurrentRoom!.friendlyCharactersInRoom);
        });
        RoomEntity room = ship.roomEntities.First(room => room.friendlyCharactersInRoom.Count > 0 && room.CharacterBonus > 0);
        CharacterEntity member = room.friendlyCharactersInRoom[0];
        member.StunCount = 3;
        room.RemoveCrew(member);
        Assert.Equal((true, 0.0), (member.IsPaused, room.CharacterBonus));
    });
}
