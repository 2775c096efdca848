using System.Numerics;
using System.Runtime.InteropServices;
using Orvane.Runtime;
using Silk.NET.OpenGL;

namespace Orvane.Desktop;

/// <summary>
/// Quads in the order in which the graphics card is to draw them. Those that follow each other with one texture and one shader cost one
/// call.
/// </summary>
internal sealed unsafe class Batch(GL gl)
{
    private readonly ShaderProgram[] shaders =
        [new(gl, "corner.vert", "plain.frag"), new(gl, "even.vert", "even.frag"), new(gl, "effect.vert", "effect.frag"),
            new(gl, "corner.vert", "shape.frag")];

    // In turn, because the card may still be drawing from the last one.
    private readonly VertexMemory[] memories = [new(gl), new(gl)];
    private readonly List<Vertex> vertices = [];
    private readonly List<Run> runs = [];
    private int memory, filled;

    /// <summary>How many quads were added since the last ones were drawn.</summary>
    public int Count => vertices.Count / 4;

    public void Add(QuadLook look, ReadOnlySpan<Vertex> corners)
    {
        int number = Count;
        vertices.AddRange(corners);
        QuadLook? last = runs.Count == 0 ? null : runs[^1].Look;
        // With whole pixels it looks the same either way, and another call costs more than the work for each pixel.
        if (look.Shader == QuadShader.Plain && last == look with { Shader = QuadShader.Even })
            Vertex.KeepWithin(CollectionsMarshal.AsSpan(vertices)[^4..]);
        else if (last != look) runs.Add(new(look, number));
    }

    /// <summary>Draws what was added.</summary>
    public void Draw(Vector2 screen, float time)
    {
        int count = Count;
        if (filled + count > VertexMemory.MostQuads)
        {
            memory = (memory + 1) % memories.Length;
            filled = 0;
        }
        memories[memory].Fill(CollectionsMarshal.AsSpan(vertices), filled * 4);
        Stencil stencil = default;
        bool isClear = false;
        for (int i = 0; i < runs.Count; i++)
        {
            (QuadLook look, int first) = runs[i];
            if (look.Stencil != stencil)
            {
                if (!isClear) gl.Clear(ClearBufferMask.StencilBufferBit);
                isClear = true;
                stencil = look.Stencil;
                stencil.Apply(gl);
            }
            if (i == 0 || look.Shader != runs[i - 1].Look.Shader) shaders[(int)look.Shader].Use(screen, time);
            gl.BindTexture(TextureTarget.Texture2D, look.Texture);
            int end = i + 1 < runs.Count ? runs[i + 1].First : count;
            gl.DrawElements(PrimitiveType.Triangles, (uint)(end - first) * 6, DrawElementsType.UnsignedShort,
                (void*)((filled + first) * 6 * sizeof(ushort)));
        }
        if (stencil != default) default(Stencil).Apply(gl);
        filled += count;
        vertices.Clear();
        runs.Clear();
    }

    private readonly record struct Run(QuadLook Look, int First);
}
