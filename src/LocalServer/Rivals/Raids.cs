using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Made-up captains attack players who are away, and the starbases of their fleets. Who comes, and when, follows from the date; how it
/// goes, from both ships. The battles are fought when the player comes back, so that nobody pays for those who never do.
/// </summary>
internal static class Raids
{
    /// <summary>More than these never happen to one who was away for long.</summary>
    private const int MostWhileAway = 3;

    /// <summary>After a raid that fails, the next raiders stand so many places higher, and after another one lower.</summary>
    private const int FameOfRaid = 4, MostFame = 60;

    private const int HoursBetween = 7, Choice = 5, DaysBetweenRaids = 3;

    /// <summary>
    /// Fights what happened since the player was last seen, and then answers them. What a server didn't come to before it ended, it fights
    /// the next time.
    /// </summary>
    public static Reply Then(Player player, DateTime lastSeen, Func<Player, Reply> answer)
    {
        List<(int Id, Judging Judging)> due = [];
        bool isAttacked = player.World.Options.Judge != null && player.ShipIfAny != null;
        if (isAttacked)
        {
            // The starbase first: its batteries stand by the player.
            if (StarbaseOf(player) is (var fleet, var starbase))
            {
                PlanForStarbase(player, lastSeen, fleet, starbase);
                due.AddRange(Waiting(starbase));
            }
            Plan(player, lastSeen);
        }
        player.World.HandOverHull(player);
        if (!isAttacked) return answer(player);
        Challengers.Plan(player, lastSeen);
        due.AddRange(Waiting(player));
        if (due.Count == 0) return answer(player);
        int id = player.Id;
        return player.World.Later(() => due.AsParallel().WithDegreeOfParallelism(SlowWork.Most)
                .Select(static raid => (raid.Id, Verdict: raid.Judging.Judge())).ToList(),
            (world, ended) =>
            {
                Player defender = world.Player(id);
                // Whoever signed in at the same time may have been faster.
                foreach ((int battle, BattleVerdict verdict) in ended.OrderBy(static raid => raid.Id))
                    if (world.Find<OvBattle>(battle) is { } raid && !raid.HasEnded()) End(defender, raid, verdict);
                return answer(defender);
            });
    }

    /// <summary>Somebody has come for the defender, and it is still to be fought. Nothing is kept of what is no battle.</summary>
    public static void Expect(Player defender, OvBattle battle, Fighter visitor, Fighter own)
    {
        World world = defender.World;
        world.Save(battle);
        world.Save(Battles.RecordingOf(world, battle, visitor, own));
        if (BattleFaults.Of(Battles.Whole(world, battle)) == null) defender.Save(new Defence { DefenceId = battle.BattleId });
        else Forget(world, battle.BattleId);
    }

    /// <summary>The captains who began these battles keep nothing, so they are nobody's.</summary>
    public static void Forget(World world, int battleId)
    {
        if (world.Find<Defence>(battleId) is { } defence) world.OwnerOf(defence).Delete(defence);
        if (world.Find<OvBattle>(battleId) is { } battle && world.OwnerOf(battle) is { Id: 0 } nobody) Battles.Withdraw(nobody, battle);
    }

    /// <summary>A raid whose recording the store could not read is never fought: it would keep the defender from signing in.</summary>
    private static IEnumerable<(int, Judging)> Waiting(Player defender) =>
        defender.All<Defence>().Select(raid => defender.World.Find<OvBattle>(raid.DefenceId)).OfType<OvBattle>()
            .Where(battle => !battle.HasEnded() && defender.World.Find<Recording>(battle.BattleId) != null)
            .Select(battle => (battle.BattleId, Judging.Of(defender.World, battle)!));

    private static void Plan(Player player, DateTime lastSeen)
    {
        // A player who is here for the first time wasn't away.
        if (lastSeen < player.Get<OvUser>().CreationDate) return;
        int last = HourOf(player.Now) / HoursBetween;
        // Attacks that a sign has spared the player count among the most that happen.
        int spared = Math.Max(0, (int)(player.Get<OvShip>().ImmunityDate - lastSeen).TotalHours / HoursBetween);
        for (int turn = Math.Max(HourOf(lastSeen) / HoursBetween, last - MostWhileAway + spared) + 1; turn <= last; turn++)
        {
            DateTime moment = Turn.Origin.AddHours(turn * HoursBetween).AddMinutes(-Almanac.Draw(HoursBetween * 60 - 1, player.Id, turn));
            if (moment < lastSeen || moment < player.Get<OvShip>().ImmunityDate) continue;
            MoveOn(player, moment);
            Attack(player, turn, moment);
        }
    }

    private static (OvAlliance Fleet, Player Starbase)? StarbaseOf(Player member) =>
        member.Get<OvUser>().IsMember() && member.World.Find<OvAlliance>(member.Get<OvUser>().AllianceId) is
            { AllianceShipUserId: not 0 and var id } fleet ? (fleet, member.World.Player(id)) : null;

    /// <summary>
    /// The fleet's starbase has a guest every few days, unless it has just been raided. Whichever member comes first finds out.
    /// </summary>
    private static void PlanForStarbase(Player member, DateTime lastSeen, OvAlliance fleet, Player starbase)
    {
        World world = member.World;
        world.KeepHull(starbase);
        // It begins with the first whole day that it is there. What another member has found out counts also while it is being fought.
        DateTime last = starbase.All<Defence>().Select(raid => world.Find<OvBattle>(raid.DefenceId)?.BattleDate ?? default)
            .Append(starbase.Get<OvUser>().CreationDate.AddDays(1)).Max();
        // While somebody of the fleet is there, nobody comes: they would have seen it, and may have built since.
        DateTime seen = Members.Of(world, fleet.AllianceId)
            .Where(other => other.IsMember() && other.Id != member.Id && !People.IsNeighbor(world, other.Id)).Append(starbase.Get<OvUser>())
            .Select(static other => other.LastHeartBeatDate).Append(lastSeen).Max();
        int today = HourOf(member.Now) / 24 / DaysBetweenRaids;
        for (int turn = today - MostWhileAway + 1; turn <= today; turn++)
        {
            DateTime end = Turn.Origin.AddDays(turn * DaysBetweenRaids);
            int minutes = (int)Math.Min((end - seen).TotalMinutes, DaysBetweenRaids * 24 * 60) - 1;
            if (minutes < 1) continue;
            DateTime moment = end.AddMinutes(-Almanac.Draw(minutes, starbase.Id, turn));
            if (moment <= last || moment < fleet.ImmunityDate) continue;
            MoveOn(starbase, moment);
            Raid(member, starbase, turn, moment);
        }
        world.HandOverHull(starbase);
    }

    /// <summary>By then the yard may have handed over a new hull, and guests may have gone home.</summary>
    private static void MoveOn(Player defender, DateTime moment)
    {
        if (HullWorks.End(defender.Get<OvUser>(), defender.Get<OvShip>()) <= moment) defender.World.HandOverHull(defender);
        LoanAnswers.EndDays(defender, moment);
    }

    /// <summary>
    /// A captain comes by who is much like the player. But nobody commands a ship whose captain is away: the last raids tell who is a match
    /// for it.
    /// </summary>
    private static void Attack(Player player, int turn, DateTime moment) =>
        Fight(player, player, Neighbors(player.World, Matchmaking.NearestFirst(player, FameOf(player, -MostFame, MostFame))),
            BattleType.PVP, turn, moment,
            (battle, visitor, own) => Stakes.SetForRaid(player.World, battle, visitor, own));

    /// <summary>A captain dares to attack the starbase.</summary>
    private static void Raid(Player member, Player starbase, int turn, DateTime moment) =>
        Fight(member, starbase, ThoseWhoDare(starbase, Neighbors(member.World, People.All(member.World))), BattleType.Raid, turn, moment,
            static (battle, _, own) => RaidLoot.SetForNeighbor(battle, own));

    private static IEnumerable<OvUser> Neighbors(World world, IEnumerable<OvUser> captains) =>
        captains.Where(captain => People.IsNeighbor(world, captain.Id));

    private static void Fight(Player player, Player defender, IEnumerable<OvUser> visitors, BattleType type, int turn, DateTime moment,
        Action<OvBattle, Fighter, Fighter> setStakes)
    {
        World world = player.World;
        OvUser[] near = [.. visitors.Take(Choice)];
        Fighter visitor = Fighter.AtHome(player, near[Almanac.Draw(near.Length, turn, defender.Id)].Id);
        Fighter own = Fighter.AtHome(player, defender.Id);
        // A starbase has its own aboard.
        if (type == BattleType.PVP) own = own.WithBatteries(world);
        OvBattle battle = Battles.Between(world, type, visitor, own, count => Almanac.Draw(count, defender.Id, turn, count));
        battle.BattleDate = moment;
        setStakes(battle, visitor, own);
        Expect(defender, battle, visitor, own);
    }

    /// <summary>
    /// Beginners come to a starbase that is new. When it stands its ground, better captains hear of it, and when it doesn't, worse ones.
    /// Like players, they are members of another fleet that has a starbase, too.
    /// </summary>
    private static IEnumerable<OvUser> ThoseWhoDare(Player starbase, IEnumerable<OvUser> neighbors)
    {
        int fleet = starbase.Get<OvUser>().AllianceId;
        OvUser[] raiders =
        [
            .. neighbors.Where(other =>
                    other.IsMember() && other.AllianceId != fleet && KeptFleets.StarbaseOf(starbase.World, other.AllianceId) != 0)
                .OrderBy(static other => other.Trophy),
        ];
        return raiders.Skip(FameOf(starbase, 0, raiders.Length - Choice));
    }

    /// <summary>What the raids that the log still knows have made of a ship's name, in places among the captains.</summary>
    private static int FameOf(Player defender, int least, int most)
    {
        int fame = 0;
        foreach (OvBattle raid in Battles.LogOf(defender)
            .Where(battle => battle.DefendingUserId == defender.Id && !battle.IsForSport()).Reverse())
            fame = Math.Clamp(fame + (raid.OutcomeType == OutcomeType.AttackerWon ? -FameOfRaid : FameOfRaid), least, most);
        return fame;
    }

    private static void End(Player player, OvBattle battle, BattleVerdict verdict)
    {
        if (IsTooLate(player, battle))
        {
            Forget(player.World, battle.BattleId);
            return;
        }
        battle.OutcomeType = battle.ServerOutcomeType = battle.ClientOutcomeType = verdict.Outcome;
        battle.BattleEndFrame = battle.ClientEndFrame = verdict.EndFrame;
        battle.BattleEndDate = battle.BattleDate.AddSeconds(verdict.EndFrame / (double)BattleMath.FramesPerSecond);
        player.World.Save(battle);
        if (battle.BattleType == BattleType.Raid)
        {
            RaidLoot.Defend(player.World, battle);
            return;
        }
        bool counts = battle.BattleType == BattleType.PVP;
        // The last month ends with what had happened until then.
        if (counts && battle.BattleDate.Month == player.Now.Month) MonthEnd.Settle(player);
        Booking.Defend(player, battle, counts);
        LeagueBooking.Defend(player, battle);
    }

    /// <summary>What was lost before may have changed what this one came for: the arena is somebody else's, or there is quiet.</summary>
    private static bool IsTooLate(Player player, OvBattle battle) => battle.BattleType switch
    {
        // Whoever has met another player in their arena since then held it until then.
        BattleType.NewLeague => Ladder.StayOf(player, battle.BattleDate) is not { IsKept: true } stay
            || battle.BattleDate < player.World.Find<ArenaFight>(stay.ArenaId)?.Begin,
        BattleType.PVP => battle.BattleDate < player.Get<OvShip>().ImmunityDate,
        BattleType.Raid => player.World.All<OvAlliance>(battle.DefendingUserId).Exists(fleet => battle.BattleDate < fleet.ImmunityDate),
        _ => false,
    };

    private static int HourOf(DateTime moment) => (int)(moment - Turn.Origin).TotalHours;
}
