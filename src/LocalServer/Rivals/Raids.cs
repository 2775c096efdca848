using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Made-up captains attack players who are away. Who comes, and when, follows from the date; how it goes, from both ships. The battles are
/// fought when the player asks for their log, so that nobody pays for those who never come back.
/// </summary>
internal static class Raids
{
    /// <summary>More than these never happen to one who was away for long; and a ship that is taken over has that many behind it.</summary>
    private const int MostWhileAway = 3, PastOfNewShip = 10;

    private const int HoursBetween = 7, Choice = 5, WinsWithoutRidudiv = int.MaxValue;

    private static readonly TimeSpan shortest = TimeSpan.FromHours(1);

    /// <summary>The player has come back.</summary>
    public static void Note(Player player, DateTime lastSeen)
    {
        if (player.World.Options.Judge != null && player.Now - lastSeen > shortest) player.Save(new Absence { Begin = lastSeen, End = player.Now });
    }

    /// <summary>Fights what is still to be fought, and then answers.</summary>
    public static Reply Then(Player player, Func<Player, Reply> answer)
    {
        List<(int Id, bool Counts, Judging Judging)> due = Plan(player);
        if (due.Count == 0) return answer(player);
        return player.Later(() => due.ConvertAll(static raid => (raid.Id, raid.Counts, Verdict: raid.Judging.Judge())), (player, ended) =>
        {
            foreach ((int id, bool counts, BattleVerdict verdict) in ended) End(player, player.World.Get<OvBattle>(id), counts, verdict);
            return answer(player);
        });
    }

    /// <summary>The captains who began these battles keep nothing, so they are nobody's.</summary>
    public static void Forget(World world, int battleId)
    {
        if (world.Find<OvBattle>(battleId) is { } battle && world.OwnerOf(battle) is { Id: 0 } nobody) Battles.Withdraw(nobody, battle);
    }

    private static List<(int, bool, Judging)> Plan(Player player)
    {
        List<(int, bool, Judging)> due = [];
        if (player.ShipIfAny == null || player.Get<OvUser>().Name.Length == 0) return due;
        foreach (Absence absence in player.All<Absence>())
        {
            bool isNew = absence.Begin == default;
            player.Delete(absence);
            int last = HourOf(absence.End) / HoursBetween, first = isNew ? last - PastOfNewShip : Math.Max(HourOf(absence.Begin) / HoursBetween, last - MostWhileAway);
            for (int turn = first + 1; turn <= last; turn++)
            {
                DateTime moment = Turn.Origin.AddHours(turn * HoursBetween).AddMinutes(-Almanac.Draw(HoursBetween * 60 - 1, player.Id, turn));
                if (!isNew && (moment < absence.Begin || moment < player.Get<OvShip>().ImmunityDate)) continue;
                if (Attack(player, turn, moment) is { } battle && Judging.Of(player.World, battle) is { } judging) due.Add((battle.BattleId, !isNew, judging));
            }
        }
        return due;
    }

    /// <summary>Somebody about as famous as the player comes by.</summary>
    private static OvBattle? Attack(Player player, int turn, DateTime moment)
    {
        World world = player.World;
        int trophies = player.Get<OvUser>().Trophy;
        Captain[] near = [.. world.Tables.All<Captain>().OrderBy(captain => Math.Abs(Standings.TrophiesOf(world, captain) - trophies)).Take(Choice)];
        Fighter visitor = Fighter.AtHome(player, near[Almanac.Draw(near.Length, turn, player.Id)].CaptainId), own = Fighter.AtHome(player, player.Id);
        OvBattle battle = Battles.Between(world, BattleType.PVP, visitor, own);
        battle.BattleDate = moment;
        battle.RandomSeed = 1 + Almanac.Draw(Battles.HighestSeed, player.Id, turn);
        Stakes.Set(world, battle, visitor, own, WinsWithoutRidudiv);
        world.Save(battle);
        world.Save(Battles.RecordingOf(world, battle, visitor, own));
        return BattleFaults.Of(Battles.Whole(world, battle)) == null ? battle : null;
    }

    private static void End(Player player, OvBattle battle, bool counts, BattleVerdict verdict)
    {
        battle.OutcomeType = battle.ServerOutcomeType = battle.ClientOutcomeType = verdict.Outcome;
        battle.BattleEndFrame = battle.ClientEndFrame = verdict.EndFrame;
        battle.BattleEndDate = battle.BattleDate.AddSeconds(verdict.EndFrame / Battles.FramesASecond);
        player.World.Save(battle);
        Booking.Defend(player, battle, counts);
    }

    private static int HourOf(DateTime moment) => (int)(moment - Turn.Origin).TotalHours;
}
