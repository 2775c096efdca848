using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Fleets;

namespace Orvane.LocalServer;

/// <summary>Fleets as the boards show them. Made-up ones stand where their members have brought them.</summary>
internal static class FleetBoards
{
    [Serves("/AllianceService/ListAlliancesByRanking", Anonymous = true)]
    private static Reply ListByTrophies(World world, int skip, int take) =>
        List([.. All(world).OrderByDescending(static fleet => fleet.Trophy).Page(skip, take)], Math.Max(skip, 0));

    /// <summary>Lists the fleets by division, in the finals.</summary>
    [Serves("/AllianceService/ListAlliancesWithDivision", Anonymous = true)]
    private static Reply ListByDivision(World world) => List(ByDivision(All(world)), 0);

    [Serves("/AllianceService/ListAlliancesByChampionshipScoreRanking")]
    private static Reply ListByScore(World world, int from, int to)
    {
        int first = Math.Max(from, 1);
        // Before the first finals of a year nobody has any stars, so trophies decide.
        return List([.. All(world).OrderByDescending(static fleet => fleet.ChampionshipScore).ThenByDescending(static fleet => fleet.Trophy)
            .Page(first - 1, to - first + 1)], first - 1);
    }

    public static IEnumerable<OvAlliance> All(World world) => All(world, world.CurrentTime);

    /// <summary>The fleet with its place on the month's board; null when there is no such fleet.</summary>
    public static OvAlliance? Find(World world, int id)
    {
        List<OvAlliance> fleets = [.. All(world)];
        if (fleets.Find(fleet => fleet.AllianceId == id) is not { } found) return null;
        bool isInFinals = MonthlyTournament.IsInFinals(world.CurrentTime, world.Setting.TournamentFinalDuration);
        fleets = isInFinals ? ByDivision(fleets) : [.. fleets.OrderByDescending(static fleet => fleet.Trophy)];
        found.Ranking = fleets.IndexOf(found) + 1;
        return found;
    }

    private static List<OvAlliance> ByDivision(IEnumerable<OvAlliance> fleets) =>
        [.. fleets.Where(static fleet => fleet.DivisionDesignId != 0).OrderBy(static fleet => fleet.DivisionDesignId)
            .ThenByDescending(static fleet => fleet.Score)];

    private static IEnumerable<OvAlliance> All(World world, DateTime moment)
    {
        ILookup<int, OvUser> members = People.All(world, moment).Where(static user => user.IsMember())
            .ToLookup(static user => user.AllianceId);
        ILookup<int, Departure> left = world.Shown<Departure>(static departure => departure.Copy())
            .Where(departure => departure.Date.Year == moment.Year && departure.Date.Month == moment.Month)
            .ToLookup(static departure => departure.FleetId);
        return world.Tables.All<Fleet>().Select(fleet => Show(world, fleet, [.. members[fleet.FleetId]]))
            .Concat(world.Shown<OvAlliance>(static kept => kept.Copy()).Where(kept => world.Tables.Find<Fleet>(kept.AllianceId) == null)
                .Select(founded => SumUp(world, founded.Copy(), [.. members[founded.AllianceId]])))
            .Select(fleet =>
            {
                fleet.Score += left[fleet.AllianceId].Sum(static departure => departure.Stars);
                return fleet;
            });
    }

    /// <summary>The fleets of each division as they stood at a moment, the best first.</summary>
    public static ILookup<int, int> Placed(World world, DateTime moment) => All(world, moment)
        .OrderByDescending(static fleet => fleet.Score)
        .ToLookup(fleet => FleetMonth.DivisionAt(world, fleet.AllianceId, moment), static fleet => fleet.AllianceId);

    /// <summary>The division of a fleet; 0 for none.</summary>
    public static int DivisionOf(World world, int fleet) =>
        world.Find<OvAlliance>(fleet)?.DivisionDesignId ?? FleetMonth.LastDivisionOf(world, fleet)
        ?? world.Tables.Find<Fleet>(fleet)?.DivisionDesignId ?? 0;

    private static Reply List(List<OvAlliance> fleets, int skipped)
    {
        for (int i = 0; i < fleets.Count; i++) fleets[i].Ranking = skipped + i + 1;
        return new Reply().With("Alliances", fleets);
    }

    private static OvAlliance Show(World world, Fleet fleet, List<OvUser> members)
    {
        OvAlliance shown = KeptFleets.Find(world, fleet.FleetId)?.Copy() ?? KeptFleets.Describe(world, fleet);
        shown.AllianceDescription = KeptFleets.DescriptionOf(world, shown);
        return SumUp(world, shown, members);
    }

    /// <summary>A fleet is what its members are.</summary>
    private static OvAlliance SumUp(World world, OvAlliance fleet, List<OvUser> members)
    {
        fleet.NumberOfMembers = members.Count;
        fleet.Trophy = members.Sum(static member => member.Trophy);
        fleet.Score = members.Sum(static member => member.AllianceScore);
        fleet.ChampionshipScore = members.Sum(member => YearStars.Of(world, member));
        return fleet;
    }

    /// <summary>What a neighbor has won for their fleet in a month's finals. In one of their own, the better ones win more.</summary>
    public static int StarsOf(World world, Captain captain, int fleetId, DateTime joined, DateTime moment)
    {
        if (captain.FleetId != fleetId || world.Tables.Find<Fleet>(fleetId) is not { } fleet)
            return Standings.StarsOf(world, captain, joined, moment);
        int trophies = world.Tables.Once((nameof(StarsOf), fleetId),
            () => world.Tables.All<Captain>().Where(mate => mate.FleetId == fleetId).Sum(static mate => mate.Trophy));
        int form = 75 + Almanac.Draw(50, captain.CaptainId, moment.Month, moment.Year);
        return (int)((long)Gathered(world, fleet, moment) * captain.Trophy * form / (100L * Math.Max(1, trophies)));
    }

    /// <summary>Neighbors gather their stars from the first to the last day of the finals, some days more than on others.</summary>
    private static int Gathered(World world, Fleet fleet, DateTime moment)
    {
        int days = world.Setting?.TournamentFinalDuration ?? 0;
        DateTime begin = MonthlyTournament.EndOf(moment).AddDays(-days);
        double passed = (moment - begin).TotalDays;
        double score = 0;
        for (int day = 0; day < days && day < passed; day++)
            score += fleet.Score * (75 + Almanac.Draw(50, fleet.FleetId, begin.DayOfYear + day, moment.Year)) / 100.0
                / days * Math.Min(1, passed - day);
        return (int)score;
    }
}
