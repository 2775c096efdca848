using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A fleet that players found isn't alone for long: captains from elsewhere hear of it, and one after the other knocks.</summary>
internal static class Recruits
{
    /// <summary>How many captains hear of a new fleet, and within how many days all of them have come.</summary>
    public const int Invited = 14, DaysUntilAllAreThere = 7;

    /// <summary>Where some have left or were sent away, others hear of the fleet once nobody is on the way any more.</summary>
    public static void Invite(World world, OvAlliance fleet)
    {
        int id = fleet.AllianceId;
        List<Recruit> known = world.Player(id).All<Recruit>();
        int missing = Invited - known.Count(static recruit => recruit.Membership != AllianceMembership.None);
        if (known.Exists(recruit => recruit.JoinDate > world.CurrentTime)) return;
        foreach (int captain in Newcomers.Next(world, missing, fleet.MinTrophyRequired).ToArray())
        {
            DateTime arrival = world.CurrentTime.AddMinutes(1 + Almanac.Draw(DaysUntilAllAreThere * 24 * 60, id, captain));
            Save(world, new() { RecruitId = captain, FleetId = id, Membership = AllianceMembership.Candidate, JoinDate = arrival });
        }
    }

    /// <summary>
    /// Whoever has come since the last look knocks. An open fleet takes them, in others the officers decide; those who aren't good
    /// enough leave again.
    /// </summary>
    public static void Admit(World world, OvAlliance fleet)
    {
        IEnumerable<Recruit> recruits = world.Player(fleet.AllianceId).All<Recruit>()
            .Where(recruit => recruit.Membership == AllianceMembership.Candidate && recruit.JoinDate <= world.CurrentTime
                && !(recruit.HasKnocked && fleet.RequiresApproval));
        foreach (Recruit recruit in recruits)
        {
            if (People.Find(world, recruit.RecruitId) is not { } captain) continue;
            if (captain.Trophy < fleet.MinTrophyRequired)
            {
                Promote(world, captain, AllianceMembership.None);
                if (recruit.HasKnocked) FleetNews.TellOfRank(world, fleet.AllianceId, captain, captain, AllianceMembership.None);
                continue;
            }
            recruit.HasKnocked = true;
            if (!fleet.RequiresApproval) recruit.Membership = AllianceMembership.Ensign;
            Save(world, recruit);
            if (fleet.RequiresApproval) FleetNews.TellOfApplicant(world, fleet.AllianceId, captain, recruit.JoinDate);
            else FleetNews.TellOfRank(world, fleet.AllianceId, captain, captain, recruit.Membership, recruit.JoinDate);
        }
        Invite(world, fleet);
    }

    /// <summary>A neighbor gets another rank, or has to go.</summary>
    public static void Promote(World world, OvUser member, AllianceMembership rank) => Save(world, new()
    {
        RecruitId = member.Id,
        FleetId = member.AllianceId,
        Membership = rank,
        // They belong to the fleet from the day on which they were let in.
        JoinDate = rank == AllianceMembership.None || !member.IsMember() ? world.CurrentTime : member.AllianceJoinDate,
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
}
