using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>
/// What a player's decisions are worth: the same fights, once with a captain who commands and once with one who only watches. The
/// player's weapons have the orders that a new room comes with; the enemy has its own.
/// </summary>
public sealed class CaptainTrial
{
    /// <summary>Between two commands a player looks and thinks.</summary>
    private const int LeastFramesApart = 30, MostFramesApart = 120;

    private readonly Bout[] bouts;

    public CaptainTrial(Fights fights, int level, int rounds, IReadOnlyList<ReadyShip>? enemies = null)
    {
        Ships = [.. fights.Opponents(level)];
        (ReadyShip Own, ReadyShip Enemy, int Seed)[] plan =
        [
            .. from own in Ships
            from enemy in enemies ?? Ships
            where enemy != own
            from seed in Enumerable.Range(1, rounds)
            select (own, enemy, seed),
        ];
        bouts =
        [
            .. plan.AsParallel().AsOrdered().Select(bout => new Bout(bout.Own, bout.Enemy,
                IsWon(fights, bout.Own, bout.Enemy, bout.Seed, commands: false),
                IsWon(fights, bout.Own, bout.Enemy, bout.Seed, commands: true))),
        ];
    }

    public IReadOnlyList<ReadyShip> Ships { get; }

    /// <summary>The part of the fights that is won: by all, by a ship, or by it against one other.</summary>
    public (double Watching, double Commanding) Wins(ReadyShip? own = null, ReadyShip? enemy = null)
    {
        Bout[] meant = [.. bouts.Where(bout => (own == null || bout.Own == own) && (enemy == null || bout.Enemy == enemy))];
        return (meant.Average(static bout => bout.Watching ? 1.0 : 0), meant.Average(static bout => bout.Commanding ? 1.0 : 0));
    }

    private static bool IsWon(Fights fights, ReadyShip own, ReadyShip enemy, int seed, bool commands)
    {
        OvBattle battle = fights.Between(own, enemy, seed);
        battle.AttackingShipXml = Fights.Change(battle.AttackingShipXml, static ship =>
        {
            foreach (OvBattleRoom weapon in ship.OvBattleRooms.Where(static room => room.RoomDesign!.HasFlag(RoomFlags.RequireTarget)))
                Fights.Instruct(weapon.RoomActions, weapon.RoomId, FirstOrders.Of(weapon.RoomDesign!));
        });
        BattleFrameController course = fights.Begin(battle);
        SensibleCaptain captain = new(course, course.attackingShipEntity!);
        Random pace = new(seed);
        while (course.battleRunning)
        {
            course.RunTo(course.currentFrame + pace.Next(LeastFramesApart, MostFramesApart));
            if (commands && course.battleRunning) captain.Think();
        }
        return course.Outcome == OutcomeType.AttackerWon;
    }

    private sealed record Bout(ReadyShip Own, ReadyShip Enemy, bool Watching, bool Commanding);
}
