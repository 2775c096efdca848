using Orvane.Model.Rules.Competition;

namespace Orvane.LocalServer;

/// <summary>
/// Where made-up captains stand. They fight each other all day: who meets whom, when, and who wins follows from the date, so that everybody
/// sees the same ladder move, and a server that slept has missed nothing. What is won from somebody is lost by them.
/// </summary>
internal static class Standings
{
    /// <summary>Fame fades: older fights don't count any more, so that nobody leaves their part of the ladder for good.</summary>
    private const int DaysThatCount = 14;

    private const int FightsADay = 4, TrophiesForOne = 12, MostTrophies = 25, MinutesADay = 24 * 60, EvenChance = 1000,
        MinutesBetweenLooks = 120;

    public static int TrophiesOf(World world, Captain captain, DateTime moment)
    {
        int today = (int)(moment - Turn.Origin).TotalDays;
        int before = world.Tables.Once((nameof(TrophiesOf), captain.CaptainId, today),
            () => Enumerable.Range(today - DaysThatCount + 1, DaysThatCount - 1).Sum(WonOn));
        return Math.Max(0, captain.Trophy + before + WonOn(today));

        int WonOn(int day) => Enumerable.Range(0, FightsADay).Sum(round => Won(world, captain, day, round, moment));
    }

    /// <summary>They talk, lend and fight all day, so everybody looks in every two hours or so.</summary>
    public static DateTime LastSeen(World world, Captain captain)
    {
        int now = (int)(world.CurrentTime - Turn.Origin).TotalMinutes / MinutesBetweenLooks;
        DateTime moment = MomentOf(now);
        return moment <= world.CurrentTime ? moment : MomentOf(now - 1);

        DateTime MomentOf(int look) => Turn.Origin.AddMinutes(look * MinutesBetweenLooks
            + Almanac.Draw(MinutesBetweenLooks, look, captain.CaptainId));
    }

    /// <summary>What the finals of all months since then have brought them. Without a fleet, nobody wins stars.</summary>
    public static int StarsSince(World world, Captain captain, int fleetId, DateTime joined, DateTime begin)
    {
        DateTime last = MonthlyTournament.EndOf(world.CurrentTime).AddMonths(-1);
        return world.Tables.Once((nameof(StarsSince), captain.CaptainId, fleetId, joined, begin, last), () =>
        {
            int stars = 0;
            for (DateTime end = begin.AddMonths(1); end <= last; end = end.AddMonths(1))
                if ((end <= joined ? captain.FleetId : fleetId) is not 0 and int fleet)
                    stars += FleetBoards.StarsOf(world, captain, fleet, joined, end.AddSeconds(-1));
            return stars;
        });
    }

    /// <summary>What they have won for the fleet of players that took them in, as far as the month's finals have come.</summary>
    public static int StarsOf(World world, Captain captain, DateTime joined, DateTime moment)
    {
        int days = world.Setting?.TournamentFinalDuration ?? 0;
        int stars = 0;
        DateTime begin = MonthlyTournament.EndOf(moment).AddDays(-days);
        for (DateTime day = begin; day.AddDays(1) <= moment; day = day.AddDays(1))
            if (MonthlyTournament.IsEligible(new() { AllianceJoinDate = joined }, day.AddHours(12), days))
                stars += Almanac.Draw(MostTrophies, captain.CaptainId, day.DayOfYear, day.Year);
        return stars;
    }

    /// <summary>What a fight has brought them; less than 0 for a defeat, 0 for one that is still to come.</summary>
    private static int Won(World world, Captain captain, int day, int round, DateTime moment)
    {
        // Those who stand near each other in the table meet, and each meets one at a time.
        int place = captain.CaptainId - 1;
        int others = place ^ (1 + Almanac.Draw(3, day, round));
        // Captains from elsewhere meet others from there.
        int trophies = world.Tables.Find<Captain>(others + 1)?.Trophy ?? captain.Trophy;
        int pair = Math.Min(place, others);
        if (Turn.Origin.AddDays(day).AddMinutes(Almanac.Draw(MinutesADay, day, round, pair)) > moment) return 0;
        int stake = Math.Min(MostTrophies, 1 + Math.Min(captain.Trophy, trophies) / TrophiesForOne);
        return Almanac.Draw(EvenChance, pair, day, round) < EvenChance / 2 == (place == pair) ? stake : -stake;
    }
}
