using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A fleet that players found isn't alone for long: neighbors hear of it, and one after the other they knock.</summary>
internal static class Recruits
{
    /// <summary>How many hear of a new fleet, and within how many days they come.</summary>
    private const int Invited = 14, DaysUntilAllAreThere = 7;

    /// <summary>How long somebody who has left a fleet wants to see none.</summary>
    private static readonly TimeSpan rest = TimeSpan.FromDays(30);

    /// <summary>Asks captains without a fleet first, then those who aren't much in theirs, and then captains from elsewhere.</summary>
    public static void Invite(World world, int fleet)
    {
        IEnumerable<Captain> free = world.Tables.All<Captain>()
            .Where(captain => captain.Membership < AllianceMembership.Lieutenant && IsFree(world, captain))
            .OrderBy(static captain => captain.FleetId != 0).ThenBy(captain => Almanac.Draw(int.MaxValue, captain.CaptainId, fleet));
        int[] invited = [.. free.Take(Invited).Select(static captain => captain.CaptainId)];
        foreach (int captain in (int[])[.. invited, .. Newcomers.Next(world, Invited - invited.Length)])
        {
            DateTime arrival = world.CurrentTime.AddMinutes(1 + Almanac.Draw(DaysUntilAllAreThere * 24 * 60, fleet, captain));
            Save(world, new() { RecruitId = captain, FleetId = fleet, Membership = AllianceMembership.Candidate, JoinDate = arrival });
        }
    }

    /// <summary>An open fleet takes everybody who is good enough. The host hears of it first.</summary>
    public static void Admit(Player host, OvAlliance fleet)
    {
        if (fleet.RequiresApproval) return;
        World world = host.World;
        IEnumerable<Recruit> recruits = world.Player(fleet.AllianceId).All<Recruit>()
            .Where(recruit => recruit.Membership == AllianceMembership.Candidate && recruit.JoinDate <= world.CurrentTime);
        foreach (Recruit recruit in recruits)
        {
            if (People.Find(world, recruit.RecruitId) is not { } captain || captain.Trophy < fleet.MinTrophyRequired) continue;
            recruit.Membership = AllianceMembership.Ensign;
            Save(world, recruit);
            FleetNews.TellOfRank(host, fleet.AllianceId, captain, captain, recruit.Membership, recruit.JoinDate);
        }
    }

    /// <summary>A neighbor gets another rank, or has to go.</summary>
    public static void Promote(World world, OvUser member, AllianceMembership rank) => Save(world, new()
    {
        RecruitId = member.Id,
        FleetId = member.AllianceId,
        Membership = rank,
        JoinDate = rank == AllianceMembership.None ? world.CurrentTime : member.AllianceJoinDate,
        RankDate = world.CurrentTime,
    });

    /// <summary>
    /// Where a neighbor is now; null where the tables say it. Whoever had to leave the fleet of the tables is in no other.
    /// </summary>
    public static Recruit? Of(World world, Captain captain) =>
        world.Shown<Recruit>(captain.CaptainId, static recruit => recruit.Copy()) is { } recruit && recruit.JoinDate <= world.CurrentTime
        && (recruit.Membership != AllianceMembership.None || recruit.FleetId == captain.FleetId) ? recruit : null;

    /// <summary>Recruits belong to their fleet, and are gone with it.</summary>
    public static void Save(World world, Recruit recruit) => world.Give(recruit, world.Player(recruit.FleetId));

    private static bool IsFree(World world, Captain captain) =>
        world.Find<Recruit>(captain.CaptainId) is not { } recruit
        || (recruit.Membership == AllianceMembership.None && recruit.JoinDate + rest < world.CurrentTime);
}
