using Orvane.Model.Records.League;
using Orvane.Model.Records.League.Brawl;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// The league's seasons are calendar months, counted from the first one of the year. Here each has its year, too: 202612.
/// </summary>
internal static class LeagueSeason
{
    /// <summary>For how many days everybody can join and get ready before a month's fights for points begin.</summary>
    private const int BrawlSignUpDays = 1;

    private const int ScoresHiddenForDays = 14;

    public static int Now(World world) => At(world.CurrentTime);

    public static int At(DateTime moment) => (moment.Year * 100) + moment.Month;

    /// <summary>The season that a game asks for; 0 is the one that runs. Those of months that are still to come were last year's.</summary>
    public static int Named(World world, int number) => number switch
    {
        0 => Now(world),
        < 0 or > 12 => throw new Refusal("There was no such season."),
        _ => ((world.CurrentTime.Year - (number > world.CurrentTime.Month ? 1 : 0)) * 100) + number,
    };

    public static DateTime BeginOf(int season) => new(season / 100, season % 100, 1);

    /// <summary>The season's last second.</summary>
    public static DateTime EndOf(int season) => BeginOf(season).AddMonths(1).AddSeconds(-1);

    /// <summary>The game for a place on the ladder, in its running season.</summary>
    public static ChinaLeagueData Ladder(World world)
    {
        ChinaLeagueData ladder = Date(world, world.Tables.Find<ChinaLeagueData>((int)ChinaLeagueGameType.LeagueGame)!.Copy(), 0);
        ladder.RankItemCount = world.Tables.All<Arena>().Count;
        return ladder;
    }

    /// <summary>The game for points.</summary>
    public static ChinaLeagueBrawlData Brawl(World world)
    {
        ChinaLeagueBrawlData brawl = Date(world,
            world.Tables.Find<ChinaLeagueBrawlData>((int)ChinaLeagueGameType.BrawlGame)!.Copy(), BrawlSignUpDays);
        brawl.StartShowFullScore = $"{brawl.StartTimeDate.AddDays(ScoresHiddenForDays):s}";
        return brawl;
    }

    private static T Date<T>(World world, T game, int signUpDays) where T : ChinaLeagueDataBase
    {
        int season = Now(world);
        game.SeasonName = world.Say(game.SeasonName ?? "");
        game.IsOpen = 1;
        game.Season = season % 100;
        game.StartJoinTime = $"{BeginOf(season):s}";
        game.StartTime = $"{BeginOf(season).AddDays(signUpDays):s}";
        game.EndTime = game.EndJoinTime = $"{EndOf(season):s}";
        return game;
    }
}
