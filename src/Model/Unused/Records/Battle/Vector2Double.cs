/*
 * Converts to a Vector3 in single precision, with z at 0.
 */
using System.Numerics;

namespace Orvane.Model.Records.Battle;

public readonly partial record struct Vector2Double
{
    public Vector3 ConvertToVector3() => new((float)x, (float)y, 0);
}
