using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.League;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Who holds which arena. Where no player does, made-up captains take turns; which of them, and for how long, follows from the date, so
/// that everybody sees the same ladder move. Each of them is at home in one arena: the better the captain, the higher.
/// </summary>
internal static class Ladder
{
    private const int HoursOfTurn = 5, MinutesAnHour = 60;

    public static Holder HolderOf(World world, int arena)
    {
        DateTime now = world.CurrentTime;
        DateTime lastFight = world.Find<ArenaFight>(arena)?.End ?? default;
        if (StaysIn(world, LeagueSeason.Now(world)).Find(stay => stay.ArenaId == arena && stay.Covers(now)) is { } stay)
            return new(stay.UserId, stay.Begin, lastFight);
        int turn = TurnAt(arena, now);
        int captain = CaptainAt(world, arena, turn);
        while (CaptainAt(world, arena, turn - 1) == captain) turn--;
        DateTime latest = VisitIn(HourOf(now));
        if (latest > now) latest = VisitIn(HourOf(now) - 1);
        // Whoever has won the arena from a player holds it since then.
        DateTime since = StaysIn(world, LeagueSeason.Now(world))
            .Where(stay => stay.ArenaId == arena && stay.Begin < stay.End && stay.End <= now)
            .Select(static stay => stay.End).Append(Turn.Origin.AddHours((turn * HoursOfTurn) - arena)).Max();
        return new(captain, since, latest > lastFight ? latest : lastFight);

        // Somebody comes by each hour.
        DateTime VisitIn(int hour) => Turn.Origin.AddHours(hour).AddMinutes(Almanac.Draw(MinutesAnHour, arena, hour));
    }

    /// <summary>The arena that somebody holds now; one below the last for everybody else.</summary>
    public static int PlaceOf(World world, int userId) => PlaceOf(world, userId, LeagueSeason.Now(world));

    /// <summary>The player's rank at the end of a season that is over.</summary>
    public static int PlaceOf(World world, int userId, int season)
    {
        List<ArenaStay> stays = StaysIn(world, season);
        DateTime moment = Campaigns.Until(world, season);
        return world.Tables.All<Arena>().FirstOrDefault(arena => UserAt(world, arena.ArenaId, moment, stays) == userId)?.ArenaId
            ?? world.Tables.All<Arena>().Count + 1;
    }

    /// <summary>Whoever wins against somebody above changes places with them. Made-up captains who lose go home.</summary>
    public static void TakeArena(Player winner, int arena)
    {
        World world = winner.World;
        int former = PlaceOf(world, winner.Id);
        if (former <= arena) return;
        Player loser = world.Player(HolderOf(world, arena).UserId);
        Leave(winner);
        Leave(loser);
        EnterArena(winner, arena);
        world.Announce(winner.Id, "{0} holds arena {1} now.", winner.Get<OvUser>().Name, arena);
        if (People.IsNeighbor(world, loser.Id)) return;
        TellLoss(loser, arena, winner.Id);
        if (former <= world.Tables.All<Arena>().Count) EnterArena(loser, former);
    }

    /// <summary>Somebody has won the arena while its holder was away.</summary>
    public static void TellLoss(Player loser, int arena, int winnerId, DateTime? since = null) =>
        Inbox.TellAtOnce(loser, $"{People.Find(loser.World, winnerId)?.Name} has won arena {arena} from you. You can win it back.",
            since ?? loser.Now);

    /// <summary>
    /// A win brings honor wherever the winner stands afterwards, but for
    /// the daily rest. It is kept as a stay that was over as it began.
    /// </summary>
    public static void Honor(Player winner, int arena, int season)
    {
        if (!LeagueSeason.Ladder(winner.World).IsTimeToGetHonor(winner.Now)) return;
        winner.Save(new ArenaStay
        {
            Season = season,
            ArenaId = arena,
            UserId = winner.Id,
            Begin = winner.Now,
            End = winner.Now,
            Honor = 1,
        });
    }

    public static void Leave(Player player)
    {
        foreach (ArenaStay stay in player.All<ArenaStay>().Where(stay => stay.Covers(player.Now)))
            End(player, stay, player.Now);
    }

    /// <summary>Somebody has taken the arena, or its holder has gone to another.</summary>
    public static void End(Player holder, ArenaStay stay, DateTime end)
    {
        stay.End = end;
        stay.IsKept = false;
        holder.Save(stay);
    }

    /// <summary>The player's time in an arena at that moment; null without one.</summary>
    public static ArenaStay? StayOf(Player player, DateTime moment) =>
        player.All<ArenaStay>().Find(stay => stay.Season == LeagueSeason.Now(player.World) && stay.Covers(moment));

    /// <summary>The holder has come by, so the arena stays theirs. Whoever comes too late reads what has become of it.</summary>
    public static void Visit(Player holder)
    {
        if (StayOf(holder, holder.Now) is { } stay)
        {
            stay.End = holder.Now + LeagueRules.HolderTime;
            stay.IsKept = true;
            holder.Save(stay);
        }
        foreach (ArenaStay left in holder.All<ArenaStay>().Where(left => left.IsKept && left.End <= holder.Now))
        {
            End(holder, left, left.End);
            if (left.Season == LeagueSeason.Now(holder.World))
                Inbox.TellAtOnce(holder,
                    $"Nobody had come by arena {left.ArenaId} for {LeagueRules.HolderTime}, so it has a new holder. You can win it back.",
                    left.End);
        }
    }

    /// <param name="attacker">Where the attacker stands.</param>
    public static LadderStakes StakesFor(int arcs, int attacker, int arena) =>
        new(arcs, Math.Min(attacker, arena), arena, Math.Max(attacker, arena));

    /// <summary>The arena that a battle was about; null for another battle.</summary>
    public static Arena? ArenaOf(World world, OvBattle battle) =>
        LadderStakes.Of(battle) is { } stakes ? world.Tables.Find<Arena>(stakes.Arena) : null;

    /// <summary>Nobody else can come for the arena now.</summary>
    public static void Begin(Player challenger, int arena)
    {
        World world = challenger.World;
        ArenaFight fight = world.Find<ArenaFight>(arena) ?? new() { ArenaFightId = arena };
        if (fight.UserId != challenger.Id && fight.IsUnderWay(world.CurrentTime))
            throw new Refusal("Somebody is fighting for this arena. Please let them finish.");
        fight.UserId = challenger.Id;
        fight.Begin = world.CurrentTime;
        fight.End = default;
        world.Save(fight);
    }

    public static void End(Player challenger, int arena)
    {
        if (challenger.World.Find<ArenaFight>(arena) is not { } fight || fight.UserId != challenger.Id) return;
        fight.End = challenger.Now;
        challenger.World.Save(fight);
    }

    /// <summary>
    /// All who have won honor in an arena in that season, the best first:
    /// some for each win and each full hour, but for the daily rest.
    /// </summary>
    public static ILookup<int, Honored> Honors(World world, int season)
    {
        ChinaLeagueData ladder = LeagueSeason.Ladder(world);
        bool[] counts = [.. Enumerable.Range(0, 24).Select(hour => ladder.IsTimeToGetHonor(new DateTime().AddHours(hour)))];
        List<ArenaStay> stays = StaysIn(world, season);
        // The last hour is full only as the next season begins.
        DateTime next = LeagueSeason.BeginOf(season).AddMonths(1), end = next < world.CurrentTime ? next : world.CurrentTime;
        Dictionary<(int Arena, int UserId), int> honors = stays.Where(static stay => stay.Honor > 0)
            .GroupBy(static stay => (stay.ArenaId, stay.UserId))
            .ToDictionary(static wins => wins.Key, static wins => wins.Sum(static stay => stay.Honor));
        foreach (Arena arena in world.Tables.All<Arena>())
            for (DateTime hour = LeagueSeason.BeginOf(season).AddHours(1); hour <= end; hour = hour.AddHours(1))
            {
                if (!counts[hour.Hour]) continue;
                (int, int) key = (arena.ArenaId, UserAt(world, arena.ArenaId, hour, stays));
                honors[key] = honors.GetValueOrDefault(key) + arena.Honor;
            }
        return honors.OrderByDescending(static entry => entry.Value).ThenBy(static entry => entry.Key.UserId)
            .ToLookup(static entry => entry.Key.Arena, static entry => new Honored(entry.Key.UserId, entry.Value));
    }

    /// <summary>The made-up captain who holds the arena at a moment, unless a player does.</summary>
    public static int CaptainAt(World world, int arena, DateTime moment) => CaptainAt(world, arena, TurnAt(arena, moment));

    /// <summary>One of those who are at home in the arena.</summary>
    private static int CaptainAt(World world, int arena, int turn)
    {
        int[] captains = Neighbors(world);
        int arenas = world.Tables.All<Arena>().Count;
        int first = (arena - 1) * captains.Length / arenas, next = arena * captains.Length / arenas;
        return captains[first + Almanac.Draw(next - first, arena, turn)];
    }

    /// <summary>0 for captains who aren't in the league.</summary>
    public static int HomeOf(World world, int captainId)
    {
        int[] captains = Neighbors(world);
        int place = Array.IndexOf(captains, captainId);
        return place < 0 ? 0 : 1 + (((place + 1) * world.Tables.All<Arena>().Count - 1) / captains.Length);
    }

    /// <summary>The made-up captains whose ships the league takes, the best first. In the table they stand the other way round.</summary>
    public static int[] Neighbors(World world) => world.Tables.Once(nameof(Ladder), () =>
    {
        int least = world.Tables.Find<ChinaLeagueData>((int)ChinaLeagueGameType.LeagueGame)!.MinLevel;
        return world.Tables.All<Captain>().Where(captain => NeighborShips.FirstLevelOf(world, captain) >= least)
            .Select(static captain => captain.CaptainId).Reverse().ToArray();
    });

    /// <summary>When a holder gets honor next.</summary>
    public static DateTime NextHonor(World world)
    {
        ChinaLeagueData ladder = LeagueSeason.Ladder(world);
        DateTime next = world.CurrentTime.Date.AddHours(world.CurrentTime.Hour + 1);
        return Enumerable.Range(0, 24).Select(hours => next.AddHours(hours)).FirstOrDefault(ladder.IsTimeToGetHonor, next);
    }

    private static void EnterArena(Player player, int arena) =>
        player.Save(new ArenaStay
        {
            Season = LeagueSeason.Now(player.World),
            ArenaId = arena,
            UserId = player.Id,
            Begin = player.Now,
            End = player.Now + LeagueRules.HolderTime,
            IsKept = true,
        });

    private static List<ArenaStay> StaysIn(World world, int season) => world.All<ArenaStay>(season);

    private static int HourOf(DateTime moment) => (int)(moment - Turn.Origin).TotalHours;

    private static int TurnAt(int arena, DateTime moment) => (HourOf(moment) + arena) / HoursOfTurn;

    private static int UserAt(World world, int arena, DateTime moment, List<ArenaStay> stays) =>
        stays.Find(stay => stay.ArenaId == arena && stay.Covers(moment))?.UserId ?? CaptainAt(world, arena, moment);

    /// <param name="LastDefence">Long ago for somebody who has just come.</param>
    public readonly record struct Holder(int UserId, DateTime Since, DateTime LastDefence);

    public readonly record struct Honored(int UserId, int Honor);
}
