using Orvane.Game.Tutorial;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Crew;

/// <summary>Which work suits somebody.</summary>
internal static class Jobs
{
    /// <summary>In most fights nothing happens there: they wait for wounded, boarders, crafts or cloaks, or for an escape.</summary>
    private static readonly RoomType[] idle =
        [RoomType.Bridge, RoomType.Medical, RoomType.Trap, RoomType.AntiTeleport, RoomType.Debuffer, RoomType.Radar, RoomType.AntiCraft];

    /// <summary>Where the member is of most use; of equal rooms the strongest weapon that gets power.</summary>
    public static OvRoom? StationFor(OvCharacter member) => My.Ship.Rooms
        .Where(room => room is { RoomStatus: RoomStatus.Normal, RoomDesign.IsStation: true }
            && CrewPlaces.Refuse(My.Ship, member, room) == null)
        .MaxBy(room => (-OrdersAway(member, room), WorthAt(member, room), room.RoomDesign!.IsWeapon, PowerOrder.LeavesAny(My.Ship, room),
            room.RoomType == RoomType.SuperWeapon, room.RoomDesign.MinShipLevel));

    /// <summary>Where somebody new is of use, or why they can't come aboard yet.</summary>
    public static string TellPlace(OvCharacter newcomer) => newcomer.RoomId == 0 ? CrewTolls.NoBunk(My.Ship)
        // The guide has a place of its own for a captain's first helper.
        : !TutorialManager.tutorialing && StationFor(newcomer) is { } station
            ? (station.RoomType == RoomType.Bridge
                ? "Best place for {0}: {1}. Piloting there only helps you escape."
                : "Best place for {0}: {1}. Drag them there.").Translate(newcomer.CharacterName, station.RoomDesign!.RoomName) : "";

    /// <summary>The lasers in which the member stands, or could.</summary>
    public static IEnumerable<OvRoom> LasersFor(OvCharacter member) => My.Ship.Rooms.Where(room =>
        room is { RoomStatus: RoomStatus.Normal, RoomType: RoomType.Laser } && CrewPlaces.Refuse(My.Ship, member, room) == null);

    /// <summary>Nobody can learn it where all lasers are taken.</summary>
    public static bool IsGunner(OvCharacter member) =>
        LasersFor(member).ToArray() is var lasers && (lasers.Length == 0 || Array.Exists(lasers, room => room.RoomId == member.RoomId));

    /// <summary>
    /// How many orders lead the member elsewhere first, in any case. In a fight they follow the first that finds a free place.
    /// </summary>
    private static int OrdersAway(OvCharacter member, OvRoom room) => member.CharacterActions
        .Where(static order => order is
            { ConditionTypeId: OrderList.Always, ActionTypeDesign.ConditionTypeCategory: ConditionTypeCategory.YourShip })
        .Select(static order => order.ActionTypeDesign!)
        .TakeWhile(way => !room.RoomDesign!.IsMeantBy(way.RoomCategoryType, way.RoomType)).Count();

    private static double WorthAt(OvCharacter member, OvRoom room)
    {
        const double IfIdle = 0.5, IfTaken = 0.5;
        double worth = member.currentStats.GetStatsFromEnhancementType(room.RoomDesign!.EnhancementType);
        if (idle.Contains(room.RoomType)) worth *= IfIdle;
        if (My.Ship.Characters.Any(other => other.RoomId == room.RoomId && other.CharacterId != member.CharacterId)) worth *= IfTaken;
        return worth;
    }
}
