/*
 * Folds what decides a quad's look into one 64-bit number, mixing in one value after another
 * through Changes.Mix.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Orvane.Desktop;

internal enum QuadShader { Plain, Even, Effect, Shape }

/// <summary>What a quad is drawn with.</summary>
internal readonly record struct QuadLook(uint Texture, QuadShader Shader, Stencil Stencil)
{
    /// <summary>One number for all that decides how a quad looks.</summary>
    public ulong Sum(ReadOnlySpan<Vertex> corners, float time)
    {
        // Each pair fills one 64-bit number, the first in the upper half: texture 5 with Shape,
        // which is 3, gives 0x500000003.
        ulong sum = Changes.Mix((ulong)Texture << 32 | (uint)Shader, (ulong)Stencil.Use << 32 | (uint)Stencil.Number);
        // A still effect leaves the time out, or its sum would change with the clock though
        // nothing else did.
        if (Shader == QuadShader.Effect && corners[0].Effect.Moves) sum = Changes.Mix(sum, BitConverter.SingleToUInt32Bits(time));
        foreach (ref readonly Vertex corner in corners)
        {
            sum = Changes.Mix(sum, Unsafe.BitCast<Vector2, ulong>(corner.At));
            sum = Changes.Mix(sum, Unsafe.BitCast<Vector2, ulong>(corner.Source));
            sum = Changes.Mix(sum, corner.Color);
        }
        // Even and Effect go on to mix in the effect values.
        if (Shader is QuadShader.Plain or QuadShader.Shape) return sum;
        // All corners have the same.
        foreach (ulong part in MemoryMarshal.Cast<VertexEffect, ulong>(new(in corners[0].Effect))) sum = Changes.Mix(sum, part);
        return sum;
    }
}
