using System.Runtime.InteropServices;
using Orvane.Runtime;
using SDL;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>A picture file while parts of it are read.</summary>
internal sealed unsafe class OpenPicture : IDisposable
{
    private readonly SDL_Surface* picture;

    /// <summary>Any thread may do this.</summary>
    public OpenPicture(IFiles files, string path)
    {
        SDL_Surface* read = Load(files, path);
        picture = SDL_ConvertSurface(read, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888);
        SDL_DestroySurface(read);
        if (picture == null) throw new InvalidDataException("this is no picture");
    }

    public SDL_Surface* Surface => picture;

    /// <summary>An empty part stands for the whole.</summary>
    public Picture Read(in Rect part)
    {
        ReadOnlySpan<uint> pixels = new((void*)picture->pixels, picture->w * picture->h);
        return part.IsEmpty ? Picture.Of(pixels, picture->w, picture->h) : Picture.Cut(pixels, picture->w, part);
    }

    public void Dispose() => SDL_DestroySurface(picture);

    /// <summary>The file's bytes don't wait for a collection of garbage, or each large picture would bring one about.</summary>
    private static SDL_Surface* Load(IFiles files, string path)
    {
        using Stream file = files.Open(path);
        int length = (int)file.Length;
        byte* bytes = (byte*)NativeMemory.Alloc((nuint)length);
        try
        {
            file.ReadExactly(new Span<byte>(bytes, length));
            return SDL_LoadPNG_IO(SDL_IOFromConstMem((nint)bytes, (nuint)length), closeio: true);
        }
        finally
        {
            NativeMemory.Free(bytes);
        }
    }
}
