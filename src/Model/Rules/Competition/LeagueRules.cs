using Orvane.Model.Records.League;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;

namespace Orvane.Model.Rules.Competition;

/// <summary>In which league a player is.</summary>
public static class LeagueRules
{
    /// <summary>The highest one for so many trophies, or the table's first. Null only without a table.</summary>
    public static OvLeague? ForTrophies(this IEnumerable<OvLeague> leagues, int trophies)
    {
        OvLeague? reached = null;
        foreach (OvLeague league in leagues)
            if (reached == null || (league.MinTrophy <= trophies && league.MinTrophy > reached.MinTrophy)) reached = league;
        return reached;
    }

    /// <summary>Whether a ship may join one of the regional league's games.</summary>
    public static bool Takes(this ChinaLeagueDataBase game, OvShip ship) => ship.ShipDesign?.ShipLevel >= game.MinLevel;

    /// <summary>Its battles are fought at that time.</summary>
    public static bool IsFought(this ChinaLeagueDataBase game, DateTime now) => game.StartTimeDate <= now && now < game.EndTimeDate;

    /// <summary>How long an arena still rests from its last fight. Below 0 when it has.</summary>
    public static TimeSpan RestAfter(this ChinaLeagueData ladder, DateTime lastFight, DateTime now) =>
        lastFight.AddSeconds(ladder.ChallengeCdSeconds) - now;

    /// <summary>A ship of the regional league can be empty, and would have nothing to fight with or to aim at.</summary>
    public static bool CanFight(OvShip ship) =>
        ship.TotalFunctioningReactors > 0 && ship.Characters.Any(static member => member.RoomId != 0);
}
