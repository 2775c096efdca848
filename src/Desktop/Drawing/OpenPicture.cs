using System.Runtime.InteropServices;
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
        image = Load(files, path);
        if (image.Data == null) throw new InvalidDataException("this is no picture");
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
    }

    private ReadOnlySpan<uint> Pixels => new(image.Data, image.Width * image.Height);

    /// <summary>An empty part stands for the whole.</summary>
    public Picture Read(in Rect part) =>
        part.IsEmpty ? Picture.Of(Pixels, image.Width, image.Height) : Picture.Cut(Pixels, image.Width, part);

    public void Dispose() => Raylib.UnloadImage(image);

    /// <summary>The file's bytes don't wait for a collection of garbage, or each large picture would bring one about.</summary>
    private static Raylib_cs.Image Load(IFiles files, string path)
    {
        using Stream file = files.Open(path);
        using AnsiBuffer kind = Path.GetExtension(path).ToAnsiBuffer();
        int length = (int)file.Length;
        byte* bytes = (byte*)NativeMemory.Alloc((nuint)length);
        try
        {
            file.ReadExactly(new Span<byte>(bytes, length));
            return Raylib.LoadImageFromMemory(kind.AsPointer(), bytes, length);
        }
        finally
        {
            NativeMemory.Free(bytes);
        }
    }
}
