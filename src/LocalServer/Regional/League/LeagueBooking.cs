using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What a battle of the league changes: places, points, and how both captains stand. It counts for the season in which it was begun,
/// since that is what the attacker has paid for.
/// </summary>
internal static class LeagueBooking
{
    public static void End(Player player, OvBattle battle)
    {
        ChinaLeagueGameType game = battle.BattleType == BattleType.NewLeague
            ? ChinaLeagueGameType.LeagueGame : ChinaLeagueGameType.BrawlGame;
        Player defender = player.World.Player(battle.DefendingUserId);
        bool isNeighbor = People.IsNeighbor(player.World, defender.Id);
        if (!isNeighbor) Booking.Defend(defender, battle, counts: false);
        (int attackers, int defenders) = game == ChinaLeagueGameType.BrawlGame ? BookScores(player, battle) : default;
        Count(player, game, battle, campaign =>
        {
            campaign.AttackCount++;
            if (battle.OutcomeType == OutcomeType.AttackerWon) campaign.AttackWinCount++;
            if (battle.OutcomeType == OutcomeType.Draw) campaign.AttackDrawCount++;
            AddScore(player, campaign, battle, attackers);
        });
        if (!isNeighbor) Count(defender, game, battle, campaign =>
        {
            CountDefence(campaign, battle);
            AddScore(defender, campaign, battle, defenders);
        });
        if (game == ChinaLeagueGameType.LeagueGame) EndChallenge(player, battle);
    }

    /// <summary>Somebody came for points, or for the arena, while the player was away.</summary>
    public static void Defend(Player holder, OvBattle battle)
    {
        if (battle.BattleType == BattleType.NewLeagueBrawl) Count(holder, ChinaLeagueGameType.BrawlGame, battle, campaign =>
        {
            CountDefence(campaign, battle);
            AddScore(holder, campaign, battle, BrawlRules.ScoresOf(battle).Defender);
        });
        if (battle.BattleType != BattleType.NewLeague) return;
        if (Ladder.StayOf(holder, battle.BattleDate) is not { } stay) return;
        Count(holder, ChinaLeagueGameType.LeagueGame, battle, campaign => CountDefence(campaign, battle));
        if (battle.OutcomeType != OutcomeType.AttackerWon) return;
        Ladder.End(holder, stay, battle.BattleDate);
        Ladder.TellLoss(holder, stay.ArenaId, battle.AttackingUserId, battle.BattleDate);
    }

    private static (int Attacker, int Defender) BookScores(Player player, OvBattle battle)
    {
        BrawlRules.LimitLoss(battle, battle.OutcomeType,
            Campaigns.Find(player, ChinaLeagueGameType.BrawlGame, LeagueSeason.At(battle.BattleDate))?.Score ?? 0);
        player.Save(battle);
        return BrawlRules.ScoresOf(battle);
    }

    private static void AddScore(Player player, Campaign campaign, OvBattle battle, int change)
    {
        if (campaign.GameType != ChinaLeagueGameType.BrawlGame) return;
        campaign.Score += change;
        DateTime date = battle.BattleEndDate.Date;
        BrawlDay day = player.All<BrawlDay>().Find(day => day.Date == date) ?? new() { Date = date };
        day.Score += change;
        player.Save(day);
    }

    private static void CountDefence(Campaign campaign, OvBattle battle)
    {
        campaign.DefendCount++;
        if (battle.OutcomeType is OutcomeType.DefenderWon or OutcomeType.AttackerRetreated) campaign.DefendWinCount++;
        if (battle.OutcomeType == OutcomeType.Draw) campaign.DefendDrawCount++;
    }

    /// <summary>The second number is where the player stands afterwards. In a draw both have stayed where they were.</summary>
    public static OvBattle Seen(Player player, OvBattle battle)
    {
        if (battle.OutcomeType != OutcomeType.Draw || LadderStakes.Of(battle) is not { } stakes) return battle;
        OvBattle seen = battle.Copy();
        int attackers = stakes.MovesBoth ? stakes.Defender : stakes.Attacker;
        seen.AdventureXml = $"{stakes with { Attacker = battle.AttackingUserId == player.Id ? attackers : stakes.Arena }}";
        return seen;
    }

    /// <summary>The winner gets the arena, whoever of the made-up captains had their turn by the end.</summary>
    private static void EndChallenge(Player player, OvBattle battle)
    {
        if (Ladder.ArenaOf(player.World, battle) is not { ArenaId: var arena }) return;
        Ladder.End(player, arena);
        int season = LeagueSeason.At(battle.BattleDate);
        if (battle.OutcomeType != OutcomeType.AttackerWon || Campaigns.Find(player, ChinaLeagueGameType.LeagueGame, season) == null) return;
        Ladder.Honor(player, arena, season);
        // Who hasn't signed up for the season that began meanwhile has no place in it.
        if (season == LeagueSeason.Now(player.World)) Ladder.TakeArena(player, arena);
        Count(player, ChinaLeagueGameType.LeagueGame, battle, campaign =>
        {
            if (!campaign.WonArenaIds.Contains(arena)) campaign.WonArenaIds.Add(arena);
            int place = Math.Min(arena, Ladder.PlaceOf(player.World, player.Id));
            campaign.TopRanking = campaign.TopRanking == 0 ? place : Math.Min(campaign.TopRanking, place);
        });
    }

    private static void Count(Player player, ChinaLeagueGameType game, OvBattle battle, Action<Campaign> count)
    {
        if (Campaigns.Find(player, game, LeagueSeason.At(battle.BattleDate)) is not { } campaign) return;
        count(campaign);
        // After a crash the season may have been settled before its last battle.
        if (campaign.IsSettled) SeasonEnd.SendLeft(player, campaign);
        player.Save(campaign);
    }
}
