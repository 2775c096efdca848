/*
 * Makes a repeatable number from its arguments alone: seed 10, frame 2 and count 0 give 257, which
 * Reduce then fits to mod. Overflow wraps.
 */
namespace Orvane.Game.Battle.Simulation;

public static partial class BattleRandom
{
    public static int Linear(int seed, int frame, int mod, int count) => unchecked(Reduce(123 * frame + seed + count + 1, mod));
}
