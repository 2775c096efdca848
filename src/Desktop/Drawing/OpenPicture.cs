using Orvane.Runtime;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>A picture file while parts of it are read.</summary>
internal sealed unsafe class OpenPicture : IDisposable
{
    private readonly Raylib_cs.Image image;

    /// <summary>Any thread may do this.</summary>
    public OpenPicture(IFiles files, string path)
    {
        image = Raylib.LoadImageFromMemory(Path.GetExtension(path), files.Read(path));
        if (image.Data == null) throw new InvalidDataException("this is no picture");
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
    }

    private ReadOnlySpan<uint> Pixels => new(image.Data, image.Width * image.Height);

    /// <summary>An empty part stands for the whole.</summary>
    public Picture Read(in Rect part) =>
        part.IsEmpty ? Picture.Of(Pixels, image.Width, image.Height) : Picture.Cut(Pixels, image.Width, part);

    public void Dispose() => Raylib.UnloadImage(image);
}
