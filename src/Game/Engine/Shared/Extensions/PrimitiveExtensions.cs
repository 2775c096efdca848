using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>The game's own rounding. Battles depend on it, so nothing else rounds there.</summary>
public static partial class PrimitiveExtensions
{
    public static double RoundToDigits(this double f, int d) => BattleMath.Round(f, d);

    public static int RoundToInt(this double f) => BattleMath.ToInt(BattleMath.Round(f));

    /// <summary>In hundredths, as battles count.</summary>
    public static int ConvertTo3DigitInt(this double value) => BattleMath.Hundredths(value);

    public static int ConvertTo3DigitInt(this int value) => ConvertTo3DigitInt((double)value);
    public static int ConvertTo3DigitInt(this float value) => BattleMath.ToInt(BattleMath.Round(value * 100));
}
