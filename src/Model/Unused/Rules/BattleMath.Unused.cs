namespace Orvane.Model.Rules;

public static partial class BattleMath
{
    /// <summary>The angle of a cosine from −1 to 1.</summary>
    public static double Acos(double cosine) => 2 * Atan2(Math.Sqrt(1 - cosine), Math.Sqrt(1 + cosine));

    /// <summary>Rounds in single precision, whose results differ.</summary>
    public static float Round(float value) => value > MathF.Floor(value) + 0.49999f ? MathF.Ceiling(value) : MathF.Floor(value);
}
