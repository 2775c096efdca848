/*
 * Starts the two kinds of league battle: a challenge for an arena, and a brawl for points. Both
 * handlers check the season, the ship and the target or stake, take the arcs, and end in the
 * private Begin, which offers the battle and accepts it in the same request. What is at stake
 * travels as text in the battle's AdventureXml. The arcs are paid by the player, while the one who
 * fights is the captain from Aboard, the same player with the ship of that game.
 */
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.League;
using Orvane.Model.Records.League.Brawl;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Battles of the regional league. They begin at once, and nobody's home ship is harmed.</summary>
internal static class LeagueOfferAnswers
{
    private const string Time = "clientDateTime key";

    /// <summary>Attacks the arena that somebody holds.</summary>
    /// <param name="ranking">Which one the player has read the price of.</param>
    [Serves("/WebApi/BattleService/CreateLeagueBattle", Checksum = Time)]
    private static Reply Begin(Player player, int targetUserId, int ranking = 0)
    {
        World world = player.World;
        CheckTime(world, LeagueSeason.Ladder(world));
        Campaign campaign = Campaigns.Of(player, ChinaLeagueGameType.LeagueGame);
        Player captain = Aboard(player, ChinaLeagueGameType.LeagueGame);
        int own = Ladder.PlaceOf(world, player.Id);
        int place = Ladder.PlaceOf(world, targetUserId);
        // A ranking of 0 skips the comparison. Otherwise the target must still be where the player
        // saw them: a request for arena 3 is refused if its holder now stands at 5, where the
        // price may differ. A place that isn't an arena is refused as well.
        if (ranking != 0 && ranking != place || world.Tables.Find<Arena>(place) is not { } arena)
            throw new Refusal("This captain doesn't hold the arena any more.");
        // This also stops players from challenging themselves.
        if (place == own) throw new Refusal("This arena is yours already.");
        TimeSpan rest = LeagueSeason.Ladder(world).RestAfter(Ladder.HolderOf(world, place).LastDefence, world.CurrentTime);
        // Minutes are rounded up, so 61 seconds are told as 2 minutes and the text never says 0.
        if (rest > TimeSpan.Zero)
            throw new Refusal("Somebody has just fought here. The arena has {0:# more minute|# more minutes} of rest.", Math.Ceiling(rest.TotalMinutes));
        Ladder.Begin(player, place);
        LeaguePurse.PayArcs(player, arena.ElectricArcs);
        // The campaign adds up the arcs spent, and LeagueAnswers.Show reads the player's grade
        // from this sum.
        campaign.Arcs += arena.ElectricArcs;
        player.Save(campaign);
        return Begin(captain, BattleType.NewLeague, targetUserId, $"{Ladder.StakesFor(arena.ElectricArcs, own, place)}");
    }

    /// <summary>Attacks for points that the player has put up.</summary>
    [Serves("/WebApi/BattleService/CreateBrawlBattle", Checksum = Time)]
    private static Reply BeginBrawl(Player player, int useScore)
    {
        ChinaLeagueBrawlData brawl = LeagueSeason.Brawl(player.World);
        CheckTime(player.World, brawl);
        if (BrawlRules.IsOut(Campaigns.Of(player, ChinaLeagueGameType.BrawlGame).Score))
            throw new Refusal("You have no points left. Come back to life first.");
        // The stake must be one from the settings, which also fix its price in arcs. The pattern
        // turns down a missing entry and one with a score of 0 or less.
        if (brawl.GetBrawlScoreItemList().Find(stake => stake.score == useScore) is not { score: > 0 } stake)
            throw new Refusal("Nobody fights for that.");
        Player captain = Aboard(player, ChinaLeagueGameType.BrawlGame);
        LeaguePurse.PayArcs(player, stake.electricArc);
        return Begin(captain, BattleType.NewLeagueBrawl, Matchmaking.Find(captain), $"{useScore}");
    }

    private static Player Aboard(Player player, ChinaLeagueGameType game) =>
        player.In((int)game) is { CanFight: true } captain
            ? captain : throw new Refusal("Your ship needs a reactor or somebody aboard before it can fight.");

    private static void CheckTime(World world, ChinaLeagueDataBase game)
    {
        if (!game.IsFought(world.CurrentTime)) throw new Refusal("This season hasn't begun yet.");
    }

    /// <summary>
    /// The stakes are written while the offer is being made, so the battle has them before it is
    /// accepted.
    /// </summary>
    private static Reply Begin(Player player, BattleType type, int userId, string stakes)
    {
        OvBattle battle = Battles.Offer(player, type, Fighter.Of(player, isWhole: true), Fighter.AtHome(player, userId),
            battle => battle.AdventureXml = stakes);
        return new(Battles.Whole(player.World, Battles.Accept(player, battle)));
    }
}
