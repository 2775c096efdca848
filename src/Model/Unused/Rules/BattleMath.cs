namespace Orvane.Model.Rules;

public static partial class BattleMath
{
    /// <summary>Rounds in single precision, whose results differ.</summary>
    public static float Round(float value) => value > MathF.Floor(value) + 0.49999f ? MathF.Ceiling(value) : MathF.Floor(value);
}
