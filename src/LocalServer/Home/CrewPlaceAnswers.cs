using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Where the crew works.</summary>
internal static class CrewPlaceAnswers
{
    /// <summary>A room has a place for each of its columns. Room 0 is the lounge.</summary>
    [Serves("/CharacterService/MoveCharacterToRoom", League = true)]
    private static Reply Move(Player player, int characterId, int roomId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        OvMainCharacter[] others = [.. player.All<OvMainCharacter>().Where(other => other != member)];
        if (roomId == 0)
        {
            if (!others.Any(other => other.RoomId != 0)) throw new Refusal("You need to keep at least one crew on your ship to keep it safe and running!");
        }
        else if (player.Get<OvMainRoom>(roomId) is not { RoomStatus: not RoomStatus.Inventory, RoomDesign: { } design }) throw new Refusal("This room is in the store.");
        else if (others.Count(other => other.RoomId == roomId) >= design.Columns) throw new Refusal("There is no place left in this room.");
        member.RoomId = roomId;
        player.Save(member);
        return new();
    }
}
