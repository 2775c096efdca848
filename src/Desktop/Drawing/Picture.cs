using System.Runtime.InteropServices;
using Orvane.Runtime;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>A picture in memory, ready for the shaders: the colours are multiplied by their opacity.</summary>
internal sealed record Picture(int Width, int Height, uint[] Pixels)
{
    /// <summary>Where there is something to see, if the rest is worth leaving out.</summary>
    public Rect[]? Visible { get; private init; }

    /// <summary>Any thread may do this.</summary>
    public static unsafe Picture Read(IFiles files, string path)
    {
        Raylib_cs.Image image = Raylib.LoadImageFromMemory(Path.GetExtension(path), files.Read(path));
        if (image.Data == null) throw new InvalidDataException("this is no picture");
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        Picture picture = new(image.Width, image.Height, new Span<uint>(image.Data, image.Width * image.Height).ToArray());
        Raylib.UnloadImage(image);
        Multiply(picture.Pixels);
        return picture;
    }

    public static Picture Read(Texture made)
    {
        uint[] pixels = MemoryMarshal.Cast<byte, uint>(made.Pixels).ToArray();
        Multiply(pixels);
        return new(made.Width, made.Height, pixels);
    }

    public Picture Cut(in Rect part)
    {
        int x = (int)part.X;
        int y = (int)part.Y;
        int width = (int)part.Width;
        int height = (int)part.Height;
        uint[] pixels = new uint[width * height];
        for (int row = 0; row < height; row++) Pixels.AsSpan((y + row) * Width + x, width).CopyTo(pixels.AsSpan(row * width));
        Picture cut = new(width, height, pixels);
        return cut with { Visible = VisibleParts.In(cut) };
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
