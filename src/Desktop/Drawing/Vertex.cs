using System.Numerics;
using System.Runtime.InteropServices;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>A corner as the shaders get it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
internal struct Vertex
{
    public Vector2 At;

    /// <summary>The point of the texture, in shares of its size.</summary>
    public Vector2 Source;

    /// <summary>Multiplied by its opacity.</summary>
    public uint Color;

    /// <summary>Travels with each sprite, so that sprites with different values can be drawn together.</summary>
    public VertexEffect Effect;

    /// <summary>Light has no opacity: it covers nothing, but is added.</summary>
    public static uint Pack(in Color color, bool isLight)
    {
        float alpha = Math.Clamp(color.A, 0, 1) * 255;
        return Byte(color.R * alpha) | Byte(color.G * alpha) << 8 | Byte(color.B * alpha) << 16 | (isLight ? 0 : Byte(alpha) << 24);
    }

    /// <summary>Keeps the picture's neighbors in the texture from showing at its rim.</summary>
    public static void KeepWithin(Span<Vertex> corners)
    {
        Vector2 low = corners[0].Source;
        Vector2 high = low;
        foreach (ref Vertex corner in corners)
        {
            low = Vector2.Min(low, corner.Source);
            high = Vector2.Max(high, corner.Source);
        }
        VertexEffect bounds = new(low, high);
        foreach (ref Vertex corner in corners) corner.Effect = bounds;
    }

    public static Vertex Between(in Vertex a, in Vertex b, float share) => new()
    {
        At = Vector2.Lerp(a.At, b.At, share),
        Source = Vector2.Lerp(a.Source, b.Source, share),
        Color = a.Color == b.Color ? a.Color : Mix(a.Color, b.Color, share),
        Effect = a.Effect,
    };

    private static uint Mix(uint a, uint b, float share)
    {
        uint mixed = 0;
        for (int shift = 0; shift < 32; shift += 8) mixed |= Byte(float.Lerp(a >> shift & 255, b >> shift & 255, share)) << shift;
        return mixed;
    }

    private static uint Byte(float value) => (uint)Math.Clamp(value + 0.5f, 0, 255);
}
