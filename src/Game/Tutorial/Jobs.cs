using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Tutorial;

/// <summary>Which work suits somebody, as new captains are told.</summary>
internal static class Jobs
{
    /// <summary>How much the member is worth at that station.</summary>
    public static double SkillAt(OvCharacter member, RoomDesign station) =>
        member.currentStats.GetStatsFromEnhancementType(station.EnhancementType);

    /// <summary>
    /// Where the member is of most use; of two such rooms, one in which nobody stands, and of those the strongest weapon that gets power.
    /// </summary>
    public static OvRoom? StationFor(OvCharacter member) => My.Ship.Rooms
        .Where(room => room is { RoomStatus: RoomStatus.Normal, RoomDesign.IsStation: true }
            && CrewPlaces.Refuse(My.Ship, member, room) == null)
        .MaxBy(room => (SkillAt(member, room.RoomDesign!),
            My.Ship.Characters.All(other => other.RoomId != room.RoomId || other.CharacterId == member.CharacterId),
            room.RoomDesign!.IsWeapon, PowerOrder.LeavesAny(My.Ship, room), room.RoomType == RoomType.SuperWeapon,
            room.RoomDesign.MinShipLevel));

    /// <summary>The lasers in which the member stands, or could.</summary>
    public static IEnumerable<OvRoom> LasersFor(OvCharacter member) => My.Ship.Rooms.Where(room =>
        room is { RoomStatus: RoomStatus.Normal, RoomType: RoomType.Laser } && CrewPlaces.Refuse(My.Ship, member, room) == null);

    /// <summary>Nobody can learn it where all lasers are taken.</summary>
    public static bool IsGunner(OvCharacter member) =>
        LasersFor(member).ToArray() is var lasers && (lasers.Length == 0 || Array.Exists(lasers, room => room.RoomId == member.RoomId));
}
