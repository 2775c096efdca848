using System.Runtime.InteropServices;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// A picture in memory, ready for the shaders: the colors are multiplied by their opacity. It is only needed on its way to the
/// graphics card, and too large to wait for a collection of garbage: whoever holds it disposes of it.
/// </summary>
internal sealed unsafe class Picture : IDisposable
{
    private uint* pixels;

    private Picture(int width, int height)
    {
        Width = width;
        Height = height;
        pixels = (uint*)NativeMemory.Alloc((nuint)(width * height), sizeof(uint));
    }

    public int Width { get; }
    public int Height { get; }
    public Span<uint> Pixels => new(pixels, Width * Height);

    /// <summary>Where there is something to see, if the rest is worth leaving out.</summary>
    public Rect[]? Visible { get; private set; }

    /// <summary>What nobody can see through; null when there is nothing like that, or the picture is a page with many.</summary>
    public OpaqueParts? Opaque { get; private set; }

    public static Picture Of(Texture made) => Of(MemoryMarshal.Cast<byte, uint>(made.Pixels), made.Width, made.Height);

    public static Picture Of(ReadOnlySpan<uint> source, int width, int height)
    {
        Picture picture = new(width, height);
        source.CopyTo(picture.Pixels);
        Multiply(picture.Pixels);
        return picture;
    }

    public static Picture Cut(ReadOnlySpan<uint> source, int width, in Rect part)
    {
        Picture picture = new((int)part.Width, (int)part.Height);
        int first = (int)part.Y * width + (int)part.X;
        for (int row = 0; row < picture.Height; row++)
            source.Slice(first + row * width, picture.Width).CopyTo(picture.Pixels[(row * picture.Width)..]);
        Multiply(picture.Pixels);
        if (picture.Pixels.Length >= Textures.LargePixels) picture.Visible = VisibleParts.In(picture);
        picture.Opaque = OpaqueParts.In(picture);
        return picture;
    }

    /// <summary>There is an area, and nothing to see in it.</summary>
    public bool IsHollowIn(in Rect area)
    {
        if (area.IsEmpty) return false;
        for (int y = (int)area.Y; y < (int)area.Top; y++)
            if (Pixels.Slice(y * Width + (int)area.X, (int)area.Width).ContainsAnyExcept(0u)) return false;
        return true;
    }

    public void Dispose()
    {
        NativeMemory.Free(pixels);
        pixels = null;
    }

    private static void Multiply(Span<uint> pixels)
    {
        foreach (ref uint pixel in pixels)
        {
            uint alpha = pixel >> 24;
            if (alpha == 255) continue;
            uint outer = (pixel & 0xff00ff) * alpha + 0x800080;
            uint middle = (pixel >> 8 & 0xff) * alpha + 0x80;
            pixel = alpha << 24 | (outer + (outer >> 8 & 0xff00ff)) >> 8 & 0xff00ff | (middle + (middle >> 8)) & 0xff00;
        }
    }
}
