using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Desktop;

/// <summary>A corner as the shaders get it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
internal struct Vertex
{
    public Vector2 At;

    /// <summary>In shares of the texture.</summary>
    public Vector2 Source;

    /// <summary>Multiplied by its opacity.</summary>
    public uint Color;

    /// <summary>Travels with each sprite, so that sprites with different values can be drawn together.</summary>
    public VertexEffect Effect;
}
