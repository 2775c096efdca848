using Orvane.Model.Rules;

namespace Orvane.Model.Records.Galaxy;

/// <summary>A place on the way through a ship or the galaxy.</summary>
public sealed class Point : OvObject
{
    public Point() { }

    public Point(double x, double y)
    {
        X = x;
        Y = y;
    }

    [Wire] public double X { get; set; }
    [Wire] public double Y { get; set; }
    public int RoomId { get; set; }

    public static double GetRadianOfLineBetweenTwoPoints(Point p1, Point p2) => BattleMath.Atan2(p2.Y - p1.Y, p2.X - p1.X);

    public static double GetAngleOfLineBetweenTwoPoints(Point p1, Point p2) => GetRadianOfLineBetweenTwoPoints(p1, p2) * 57.29577951308232;
}
