using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Made-up captains come for the arena that a player holds, while the player is away. Who comes, and when, follows from the date; how it
/// goes, from their ship and the one that the player has chosen to defend them.
/// </summary>
internal static class Challengers
{
    private const int HoursBetween = 8, MinutesAnHour = 60;

    /// <summary>The battles that wait to be fought, oldest first.</summary>
    public static List<OvBattle> Since(Player player, DateTime lastSeen)
    {
        List<OvBattle> battles = [];
        if (!player.World.IsRegional || Ladder.StayOf(player, lastSeen) is not { } stay) return battles;
        DateTime end = stay.End < player.Now ? stay.End : player.Now;
        for (int turn = TurnOf(lastSeen); turn <= TurnOf(end); turn++)
        {
            DateTime moment = Turn.Origin.AddHours(turn * HoursBetween)
                .AddMinutes(Almanac.Draw(HoursBetween * MinutesAnHour, player.Id, turn));
            if (moment > lastSeen && moment < end && Begin(player, stay.ArenaId, turn, moment) is { } battle) battles.Add(battle);
        }
        return battles;
    }

    private static int TurnOf(DateTime moment) => (int)(moment - Turn.Origin).TotalHours / HoursBetween;

    private static OvBattle? Begin(Player player, int arena, int turn, DateTime moment)
    {
        World world = player.World;
        Fighter visitor = Fighter.AtHome(player, Ladder.CaptainAt(world, arena, turn));
        Fighter own = Fighter.Of(player.SeenIn((int)ChinaLeagueGameType.LeagueGame), isWhole: true);
        OvBattle battle = Battles.Between(world, BattleType.NewLeague, visitor, own, count => Almanac.Draw(count, player.Id, turn, count));
        battle.BattleDate = moment;
        battle.AdventureXml = Ladder.Stakes(0, world.Tables.All<Arena>().Count + 1, arena);
        world.Save(battle);
        world.Save(Battles.RecordingOf(world, battle, visitor, own));
        return BattleFaults.Of(Battles.Whole(world, battle)) == null ? battle : null;
    }
}
