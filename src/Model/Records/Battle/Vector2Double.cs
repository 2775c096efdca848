using System.Globalization;
using System.Numerics;
using Orvane.Model.Rules;

namespace Orvane.Model.Records.Battle;

/// <summary>
/// A position or a way in a battle. Some operations round a length to single precision in between: these roundings decide
/// where things stand, so they are part of a battle's result.
/// </summary>
public readonly partial record struct Vector2Double(double x, double y)
{
    /// <summary>A shorter vector has no direction.</summary>
    private const double MinLength = 0.00001f;

    public static readonly Vector2Double zero;

    public Vector2Double(Vector2 vector) : this(vector.X, vector.Y) { }

    public Vector2Double(Vector3 vector) : this(vector.X, vector.Y) { }

    public double this[int index] =>
        index switch { 0 => x, 1 => y, _ => throw new ArgumentOutOfRangeException(nameof(index), "Invalid Vector2 index!") };

    public double magnitude => (float)Math.Sqrt((x * x) + (y * y));

    public float sqrMagnitude => (float)((x * x) + (y * y));

    public Vector2Double normalized => magnitude > MinLength ? new(x / magnitude, y / magnitude) : zero;

    public static Vector2Double operator +(Vector2Double a, Vector2Double b) => new(a.x + b.x, a.y + b.y);

    public static Vector2Double operator -(Vector2Double a, Vector2Double b) => new(a.x - b.x, a.y - b.y);

    public static Vector2Double operator *(Vector2Double a, double d) => new(a.x * d, a.y * d);

    public static Vector2Double operator *(double d, Vector2Double a) => a * d;

    public static Vector2Double operator /(Vector2Double a, Vector2Double b) => new(a.x / b.x, a.y / b.y);

    public static Vector2Double operator /(Vector2Double a, double d) => new(a.x / d, a.y / d);

    /// <summary>The vector is divided here, too.</summary>
    public static Vector2Double operator /(double d, Vector2Double a) => a / d;

    public static double Distance(Vector2Double a, Vector2Double b) => Math.Sqrt(((a.x - b.x) * (a.x - b.x)) + ((a.y - b.y) * (a.y - b.y)));

    /// <summary>In single precision, as all distances that decide where somebody stops or what is hit.</summary>
    public static float RoundedDistance(Vector2Double a, Vector2Double b)
    {
        float dx = (float)a.x - (float)b.x;
        float dy = (float)a.y - (float)b.y;
        return MathF.Sqrt(dx * dx + dy * dy);
    }

    public static float Dot(Vector2Double lhs, Vector2Double rhs) => (float)((lhs.x * rhs.x) + (lhs.y * rhs.y));

    public static Vector2Double GetPositionOffsetByAngle(Vector2Double originalPosition, float angleInDegrees, float distance)
    {
        float radians = angleInDegrees * 0.017453292f;
        return originalPosition + new Vector2Double((float)BattleMath.Cos(radians) * distance, (float)BattleMath.Sin(radians) * distance);
    }

    /// <summary>The target itself when it lies within the step; a negative step moves away from it.</summary>
    public static Vector2Double MoveTowards(Vector2Double current, Vector2Double target, double maxDistanceDelta)
    {
        double dx = target.x - current.x;
        double dy = target.y - current.y;
        double square = (dx * dx) + (dy * dy);
        if (square == 0 || (maxDistanceDelta >= 0 && square <= maxDistanceDelta * maxDistanceDelta)) return target;

        double length = (float)Math.Sqrt(square);
        return new(current.x + (dx / length * maxDistanceDelta), current.y + (dy / length * maxDistanceDelta));
    }

    /// <summary>A step of that length in this direction.</summary>
    public Vector2Double Step(double length)
    {
        double angle = BattleMath.Atan2(Math.Abs(y), Math.Abs(x));
        return new(BattleMath.Cos(angle) * length * (x < 0 ? -1 : 1), BattleMath.Sin(angle) * length * (y < 0 ? -1 : 1));
    }

    public Vector2 ConvertToVector2() => new((float)x, (float)y);

    /// <summary>A record would tell its direction too, and the direction of that, without end.</summary>
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"({x}, {y})");
}
