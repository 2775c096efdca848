using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// How neighbors lead a fleet. Their own they keep, and promote players who stay; one that players have founded they give back.
/// </summary>
internal static class NeighborAdmirals
{
    /// <summary>How long a neighbor leads the fleet of others.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromDays(1);

    /// <summary>How long an applicant waits for them: they read the whole letter.</summary>
    private static readonly TimeSpan reading = TimeSpan.FromMinutes(5);

    private static readonly (int Days, AllianceMembership Rank)[] careers =
        [(1, AllianceMembership.Lieutenant), (7, AllianceMembership.Major), (14, AllianceMembership.Commander),
            (30, AllianceMembership.ViceAdmiral)];

    public static void Decide(Player player)
    {
        OvUser user = player.Get<OvUser>();
        if (user.AllianceMembership is < AllianceMembership.Ensign or > AllianceMembership.ViceAdmiral) return;
        if (player.World.Tables.Find<Fleet>(user.AllianceId) == null) GiveBack(player.World, user.AllianceId);
        else Promote(player.World, user);
    }

    /// <summary>They take everybody who has come this far. Where players are officers, those decide.</summary>
    public static void Answer(World world, OvUser applicant)
    {
        OvUser[] officers = [.. Members.Of(world, applicant.AllianceId).Where(static member => member.AlliancePermissions.canApprove)];
        if (applicant.AllianceJoinDate + reading <= world.CurrentTime && officers.All(officer => People.IsNeighbor(world, officer.Id)))
            Members.Promote(world, officers.FirstOrDefault(applicant), applicant, AllianceMembership.Ensign);
    }

    /// <summary>
    /// Neighbors without a starbase have one use for ridudiv: as soon as there are enough, they buy it. Whoever gives some reads how far
    /// they are.
    /// </summary>
    public static void SaveForStarbase(Player donor)
    {
        World world = donor.World;
        int id = donor.Get<OvUser>().AllianceId;
        if (world.Tables.Find<Fleet>(id) == null || KeptFleets.StarbaseOf(world, id) != 0
            || Members.Of(world, id).FirstOrDefault(member => People.IsNeighbor(world, member.Id)) is not { } admiral) return;
        int price = world.Get<ShipDesign>(StarbaseHulls.Sold).UnlockCost.Sum(static part => part.resourceType == CurrencyType.Ridudiv
            ? part.quantity : RidudivPrices.OfResources(part.quantity, isAtStarbase: false, 0));
        OvAlliance fleet = KeptFleets.Of(world, id);
        int saved = fleet.Credits;
        if (saved >= price)
        {
            fleet.Credits -= price;
            StarbaseAnswers.Open(world, fleet, fleet.AllianceName);
        }
        FleetNews.Say(world, id, admiral, ActivityType.None, saved < price
            ? $"Thank you! We are saving for a starbase: {saved} of {price} ridudiv."
            : (FormattableString)$"That was enough: we have a starbase. Thank you!");
    }

    private static void Promote(World world, OvUser user)
    {
        // Of some nobody has written down since when they belong to it.
        if (user.AllianceJoinDate <= Turn.Origin) return;
        // Whoever was demoted begins anew.
        DateTime begin = world.Player(user.Id).All<Demotion>().Select(static demotion => demotion.Date).Append(user.AllianceJoinDate).Max();
        double days = (world.CurrentTime - begin).TotalDays;
        AllianceMembership earned = careers.LastOrDefault(step => step.Days <= days).Rank;
        if (earned > user.AllianceMembership
            && Members.Of(world, user.AllianceId).FirstOrDefault() is { AllianceMembership: AllianceMembership.FleetAdmiral } admiral)
            Members.Promote(world, admiral, user, earned);
    }

    /// <summary>Gives the fleet to a player who is still around, and of those to the one with the highest rank.</summary>
    private static void GiveBack(World world, int fleet)
    {
        if (world.Player(fleet).All<Recruit>()
            .Find(static recruit => recruit.Membership == AllianceMembership.FleetAdmiral) is not { } leader
                || leader.RankDate + patience > world.CurrentTime) return;
        OvUser admiral = People.Find(world, leader.RecruitId)!;
        OvUser? next = Members.Of(world, fleet)
            .Where(member => member.IsMember() && !People.IsNeighbor(world, member.Id))
            .OrderByDescending(member => People.IsActive(member, world.CurrentTime)).FirstOrDefault();
        if (next == null) return;
        Members.Promote(world, admiral, next, AllianceMembership.FleetAdmiral);
        Members.Promote(world, admiral, admiral, AllianceMembership.ViceAdmiral);
    }
}
