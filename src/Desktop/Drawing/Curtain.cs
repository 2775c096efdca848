using System.Numerics;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>A picture on the screen that hides what lies behind it, where it is opaque.</summary>
internal readonly struct Curtain
{
    private readonly OpaqueParts opaque;
    private readonly Vector2 origin, scale, margin;

    /// <param name="source">What is shown of the picture, in its own pixels.</param>
    /// <param name="start">Where its upper left corner lies on the screen, and where the one across from it. It may be mirrored.</param>
    public Curtain(OpaqueParts opaque, in Rect source, Vector2 start, Vector2 end)
    {
        this.opaque = opaque;
        scale = source.Size / (end - start);
        origin = new Vector2(source.X, source.Y) - start * scale;
        // Pictures are drawn on whole pixels, so up to half a one beside their place.
        margin = Vector2.Abs(scale);
    }

    public bool Hides(in Rect area)
    {
        Vector2 a = origin + new Vector2(area.X, area.Y) * scale;
        Vector2 b = origin + new Vector2(area.Right, area.Top) * scale;
        Vector2 low = Vector2.Min(a, b) - margin;
        Vector2 size = Vector2.Abs(b - a) + 2 * margin;
        return opaque.Have(new(low.X, low.Y, size.X, size.Y));
    }
}
