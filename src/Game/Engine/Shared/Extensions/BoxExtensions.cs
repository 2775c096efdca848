/*
 * Sets one edge margin of a box at a time and returns the box for the next call, or finds its
 * middle in root space.
 */
namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>Margins of boxes, and where their middle is.</summary>
public static partial class BoxExtensions
{
    // Margins count inward and can be chained.
    public static Box Left(this Box rectangle, float x)
    {
        rectangle.LowerLeft = rectangle.LowerLeft with { X = x };
        return rectangle;
    }

    public static Box Right(this Box rectangle, float x)
    {
        // The sign is flipped so that a positive margin moves the edge inward: Right(10) stores X
        // = -10.
        rectangle.UpperRight = rectangle.UpperRight with { X = -x };
        return rectangle;
    }

    public static Box Bottom(this Box rectangle, float y)
    {
        rectangle.LowerLeft = rectangle.LowerLeft with { Y = y };
        return rectangle;
    }

    public static Box Top(this Box rectangle, float y)
    {
        rectangle.UpperRight = rectangle.UpperRight with { Y = -y };
        return rectangle;
    }

    /// <summary>
    /// Pivot (0, 0) and size (200, 100) give the offset (100, 50), which ToRoot then transforms.
    /// </summary>
    public static Vector2 GetWorldCenter(this Box rectangle) =>
        Vector2.Transform((new Vector2(0.5f) - rectangle.Pivot) * rectangle.Size, rectangle.ToRoot);
}
