/*
 * Copies slices of arrays and turns numbers into whole hundredths. The int overload goes through
 * the double one, while the float one multiplies and rounds by itself.
 */
using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Shared.Extensions;

public static partial class PrimitiveExtensions
{
    public static T[] SubArray<T>(this T[] data, int index, int length) => data.AsSpan(index, length).ToArray();

    public static int ConvertTo3DigitInt(this int value) => ConvertTo3DigitInt((double)value);
    public static int ConvertTo3DigitInt(this float value) => BattleMath.ToInt(BattleMath.Round(value * 100));

    /// <summary>The value in hundredths, as battles count.</summary>
    public static int ConvertTo3DigitInt(this double value) => BattleMath.Hundredths(value);
}
