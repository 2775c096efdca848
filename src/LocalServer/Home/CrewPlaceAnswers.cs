using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Where the crew works.</summary>
internal static class CrewPlaceAnswers
{
    /// <summary>Room 0 is the lounge.</summary>
    [Serves("/CharacterService/MoveCharacterToRoom")]
    [Serves("/WebApi/CharacterService/MoveCharacterToRoom", League = true)]
    private static Reply Move(Player player, int characterId, int roomId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        OvMainShip ship = player.Ship;
        OvCharacter aboard = ship.GetCharacterbyCharacterId(characterId) ?? throw new Refusal(World.Missing);
        OvMainRoom? goal = roomId == 0 ? null : player.Get<OvMainRoom>(roomId);
        if (goal is { RoomStatus: RoomStatus.Inventory }) throw new Refusal("This room is stored. Put it up first.");
        if ((goal == null ? CrewPlaces.RefuseToLeave(ship, aboard) : CrewPlaces.Refuse(ship, aboard, goal)) is { } reason)
            throw new Refusal(reason);
        if (goal == null) Leave(player, member);
        else
        {
            member.RoomId = roomId;
            player.Save(member);
        }
        return new();
    }

    /// <summary>Sends a member to the lounge. A guest goes home instead, but for the starbase, to which all crew is lent.</summary>
    public static void Leave(Player player, OvMainCharacter member)
    {
        member.RoomId = 0;
        if (member.IsBorrowedCrew && !player.IsStarbase) player.Delete(member);
        else player.Save(member);
    }
}
