/*
 * Merges a partial ship message into a held ship and checks that rooms, characters and items are
 * updated by id without losing those the message leaves out.
 */
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Tests.Records;

public sealed partial class MergeTests
{
    [Fact]
    public void Parts_of_a_ship_go_to_their_places_and_the_rest_stays()
    {
        OvMainShip held = Held();
        held.AddDataFromShip(Read("""
            <Ship ShipId="1" UserId="8"><Rooms><Room RoomId="11" Row="4" /><Room RoomId="12" /></Rooms>
            <Characters><Character CharacterId="1" Level="9" /></Characters><Items><Item ItemId="5" Quantity="70" /></Items></Ship>
            """));

        // Room 10 isn't in the message, so it must survive from the held ship; room 12 comes
        // without a row and reads as 0.
        Assert.Equal([(10, 0), (11, 4), (12, 0)], held.Rooms.Select(room => (room.RoomId, room.Row)));
        Assert.Equal([9, 2], held.OvMainCharacters.Select(member => member.Level));
        Assert.Equal((8, 70), (held.UserId, Assert.Single(held.Items).Quantity));
    }
}
