using System.Runtime.InteropServices;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>Room for quads on the graphics card.</summary>
internal sealed unsafe class VertexMemory
{
    /// <summary>More than a frame has but for rare ones. The numbers of their corners have 16 bits.</summary>
    public const int MostQuads = 8192;

    private readonly uint array = Rlgl.LoadVertexArray();
    private readonly uint buffer;
    private uint places;

    public VertexMemory()
    {
        const int Float = 0x1406, Byte = 0x1401;
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, MostQuads * 4 * sizeof(Vertex), true);
        // Two triangles for each quad.
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        ushort[] numbers = new ushort[MostQuads * 6];
        for (int i = 0; i < numbers.Length; i++) numbers[i] = (ushort)(i / 6 * 4 + corners[i % 6]);
        fixed (ushort* first = numbers) _ = Rlgl.LoadVertexBufferElement(first, numbers.Length * sizeof(ushort), false);
        Describe(2, Float, isShare: false, Marshal.OffsetOf<Vertex>(nameof(Vertex.At)));
        Describe(2, Float, isShare: false, Marshal.OffsetOf<Vertex>(nameof(Vertex.Source)));
        Describe(4, Byte, isShare: true, Marshal.OffsetOf<Vertex>(nameof(Vertex.Color)));
        nint effect = Marshal.OffsetOf<Vertex>(nameof(Vertex.Effect));
        VertexEffect.Describe((size, type, isShare, field) =>
            Describe(size, type, isShare, effect + Marshal.OffsetOf<VertexEffect>(field)));
        Rlgl.DisableVertexArray();
    }

    /// <summary>Takes quads over, behind others, and gets ready to draw them.</summary>
    public void Fill(ReadOnlySpan<Vertex> vertices, int place)
    {
        Rlgl.EnableVertexArray(array);
        fixed (Vertex* first = vertices) Rlgl.UpdateVertexBuffer(buffer, first, vertices.Length * sizeof(Vertex), place * sizeof(Vertex));
    }

    private void Describe(int size, int type, bool isShare, nint offset)
    {
        Rlgl.SetVertexAttribute(places, size, type, isShare, sizeof(Vertex), (int)offset);
        Rlgl.EnableVertexAttribute(places++);
    }
}
