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
}
