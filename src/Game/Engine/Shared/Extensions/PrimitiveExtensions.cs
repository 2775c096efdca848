using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>The game's own rounding. Battles depend on it, so nothing else rounds there.</summary>
public static partial class PrimitiveExtensions
{
    public static double RoundToDigits(this double f, int d) => BattleMath.Round(f, d);

    public static int RoundToInt(this double f) => BattleMath.ToInt(BattleMath.Round(f));
}
