namespace Orvane.LocalServer;

/// <summary>The stars that a player has won in the finals of a year. Each year's board begins anew.</summary>
public sealed class YearStars : OvObject
{
    /// <summary>The player's.</summary>
    [Wire] public int YearStarsId { get; set; }

    [Wire] public int Year { get; set; }
    [Wire] public int Stars { get; set; }

    public static int Of(World world, int userId) => People.CaptainOf(world, userId) is { } captain
        ? Standings.StarsSince(captain, new(world.CurrentTime.Year, 1, 1), world.CurrentTime)
        : world.Shown<YearStars>(userId, static kept => kept.Copy()) is { } known && known.Year == world.CurrentTime.Year ? known.Stars : 0;

    /// <summary>A month has ended.</summary>
    public static void Book(Player player, int stars, DateTime end)
    {
        int year = end.AddSeconds(-1).Year;
        YearStars known = player.Find<YearStars>(player.Id) is { } kept && kept.Year == year
            ? kept : new() { YearStarsId = player.Id, Year = year };
        known.Stars += stars;
        player.Save(known);
    }
}
