using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Orvane.Desktop;

/// <summary>Room for quads on the graphics card.</summary>
internal sealed unsafe class VertexMemory
{
    /// <summary>More than a frame has but for rare ones. The numbers of their corners have 16 bits.</summary>
    public const int MostQuads = 8192;

    private readonly GL gl;
    private readonly uint array, buffer;
    private uint places;

    public VertexMemory(GL gl)
    {
        this.gl = gl;
        array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(MostQuads * 4 * sizeof(Vertex)), null, BufferUsageARB.DynamicDraw);
        // Two triangles for each quad.
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        ushort[] numbers = new ushort[MostQuads * 6];
        for (int i = 0; i < numbers.Length; i++) numbers[i] = (ushort)(i / 6 * 4 + corners[i % 6]);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, numbers, BufferUsageARB.StaticDraw);
        Describe(2, VertexAttribPointerType.Float, isShare: false, Marshal.OffsetOf<Vertex>(nameof(Vertex.At)));
        Describe(2, VertexAttribPointerType.Float, isShare: false, Marshal.OffsetOf<Vertex>(nameof(Vertex.Source)));
        Describe(4, VertexAttribPointerType.UnsignedByte, isShare: true, Marshal.OffsetOf<Vertex>(nameof(Vertex.Color)));
        nint effect = Marshal.OffsetOf<Vertex>(nameof(Vertex.Effect));
        VertexEffect.Describe((size, type, isShare, field) =>
            Describe(size, type, isShare, effect + Marshal.OffsetOf<VertexEffect>(field)));
    }

    /// <summary>Takes quads over, behind others, and gets ready to draw them.</summary>
    public void Fill(ReadOnlySpan<Vertex> vertices, int place)
    {
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferSubData(BufferTargetARB.ArrayBuffer, place * sizeof(Vertex), vertices);
    }

    private void Describe(int size, VertexAttribPointerType type, bool isShare, nint offset)
    {
        gl.VertexAttribPointer(places, size, type, isShare, (uint)sizeof(Vertex), (void*)offset);
        gl.EnableVertexAttribArray(places++);
    }
}
