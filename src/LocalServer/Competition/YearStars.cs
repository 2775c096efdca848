using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Fleets;

namespace Orvane.LocalServer;

/// <summary>The stars that a player has won in the finals of a year. Each year's board begins anew.</summary>
public sealed class YearStars : OvObject
{
    /// <summary>The id of the player.</summary>
    [Wire] public int YearStarsId { get; set; }

    [Wire] public int Year { get; set; }
    [Wire] public int Stars { get; set; }

    public static int Of(World world, OvUser user)
    {
        int year = world.CurrentTime.Year;
        int booked = People.CaptainOf(world, user.Id) is { } captain
            ? Standings.StarsSince(world, captain, user.IsMember() ? user.AllianceId : 0, user.AllianceJoinDate, new(year, 1, 1))
            : world.Shown<YearStars>(user.Id, static kept => kept.Copy()) is { } known && known.Year == year ? known.Stars : 0;
        // The rest is from the finals that run, or from the last ones. December's are booked only when the year's board has gone.
        bool isInFinals = MonthlyTournament.IsInFinals(world.CurrentTime, world.Setting.TournamentFinalDuration);
        return world.CurrentTime.AddMonths(isInFinals ? 0 : -1).Year == year ? booked + user.AllianceScore : booked;
    }

    /// <summary>What a player has won in a month counts for the year and for good. They begin anew, or in another fleet.</summary>
    public static void Book(Player player, DateTime monthEnd)
    {
        int stars = player.Get<OvUser>().AllianceScore;
        int year = monthEnd.AddSeconds(-1).Year;
        YearStars known = player.Find<YearStars>(player.Id) is { } kept && kept.Year == year
            ? kept : new() { YearStarsId = player.Id, Year = year };
        known.Stars += stars;
        player.Save(known);
        player.Change(user =>
        {
            user.ChampionshipScore += stars;
            user.AllianceScore = 0;
        });
    }
}
