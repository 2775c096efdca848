using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Players look for a fleet, join it and leave it.</summary>
internal static class FleetAnswers
{
    [Serves("/AllianceService/GetAlliance")]
    private static Reply GetFleet(World world, int allianceId) => new(Find(world, allianceId));

    /// <summary>Finds fleets by their name: those first that would take the player, the best of them before the others.</summary>
    [Serves("/AllianceService/SearchAlliances")]
    private static Reply Search(Player player, string name, int skip, int take) => new(FleetBoards.All(player.World)
        .Where(fleet => NeighborNames.IsCalled(player.World, fleet.AllianceName,
            known => known.Contains(Names.Tidy(name), StringComparison.OrdinalIgnoreCase)))
        .OrderBy(fleet => fleet.DoorFor(player.Get<OvUser>(), player.Ship) is FleetDoor.NeedsTrophies or FleetDoor.IsFull)
        .ThenByDescending(static fleet => fleet.Trophy)
        .Page(skip, take));

    /// <summary>What the fleet talks about is for its members alone.</summary>
    [Serves("/AllianceService/ListUsers2")]
    private static Reply ListMembers(Player player, int allianceId, int skip, int take)
    {
        Welcome(player, allianceId);
        return new Reply(Find(player.World, allianceId))
            .With("Successor", SuccessorOf(player, allianceId))
            .With(Members.Of(player.World, allianceId).Page(skip, take))
            .With("Messages", player.Get<OvUser>().IsMemberOf(allianceId) ? FleetNews.For(player, allianceId) : []);
    }

    [Serves("/AllianceService/GetUser")]
    private static Reply GetMember(World world, int userId)
    {
        OvUser member = People.Get(world, userId).Copy();
        member.UserRanking = LadderAnswers.RankOf(member, People.All(world));
        return new(member);
    }

    [Serves("/AllianceService/JoinAlliance")]
    private static Reply Join(Player player, int allianceId)
    {
        OvUser user = player.Get<OvUser>();
        OvAlliance fleet = Find(player.World, allianceId);
        if (fleet.Refuse(user, player.Ship) is { } reason) throw new Refusal(reason);
        Members.Enter(player, fleet, AllianceMembership.Candidate);
        if (fleet.RequiresApproval) FleetNews.TellOfApplicant(player.World, allianceId, player.Get<OvUser>());
        Approve(player);
        return new(Find(player.World, allianceId), player.Get<OvUser>());
    }

    /// <param name="isLast">The player has read that the fleet disbands.</param>
    [Serves("/AllianceService/LeaveAlliance")]
    private static Reply LeaveFleet(Player player, bool isLast = true)
    {
        int fleet = player.Get<OvUser>().AllianceId;
        if (fleet == 0) throw new Refusal("You aren't in a fleet.");
        // Whoever was to stay may have left first.
        if (!isLast && !Members.Of(player.World, fleet).Any(member => member.Id != player.Id && member.IsMember()))
            throw new Refusal("That has changed meanwhile.");
        Members.Leave(player);
        return new(player.Get<OvUser>());
    }

    /// <summary>Nobody who knocks at an open door has to wait. Where officers decide, they do.</summary>
    public static void Approve(Player player)
    {
        if (player.Get<OvUser>() is not { AllianceId: not 0 } user) return;
        Welcome(player, user.AllianceId);
        NeighborAdmirals.Decide(player);
        if (user.AllianceMembership != AllianceMembership.Candidate) return;
        if (Find(player.World, user.AllianceId).RequiresApproval) NeighborAdmirals.Answer(player.World, user);
        else Members.Promote(player.World, user, user, AllianceMembership.Ensign);
    }

    /// <summary>Null for players without a fleet.</summary>
    public static OvAlliance? Of(World world, OvUser user) => user.AllianceId == 0 ? null : FleetBoards.Find(world, user.AllianceId);

    public static OvAlliance Find(World world, int id) => FleetBoards.Find(world, id) ?? throw new Refusal("This fleet has left.");

    /// <summary>Who leads the fleet when its admiral, the player, leaves it; empty for others.</summary>
    private static string SuccessorOf(Player player, int fleet) =>
        player.Get<OvUser>() is { AllianceMembership: AllianceMembership.FleetAdmiral } admiral && admiral.AllianceId == fleet
        && Members.NextAdmiral(player.World, Members.Of(player.World, fleet).Where(member => member.Id != player.Id)) is { } next
            ? next.Name : "";

    /// <summary>Neighbors have done something since the last look.</summary>
    private static void Welcome(Player host, int id)
    {
        World world = host.World;
        if (world.Tables.Find<Fleet>(id) == null && world.Find<OvAlliance>(id) is { } founded) Recruits.Admit(world, founded);
        if (host.Get<OvUser>().AllianceId == id) NeighborGifts.Arrive(world, id);
    }
}
