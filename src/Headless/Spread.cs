using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.LocalServer;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>How the ready-made opponents of a level do against each other, each pair as often from either side.</summary>
public sealed class Spread
{
    private const double Hopeless = 0.1, Overwhelming = 0.8;

    private const int FramesOfSecond = BattleFrameController.FRAME_SIZE;

    /// <summary>Nobody should stand before a lift for so many seconds.</summary>
    public const int LongWait = 30;

    private readonly Bout[] bouts;

    public Spread(Fights fights, int level, int rounds)
    {
        ReadyShip[] ships = [.. fights.Opponents(level)];
        (ReadyShip Attacker, ReadyShip Defender, int Seed)[] plan =
        [
            .. from attacker in ships
            from defender in ships
            where defender != attacker
            from seed in Enumerable.Range(1, rounds)
            select (attacker, defender, seed),
        ];
        bouts = [.. plan.AsParallel().AsOrdered().Select(bout => Fight(fights, bout.Attacker, bout.Defender, bout.Seed))];
        Ships = ships;
    }

    public IReadOnlyList<ReadyShip> Ships { get; }

    public int MedianFrames => bouts.Select(static bout => bout.Frames).Order().ElementAt(bouts.Length / 2);

    public double Draws => bouts.Average(static bout => bout.Outcome == OutcomeType.Draw ? 1.0 : 0);

    /// <summary>What part of its battles a ship wins, against all or against one.</summary>
    public double Wins(ReadyShip ship, ReadyShip? other = null) =>
        bouts.Where(bout => bout.Has(ship) && (other == null || bout.Has(other))).Average(bout => bout.Winner == ship ? 1.0 : 0);

    /// <summary>Ships that nobody there can beat, or that can beat nobody.</summary>
    public IEnumerable<ReadyShip> Uneven => Ships.Where(ship => Wins(ship) is < Hopeless or > Overwhelming);

    public int Battles => bouts.Length;

    /// <summary>The longest that anybody stood before a lift, in seconds.</summary>
    public int LongestWait => bouts.Max(static bout => bout.LongestWait);

    /// <summary>Weapons that had power, and in all these battles not one shot.</summary>
    public IEnumerable<string> SilentWeapons =>
        bouts.SelectMany(static bout => bout.Powered).Except(bouts.SelectMany(static bout => bout.Fired)).Order(StringComparer.Ordinal);

    private static Bout Fight(Fights fights, ReadyShip attacker, ReadyShip defender, int seed)
    {
        BattleFrameController course = fights.Begin(fights.Between(attacker, defender, seed));
        HashSet<WeaponRoomEntity> powered = [];
        Dictionary<GameEntity, int> waits = [];
        int longest = 0;
        while (course.battleRunning)
        {
            course.RunTo(course.currentFrame + FramesOfSecond);
            foreach (GameEntity room in course.roomObjects)
                if (room is WeaponRoomEntity { AssignedPower: > 0 } weapon) powered.Add(weapon);
            foreach (GameEntity member in course.characterObjects)
            {
                bool waitsNow = member is CharacterBattleEntity { IsAlive: true, isWaitingLift: true };
                waits[member] = waitsNow ? waits.GetValueOrDefault(member) + 1 : 0;
                longest = Math.Max(longest, waits[member]);
            }
        }
        return new(attacker, defender, course.Outcome, course.EndFrame, longest, [.. powered.Select(Name)],
            [.. powered.Where(static weapon => weapon.Room.RoomReport!.activations > 0).Select(Name)]);

        string Name(WeaponRoomEntity weapon) => $"{weapon.ShipBattleEntity!.OvShip!.ShipName}: {weapon.RoomDesign.RoomName} at "
            + $"{weapon.Room.Column},{weapon.Room.Row}";
    }

    private sealed record Bout(ReadyShip Attacker, ReadyShip Defender, OutcomeType Outcome, int Frames, int LongestWait,
        string[] Powered, string[] Fired)
    {
        public ReadyShip? Winner => Outcome switch { OutcomeType.AttackerWon => Attacker, OutcomeType.DefenderWon => Defender, _ => null };

        public bool Has(ReadyShip ship) => ship == Attacker || ship == Defender;
    }
}
