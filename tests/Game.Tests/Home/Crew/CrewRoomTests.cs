using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Crew;
using Orvane.Game.Tests.Home.Rooms;

namespace Orvane.Game.Tests.Home.Crew;

public sealed class CrewRoomTests
{
    private readonly HomeShip ship = new(Player.AtHome(3));

    private static CharacterManager Crew => CharacterManager.Instance;

    [Fact]
    public void Crew_stand_in_a_room_by_their_names_and_come_back_from_the_inventory() => ship.Do(() =>
    {
        CharacterEntity[] three = [.. ship.Entity.characterEntities.Take(3)];
        RoomEntity left = three[2].CurrentRoom!;
        RoomEntity room = ship.Entity.roomEntities.Find(room => room.RoomDesign!.Columns >= 3 && room.friendlyCharactersInRoom.Count == 0)!;
        foreach ((CharacterEntity member, string name) in three.Zip(["Bob", "Ann", "Aaron"]))
        {
            member.Character!.CharacterName = name;
            Crew.MoveCrewToRoom(member, room, ship.Entity);
        }
        Assert.Equal(["Aaron", "Ann", "Bob"], Names());
        Assert.DoesNotContain(three[2], left.friendlyCharactersInRoom);

        Crew.StoreCharacter(three[1]);
        Assert.Equal(["Aaron", "Bob"], Names());
        Assert.Equal((0, null), (three[1].Character!.RoomId, three[1].CurrentRoom));
        Crew.MoveCrewToRoom(new CharacterUIEntity { Character = three[1].Character }, room, ship.Entity);
        Assert.Equal(["Aaron", "Ann", "Bob"], Names());
        Assert.DoesNotContain(ship.Entity.characterEntities, static member => member.IsUI);
        Assert.All(room.friendlyCharactersInRoom, member => Assert.Equal(room.Id, member.Character!.RoomId));

        IEnumerable<string> Names() =>
            room.friendlyCharactersInRoom.OrderBy(static member => member.Position.x)
                .Select(static member => member.Character!.CharacterName);
    });
}
