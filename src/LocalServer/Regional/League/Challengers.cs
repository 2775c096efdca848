using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.League.Brawl;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Made-up captains come for the arena that a player holds, and for points, while the player is away. Who comes, and when, follows from
/// the date; how it goes, from their ship and the one that the player has chosen to defend them.
/// </summary>
internal static class Challengers
{
    private const int HoursBetween = 8, MinutesAnHour = 60, Choice = 5;

    /// <summary>For points somebody comes once a day, and no more often than that to one who was away for long.</summary>
    private const int TurnsADay = 24 / HoursBetween, MostForPoints = 3;

    /// <summary>Lets those come who were due since then.</summary>
    public static void Plan(Player player, DateTime lastSeen)
    {
        if (!player.World.IsRegional) return;
        PlanForArena(player, lastSeen);
        PlanForPoints(player, lastSeen);
    }

    private static void PlanForArena(Player player, DateTime lastSeen)
    {
        if (Ladder.StayOf(player, lastSeen) is not { } stay) return;
        DateTime end = stay.End < player.Now ? stay.End : player.Now;
        foreach (Visit visit in TurnsIn(player, ChinaLeagueGameType.LeagueGame, lastSeen, end))
            Begin(player, ChinaLeagueGameType.LeagueGame, visit, Ladder.CaptainAt(player.World, stay.ArenaId, visit.Moment),
                $"{Ladder.StakesFor(0, player.World.Tables.All<Arena>().Count + 1, stay.ArenaId)}");
    }

    /// <summary>Somebody much like the player puts up some of their own points. Whoever defends risks nothing.</summary>
    private static void PlanForPoints(Player player, DateTime lastSeen)
    {
        World world = player.World;
        ChinaLeagueBrawlData brawl = LeagueSeason.Brawl(world);
        if (Campaigns.Find(player, ChinaLeagueGameType.BrawlGame) == null) return;
        OvUser[] near = [.. Matchmaking.NearestFirst(player).Where(other => Ladder.HomeOf(world, other.Id) > 0).Take(Choice)];
        List<BrawlScoreItem> stakes = brawl.GetBrawlScoreItemList();
        foreach (Visit visit in TurnsIn(player, ChinaLeagueGameType.BrawlGame, lastSeen, player.Now)
            .Where(visit => visit.Turn % TurnsADay == 0 && brawl.IsFought(visit.Moment)).TakeLast(MostForPoints))
            Begin(player, ChinaLeagueGameType.BrawlGame, visit, near[Almanac.Draw(near.Length, visit.Turn, player.Id)].Id,
                $"{stakes[Almanac.Draw(stakes.Count, player.Id, visit.Turn)].score}");
    }

    /// <summary>When somebody comes by.</summary>
    private static IEnumerable<Visit> TurnsIn(Player player, ChinaLeagueGameType game, DateTime since, DateTime until)
    {
        for (int turn = TurnOf(since); turn <= TurnOf(until); turn++)
        {
            DateTime moment = Turn.Origin.AddHours(turn * HoursBetween)
                .AddMinutes(Almanac.Draw(HoursBetween * MinutesAnHour, player.Id * (int)game, turn));
            if (moment > since && moment < until) yield return new(turn, moment);
        }
    }

    private static int TurnOf(DateTime moment) => (int)(moment - Turn.Origin).TotalHours / HoursBetween;

    private static void Begin(Player player, ChinaLeagueGameType game, Visit visit, int captain, string stakes)
    {
        World world = player.World;
        Fighter visitor = Fighter.AtHome(player, captain);
        Fighter own = Fighter.Of(player.SeenIn((int)game), isWhole: true);
        BattleType type = game == ChinaLeagueGameType.LeagueGame ? BattleType.NewLeague : BattleType.NewLeagueBrawl;
        OvBattle battle = Battles.Between(world, type, visitor, own, count => Almanac.Draw(count, player.Id, visit.Turn, count));
        battle.BattleDate = visit.Moment;
        battle.AdventureXml = stakes;
        Raids.Expect(player, battle, visitor, own);
    }

    private readonly record struct Visit(int Turn, DateTime Moment);
}
