namespace Orvane.Model.Records.Galaxy;

/// <summary>A place on the way through a ship or the galaxy.</summary>
public sealed partial class Point : OvObject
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
}
