namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// Numbers worked out from a battle's seed and frame. All sums wrap, and a result has the sign of what was reduced: for large
/// seeds it can be negative, so a place in a list goes through <see cref="Place"/>.
/// </summary>
public static partial class BattleRandom
{
    /// <summary>
    /// Nearer to a whole number than this, the platform's power function can't be trusted to fall on the right side of it.
    /// </summary>
    private const double Doubt = 1e-5;

    private static readonly BigInteger factorToTheTenth = BigInteger.Pow(123, 10);

    public static int Power(int seed, int frame, int mod, int id, int index) =>
        unchecked(Reduce(Curve(frame + index + seed) + id + seed, mod));

    public static int Product(int seed, int frame, int mod, int count) => unchecked(Reduce((frame + seed) * (seed + count + 1), mod));

    /// <summary>A number as a place in a list of that many.</summary>
    public static int Place(int number, int count) => (number % count + count) % count;

    private static int Reduce(int number, int mod) => mod switch
    {
        0 => number,
        -1 => 0,
        _ => number % mod,
    };

    /// <summary>123 · x^1.1 without its fraction: 0 below 0, and the largest integer where it would be more.</summary>
    private static int Curve(int x)
    {
        if (x <= 0) return 0;
        double value = Math.Pow(x, 1.1) * 123;
        if (value > int.MaxValue) return int.MaxValue;
        double nearest = Math.Round(value);
        if (Math.Abs(value - nearest) > Doubt) return (int)value;
        // Platforms differ in the last digits, and here these decide. Whole numbers don't.
        int whole = (int)nearest;
        return BigInteger.Pow(whole, 10) <= factorToTheTenth * BigInteger.Pow(x, 11) ? whole : whole - 1;
    }
}
