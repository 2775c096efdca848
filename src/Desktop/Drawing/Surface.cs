using System.Numerics;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// Where a picture lies on the graphics card: in which texture, what to take off a place in the picture, and which share
/// of the texture one of its pixels is.
/// </summary>
internal readonly record struct Surface(uint Texture, Vector2 Origin, Vector2 Texel)
{
    public Vector2 Find(Vector2 pixel) => (pixel - Origin) * Texel;

    /// <summary>The same with places in another picture, a part of which this one covers.</summary>
    public Surface Over(in Rect part, Vector2 size)
    {
        Vector2 scale = size / part.Size;
        return this with { Origin = new Vector2(part.X, part.Y) + Origin / scale, Texel = Texel * scale };
    }
}
