using System.Globalization;

namespace Orvane.Model.Shared.Wire;

/// <summary>
/// Numbers out of texts, always with a point and whatever the device speaks, but for <see cref="Int32Parse"/>. What isn't a number is an
/// exception.
/// </summary>
public static class SafeParse
{
    public static int IntParse(string s) => int.Parse(s, CultureInfo.InvariantCulture);

    /// <summary>A number as the player's own system writes it.</summary>
    public static int Int32Parse(string s) => int.Parse(s, CultureInfo.CurrentCulture);

    /// <summary>Hexadecimal digits without a prefix.</summary>
    public static uint UInt32Parse(string s) => uint.Parse(s, NumberStyles.HexNumber, CultureInfo.InvariantCulture);

    public static float FloatParse(string s) => float.Parse(s, NumberStyles.Float, CultureInfo.InvariantCulture);

    public static double DoubleParse(string s) => double.Parse(s, NumberStyles.Float, CultureInfo.InvariantCulture);
}
