namespace Orvane.Model.Rules;

/// <summary>
/// Arithmetic that must come out the same on every machine. The platform's own
/// functions differ in the last digits, and one digit can decide a battle.
/// </summary>
public static partial class BattleMath
{
    /// <summary>Battles are computed in steps of this length, however often they are drawn.</summary>
    public const int FramesPerSecond = 40;

    private const double QuarterTurn = 1.5707963267948966;

    /// <summary>What <see cref="QuarterTurn"/> leaves out of the true value.</summary>
    private const double QuarterTurnRest = 6.123233995736766e-17;

    /// <summary>Cuts off the fraction. What no integer can hold becomes the lowest one.</summary>
    public static int ToInt(double value) => value is > int.MinValue - 1.0 and < int.MaxValue + 1.0 ? (int)value : int.MinValue;

    /// <summary>
    /// Rounds likewise, but what is only too large or too small becomes the
    /// nearest integer, and what is no number 0. Infinity stays the lowest.
    /// </summary>
    public static int Saturate(double value) =>
        double.IsPositiveInfinity(value) ? int.MinValue : value >= int.MaxValue ? int.MaxValue : value <= int.MinValue ? int.MinValue
        : double.IsNaN(value) ? 0 : (int)value;

    /// <summary>Up from a little below the half, also for negative values.</summary>
    public static double Round(double value) => value > Math.Floor(value) + 0.49999 ? Math.Ceiling(value) : Math.Floor(value);

    /// <summary>Rounds to that many decimals.</summary>
    public static double Round(double value, int digits)
    {
        double factor = 1;
        for (int i = 0; i < digits; i++) factor *= 10;
        return Round(value * factor) / factor;
    }

    /// <summary>Rounds to that many parts of 1, halves away from zero.</summary>
    public static double RoundAway(double value, double parts)
    {
        if (Math.Abs(value) >= 1e16) return value;
        double scaled = value * parts;
        double whole = Math.Truncate(scaled);
        if (Math.Abs(scaled - whole) >= 0.5) whole += Math.Sign(scaled);
        return whole / parts;
    }

    /// <summary>Hundredths, in which battles count hit points, attack and repair.</summary>
    public static int Hundredths(double value) => ToInt(Round(value * 100));

    public static double Sin(double radians) => SineFrom(radians, 0);

    public static double Cos(double radians) => SineFrom(radians, 1);

    public static double Atan2(double y, double x)
    {
        double rise = Math.Abs(y);
        double run = Math.Abs(x);
        if (rise == 0 && run == 0) return 0;
        double angle = rise <= run ? Atan(rise / run) : QuarterTurn - Atan(run / rise);
        if (x < 0) angle = (2 * QuarterTurn) - angle;
        return y < 0 ? -angle : angle;
    }

    private static double SineFrom(double radians, int quarters)
    {
        double turns = Math.Round(radians / QuarterTurn);
        double rest = radians - (turns * QuarterTurn) - (turns * QuarterTurnRest);
        return unchecked((long)turns + quarters & 3) switch
        {
            0 => ShortSine(rest),
            1 => ShortCosine(rest),
            2 => -ShortSine(rest),
            _ => -ShortCosine(rest),
        };
    }

    /// <summary>The sine by its series, for up to an eighth of a turn.</summary>
    private static double ShortSine(double x)
    {
        double square = x * x;
        double sum = 1.0;
        for (int i = 18; i > 0; i -= 2) sum = 1 - (sum * square / (i * (i + 1)));
        return x * sum;
    }

    private static double ShortCosine(double x)
    {
        double square = x * x;
        double sum = 1.0;
        for (int i = 18; i > 0; i -= 2) sum = 1 - (sum * square / (i * (i - 1)));
        return sum;
    }

    /// <summary>The angle of a slope from 0 to 1. Halving it twice makes the series short.</summary>
    private static double Atan(double slope)
    {
        for (int i = 0; i < 2; i++) slope /= 1 + Math.Sqrt(1 + (slope * slope));
        double square = slope * slope;
        double sum = 0.0;
        for (int i = 25; i > 0; i -= 2) sum = (1.0 / i) - (sum * square);
        return 4 * slope * sum;
    }
}
