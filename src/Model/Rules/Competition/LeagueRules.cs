using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.League;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Rules.Competition;

public static class LeagueRules
{
    /// <summary>The place of the recommended ship among the saved ones: a copy of the one at home.</summary>
    public const int RecommendedLayout = 101;

    /// <summary>How long an arena stays with a captain who doesn't come by.</summary>
    public static TimeSpan HolderTime { get; } = TimeSpan.FromDays(2);

    /// <summary>The highest one for so many trophies, or the table's first. Null only without a table.</summary>
    public static OvLeague? ForTrophies(this IReadOnlyList<OvLeague> leagues, int trophies)
    {
        OvLeague? reached = null;
        for (int i = 0; i < leagues.Count; i++)
            if (reached == null || (leagues[i].MinTrophy <= trophies && leagues[i].MinTrophy > reached.MinTrophy)) reached = leagues[i];
        return reached;
    }

    /// <summary>Whether a ship may join one of the regional league's games.</summary>
    public static bool Takes(this ChinaLeagueDataBase game, OvShip ship) => ship.ShipDesign?.ShipLevel >= game.MinLevel;

    /// <summary>The game's battles are fought at that time.</summary>
    public static bool IsFought(this ChinaLeagueDataBase game, DateTime now) => game.StartTimeDate <= now && now < game.EndTimeDate;

    /// <summary>
    /// Whether the recommended ship is copied anew from the one at home. One of this season that was put away comes back as it was left.
    /// </summary>
    public static bool IsCopiedAnew(bool isInUse, DateTime saved, DateTime seasonBegin) => isInUse || saved < seasonBegin;

    /// <summary>How long an arena still rests from its last fight. Below 0 when it has.</summary>
    public static TimeSpan RestAfter(this ChinaLeagueData ladder, DateTime lastFight, DateTime now) =>
        lastFight.AddSeconds(ladder.ChallengeCdSeconds) - now;

    /// <summary>A ship of the regional league can be empty, and would have nothing to fight with or to aim at.</summary>
    public static bool CanFight(OvShip ship) =>
        ship.TotalFunctioningReactors > 0 || ship.Characters.Any(static member => member.RoomId != 0);
}
