using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Tutorial;

/// <summary>Which work suits somebody, as new captains are told.</summary>
internal static class Jobs
{
    /// <summary>How much the member is worth at that station.</summary>
    public static double SkillAt(OvCharacter member, RoomDesign station) =>
        member.currentStats.GetStatsFromEnhancementType(station.EnhancementType);

    /// <summary>Where the member is of most use; of two such rooms, one in which nobody stands, and of those a weapon.</summary>
    public static OvRoom? StationFor(OvCharacter member) => My.Ship.Rooms
        .Where(room => room is { RoomStatus: RoomStatus.Normal, RoomDesign.IsStation: true }
            && CrewPlaces.Refuse(My.Ship, member, room) == null)
        .MaxBy(room => (SkillAt(member, room.RoomDesign!),
            My.Ship.Characters.All(other => other.RoomId != room.RoomId || other.CharacterId == member.CharacterId),
            room.RoomDesign!.IsWeapon));

    /// <summary>No other station of the ship would suit the member better than the one where they stand.</summary>
    public static bool HasBest(OvCharacter member)
    {
        IEnumerable<RoomDesign> designs = My.Ship.Rooms.Select(static room => room.RoomDesign).OfType<RoomDesign>();
        return My.Ship.Rooms.FirstOrDefault(room => room.RoomId == member.RoomId)?.RoomDesign is { IsStation: true } own
            && SkillAt(member, own) >= designs.Where(static design => design.IsStation).Max(station => SkillAt(member, station));
    }
}
