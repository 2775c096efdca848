/*
 * Adds the angle between two vectors and a conversion to single precision.
 */
using System.Numerics;
using Orvane.Model.Rules;

namespace Orvane.Model.Records.Battle;

public readonly partial record struct Vector2Double
{
    /// <summary>In degrees.</summary>
    public static float Angle(Vector2Double from, Vector2Double to)
    {
        float lengths = (float)Math.Sqrt((double)from.sqrMagnitude * to.sqrMagnitude);
        // A vector of length 0 has no direction; returning here avoids a division by zero.
        if (lengths < 1e-15f) return 0;
        // Rounding can push the quotient just past 1, where Acos would take the root of a negative
        // number. Example: (1,0) and (0,1) give 0, hence 90 degrees.
        return (float)BattleMath.Acos(Math.Clamp(Dot(from, to) / lengths, -1f, 1f)) * 57.29578f;
    }

    public Vector3 ConvertToVector3() => new((float)x, (float)y, 0);
}
