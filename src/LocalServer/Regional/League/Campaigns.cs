using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Who plays in which game of the league, and how they have done.</summary>
internal static class Campaigns
{
    private const int MostFightsADay = 5, ArcsForFight = 4;

    /// <summary>Null before the player has joined.</summary>
    public static Campaign? Find(Player player, ChinaLeagueGameType game, int season) =>
        player.All<Campaign>().Find(campaign => campaign.GameType == game && campaign.Season == season);

    /// <summary>The player's league game in the season that runs.</summary>
    public static Campaign? Find(Player player, ChinaLeagueGameType game) => Find(player, game, LeagueSeason.Now(player.World));

    /// <summary>Only who has joined can do what follows.</summary>
    public static Campaign Of(Player player, ChinaLeagueGameType game) =>
        Find(player, game) ?? throw new Refusal("You haven't joined this game of the league yet.");

    /// <summary>What the player has of the league as a whole this season.</summary>
    public static Campaign OfSeason(Player player) =>
        Find(player, ChinaLeagueGameType.None) ?? Begin(player, ChinaLeagueGameType.None);

    /// <summary>Other editions have no league.</summary>
    public static Campaign Begin(Player player, ChinaLeagueGameType game) => player.World.IsRegional
        ? player.Save(new Campaign { GameType = game, Season = LeagueSeason.Now(player.World), JoinDate = player.Now })
        : throw new Refusal(World.NotHere);

    /// <summary>Anybody's. Made-up captains fight every day, some more than others; how it went follows from the date.</summary>
    public static Campaign Of(World world, int userId, ChinaLeagueGameType game, int season)
    {
        int home = Ladder.HomeOf(world, userId);
        if (home == 0)
            return Find(world.Player(userId), game, season) ?? new() { GameType = game, Season = season };
        int days = (int)(Until(world, season) - LeagueSeason.BeginOf(season)).TotalDays + 1;
        int attacks = days * (1 + Almanac.Draw(MostFightsADay, userId, season));
        int defences = days * (1 + Almanac.Draw(MostFightsADay, season, userId));
        return new()
        {
            GameType = game,
            Season = season,
            JoinDate = LeagueSeason.BeginOf(season),
            AttackCount = attacks,
            AttackWinCount = Part(attacks, userId),
            DefendCount = defences,
            DefendWinCount = Part(defences, userId + 1),
            Arcs = attacks * ArcsForFight,
            WonArenaIds = [home],
        };

        // A part of all, from a third to two thirds.
        int Part(int all, int question) => all * (33 + Almanac.Draw(34, question, season)) / 100;
    }

    /// <summary>The last moment that counts for a season.</summary>
    public static DateTime Until(World world, int season)
    {
        DateTime end = LeagueSeason.EndOf(season);
        return end < world.CurrentTime ? end : world.CurrentTime;
    }
}
