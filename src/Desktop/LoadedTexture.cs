using System.Runtime.InteropServices;
using Orvane.Runtime;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>One texture on its way to the graphics card, and there.</summary>
internal sealed unsafe class LoadedTexture
{
    private readonly Texture source;
    private readonly Task<Raylib_cs.Image> picture;
    private byte[]? ready;
    private int version = -1, rowsDone;

    public LoadedTexture(Texture source, IFiles content)
    {
        this.source = source;
        picture = source.Pixels == null ? Task.Run(() => Decode(source.Files ?? content, source.Path!)) : Task.FromResult(default(Raylib_cs.Image));
    }

    public uint Id { get; private set; }
    public int Width { get; private set; }
    public int Height { get; private set; }
    public double LastUse { get; set; }
    public bool IsTold { get; set; }

    /// <summary>Why there will be no picture.</summary>
    public string? Fault => picture.IsFaulted ? $"{source.Path}: {picture.Exception.InnerException!.Message}" : null;

    public bool CanGo => picture.IsCompletedSuccessfully;

    /// <summary>Brings as much onto the card as the budget of pixels allows.</summary>
    public bool IsReady(ref int budget)
    {
        if (source.Pixels is { } pixels)
        {
            if (version != source.Version) Take(pixels);
            return true;
        }
        if (!picture.IsCompletedSuccessfully) return false;
        Raylib_cs.Image image = picture.Result;
        if (rowsDone < image.Height) Upload(image, ref budget);
        return rowsDone == image.Height;
    }

    public void Unload()
    {
        if (Id != 0) Rlgl.UnloadTexture(Id);
        if (source.Pixels == null && rowsDone < Height) Raylib.UnloadImage(picture.Result);
    }

    private void Upload(in Raylib_cs.Image image, ref int budget)
    {
        if (budget <= 0) return;
        if (Id == 0) Create(image.Width, image.Height);
        int rows = Math.Min(image.Height - rowsDone, Math.Max(1, budget / image.Width));
        Rlgl.UpdateTexture(Id, 0, rowsDone, Width, rows, PixelFormat.UncompressedR8G8B8A8, (uint*)image.Data + rowsDone * Width);
        rowsDone += rows;
        budget -= rows * Width;
        if (rowsDone == Height) Raylib.UnloadImage(image);
    }

    private void Take(byte[] pixels)
    {
        version = source.Version;
        if (Id == 0) Create(source.Width, source.Height);
        ready ??= new byte[pixels.Length];
        pixels.CopyTo(ready, 0);
        Multiply(ready);
        fixed (byte* data = ready) Rlgl.UpdateTexture(Id, 0, 0, Width, Height, PixelFormat.UncompressedR8G8B8A8, data);
    }

    private void Create(int width, int height)
    {
        (Width, Height) = (width, height);
        Id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
    }

    private static Raylib_cs.Image Decode(IFiles files, string path)
    {
        Raylib_cs.Image image = Raylib.LoadImageFromMemory(Path.GetExtension(path), files.Read(path));
        if (image.Data == null) throw new InvalidDataException("this is no picture");
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        Multiply(new Span<byte>(image.Data, image.Width * image.Height * 4));
        return image;
    }

    /// <summary>Colours are multiplied by their opacity, as the shaders want them.</summary>
    private static void Multiply(Span<byte> pixels)
    {
        foreach (ref uint pixel in MemoryMarshal.Cast<byte, uint>(pixels))
        {
            uint alpha = pixel >> 24;
            if (alpha == 255) continue;
            uint outer = (pixel & 0xff00ff) * alpha + 0x800080, middle = (pixel >> 8 & 0xff) * alpha + 0x80;
            pixel = alpha << 24 | (outer + (outer >> 8 & 0xff00ff)) >> 8 & 0xff00ff | (middle + (middle >> 8)) & 0xff00;
        }
    }
}
