/*
 * Works out the direction from p1 to p2, first in radians, then in degrees; swapping the points
 * reverses it.
 */
using Orvane.Model.Rules;

namespace Orvane.Model.Records.Galaxy;

public sealed partial class Point
{
    public static double GetRadianOfLineBetweenTwoPoints(Point p1, Point p2) => BattleMath.Atan2(p2.Y - p1.Y, p2.X - p1.X);

    public static double GetAngleOfLineBetweenTwoPoints(Point p1, Point p2) => GetRadianOfLineBetweenTwoPoints(p1, p2) * 57.29577951308232;
}
