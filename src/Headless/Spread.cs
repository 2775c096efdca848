using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>How the ready-made opponents of a level do against each other, each pair as often from either side.</summary>
public sealed class Spread
{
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

    private static Bout Fight(Fights fights, ReadyShip attacker, ReadyShip defender, int seed)
    {
        BattleFrameController course = fights.Begin(fights.Between(attacker, defender, seed));
        course.RunTo(int.MaxValue);
        return new(attacker, defender, course.Outcome, course.EndFrame);
    }

    private sealed record Bout(ReadyShip Attacker, ReadyShip Defender, OutcomeType Outcome, int Frames)
    {
        public ReadyShip? Winner => Outcome switch { OutcomeType.AttackerWon => Attacker, OutcomeType.DefenderWon => Defender, _ => null };

        public bool Has(ReadyShip ship) => ship == Attacker || ship == Defender;
    }
}
