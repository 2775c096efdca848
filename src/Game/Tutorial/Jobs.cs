namespace Orvane.Game.Tutorial;

/// <summary>Which work suits somebody, as new captains are told.</summary>
internal static class Jobs
{
    /// <summary>How much the member is worth at that station.</summary>
    public static double SkillAt(OvCharacter member, RoomDesign station) =>
        member.currentStats.GetStatsFromEnhancementType(station.EnhancementType);

    /// <summary>No other station of the ship would suit the member better than the one where they stand.</summary>
    public static bool HasBest(OvCharacter member)
    {
        IEnumerable<RoomDesign> designs = My.Ship.Rooms.Select(static room => room.RoomDesign).OfType<RoomDesign>();
        return My.Ship.Rooms.FirstOrDefault(room => room.RoomId == member.RoomId)?.RoomDesign is { IsStation: true } own
            && SkillAt(member, own) >= designs.Where(static design => design.IsStation).Max(station => SkillAt(member, station));
    }
}
