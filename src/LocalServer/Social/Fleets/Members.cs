using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Who is in which fleet, and as what: players and neighbors alike.</summary>
internal static class Members
{
    public const string Denied = "You don't have permission to perform this action!";

    /// <summary>The members, with those who have only knocked; the highest rank first, and the best captain within it.</summary>
    public static IEnumerable<OvUser> Of(World world, int fleet) =>
        fleet == 0 ? [] : People.All(world).Where(user => user.AllianceId == fleet)
        .OrderByDescending(static user => user.AllianceMembership).ThenByDescending(static user => user.Trophy);

    /// <summary>The neighbors among them, but for those who have only knocked.</summary>
    public static IEnumerable<OvUser> Neighbors(World world, int fleet) =>
        Of(world, fleet).Where(member => member.IsMember() && People.IsNeighbor(world, member.Id));

    /// <summary>The ship flies the fleet's flag from now on.</summary>
    public static void Enter(Player player, OvAlliance fleet, AllianceMembership rank)
    {
        player.Change(user =>
        {
            user.AllianceMembership = rank;
            user.AllianceJoinDate = player.Now;
            user.AllianceSupplyDonation = 0;
        });
        Fly(player, fleet);
    }

    /// <summary>Somebody gets another rank, and hears of it wherever they are.</summary>
    public static void Promote(World world, OvUser officer, OvUser member, AllianceMembership rank)
    {
        int fleet = member.AllianceId;
        // The record may be the player's own, which has the new rank in a moment.
        FormattableString words = WordsFor(officer, member, rank);
        bool isDemoted = rank != AllianceMembership.None && rank < member.AllianceMembership;
        if (People.IsNeighbor(world, member.Id))
        {
            if (rank == AllianceMembership.None) LeaveStars(world, member);
            Recruits.Promote(world, member, rank);
        }
        else if (world.Find<OvUser>(member.Id) != null)
        {
            Player player = world.Player(member.Id);
            if (rank == AllianceMembership.None) EndMembership(player, isKicked: officer.Id != member.Id);
            else player.Change(user =>
            {
                // They belong to the fleet from the day on which they were let in.
                if (!user.IsMember()) user.AllianceJoinDate = player.Now;
                user.AllianceMembership = rank;
            });
            if (officer.Id != member.Id) Inbox.TellAtOnce(player, words);
            if (isDemoted)
            {
                Demotion demotion = player.All<Demotion>().FirstOrDefault() ?? new();
                demotion.Date = player.Now;
                player.Save(demotion);
                if (rank < HelmRules.RankFor(HelmDeed.Board))
                    Helm.SendHome(player, fleet, player.Say("The helm takes the rank of {0} or higher. Your own ship is waiting for you.",
                        FleetRanks.NameOf(HelmRules.RankFor(HelmDeed.Board))));
            }
            player.Push(new()
                { ActivityType = ActivityType.MembershipChanged, ActivityArgument = $"{rank}", UserName = member.AllianceName });
        }
        FleetNews.TellOfRank(world, fleet, officer, member, rank);
    }

    private static FormattableString WordsFor(OvUser officer, OvUser member, AllianceMembership rank) =>
        (rank, member.AllianceMembership) switch
        {
            (AllianceMembership.None, AllianceMembership.Candidate) => $"{officer.Name} of {member.AllianceName} has turned you away.",
            (AllianceMembership.None, _) => $"{officer.Name} has removed you from {member.AllianceName}.",
            (_, AllianceMembership.Candidate) => $"{officer.Name} has let you into {member.AllianceName}.",
            _ when rank < member.AllianceMembership =>
                $"{officer.Name} has demoted you: you are {FleetNews.NameOf(rank)} of {member.AllianceName} now.",
            _ => $"{officer.Name} has promoted you: you are {FleetNews.NameOf(rank)} of {member.AllianceName} now.",
        };

    /// <summary>Without the last member a fleet is over; without its admiral it gets the next one.</summary>
    public static void Leave(Player player)
    {
        World world = player.World;
        if (player.All<OvUser>() is not [{ AllianceId: not 0 } user]) return;
        OvUser gone = user.Copy();
        EndMembership(player, isKicked: false);
        FleetNews.TellOfRank(world, gone.AllianceId, gone, gone, AllianceMembership.None);
        if (world.Find<OvAlliance>(gone.AllianceId) is not { } fleet) return;
        OvUser[] left = [.. Of(world, fleet.AllianceId)];
        OvUser? next = NextAdmiral(world, left);
        if (next == null) Disband(world, fleet, left);
        else if (gone.AllianceMembership == AllianceMembership.FleetAdmiral) Promote(world, gone, next, AllianceMembership.FleetAdmiral);
    }

    /// <summary>Of those who are left, the highest rank first. Neighbors lead only where no player is left to do it.</summary>
    public static OvUser? NextAdmiral(World world, IEnumerable<OvUser> left) => left.Where(static member => member.IsMember())
        .OrderBy(member => People.IsNeighbor(world, member.Id)).FirstOrDefault();

    /// <summary>Lets the player and their ships carry the fleet's name and badge.</summary>
    public static void Fly(Player player, OvAlliance fleet)
    {
        OvUser captain = player.Change(user =>
        {
            user.AllianceId = fleet.AllianceId;
            user.AllianceName = fleet.AllianceName;
            user.AllianceSpriteId = fleet.AllianceSpriteId;
            // A starbase has no face of its own.
            if (user.UserType == UserType.UserTypeAlliance) user.IconSpriteId = fleet.AllianceSpriteId;
        });
        // Neighbors' fleets aren't kept, so nobody would hear of them otherwise.
        if (fleet.AllianceId != 0) player.World.Show(fleet, player);
        foreach (Player aboard in player.OnAllShips)
        {
            if (aboard.All<OvShip>() is not [var ship, ..]) continue;
            ship.TakeFleetOf(captain);
            aboard.Save(ship);
        }
    }

    /// <summary>What somebody has won for the fleet this month stays with it, also when their account doesn't.</summary>
    private static void LeaveStars(World world, OvUser member)
    {
        Player shelf = FleetNews.ShelfOf(world, member.AllianceId);
        // Those of older games lie with the players who have left.
        foreach (Departure old in world.Shown<Departure>(static known => known.Copy())
            .Where(old => old.Date < world.CurrentTime.AddMonths(-1)).ToArray())
            world.Delete(world.Get<Departure>(old.DepartureId));
        shelf.Save(new Departure { FleetId = member.AllianceId, Stars = member.AllianceScore, Date = world.CurrentTime });
    }

    /// <summary>
    /// The stars that they have won are theirs; in another fleet they count from 0, and so do the day's battles for them.
    /// Crew that was lent goes home.
    /// </summary>
    private static void EndMembership(Player player, bool isKicked)
    {
        // The prize of a month that is over is theirs.
        MonthEnd.EndLast(player);
        OvUser user = player.Get<OvUser>();
        int fleet = user.AllianceId;
        if (user.IsMember()) FleetTasks.HandOut(player);
        Helm.SendHome(player, fleet, player.Say("You don't belong to this fleet any more. Your own ship is waiting for you."));
        LeaveStars(player.World, user);
        if (isKicked || MonthlyTournament.IsInFinals(player.Now, player.World.Setting.TournamentFinalDuration))
        {
            bool isSameMonth = MonthlyTournament.EndOf(user.AllianceLeaveDate) == MonthlyTournament.EndOf(player.Now);
            user.LeftAllianceIds = [.. isSameMonth ? user.LeftAllianceIds : [], fleet];
            user.AllianceLeaveDate = player.Now;
            player.Save(user);
        }
        Enter(player, new(), AllianceMembership.None);
        player.Change(static user => user.ServerTournamentBonusScore = 0);
        YearStars.Book(player, MonthlyTournament.EndOf(player.Now));
        foreach (Player aboard in player.OnAllShips)
            foreach (OvMainCharacter member in aboard.All<OvMainCharacter>())
                if (member.IsBorrowedCrew) aboard.Delete(member);
        LoanAnswers.CallHome(player, fleet);
        player.World.Hub.Close(player.Id, ChannelNames.OfFleet(fleet));
    }

    private static void Disband(World world, OvAlliance fleet, OvUser[] waiting)
    {
        foreach (OvUser applicant in waiting)
        {
            Promote(world, applicant, applicant, AllianceMembership.None);
            if (!People.IsNeighbor(world, applicant.Id))
                Inbox.TellAtOnce(world.Player(applicant.Id), $"{fleet.AllianceName} has disbanded before anybody could let you in.");
        }
        if (fleet.AllianceShipUserId != 0)
        {
            Player starbase = world.Player(fleet.AllianceShipUserId);
            Battles.LeaveToOthers(starbase);
            world.Forget(starbase);
        }
        if (world.Find<Treasury>(fleet.AllianceId) is { } treasury) world.Delete(treasury);
        world.Forget(world.Player(fleet.AllianceId));
    }
}
