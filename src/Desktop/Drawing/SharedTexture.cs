using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>
/// One large texture for all that menus and crews are made of, letters included: what lies in it is drawn in one go.
/// Rows are given out once and never taken back.
/// </summary>
internal sealed unsafe class SharedTexture
{
    public const int Width = 2048, Height = 4096;
    private int rows = 1;

    public SharedTexture()
    {
        uint white = uint.MaxValue;
        Surface = new(Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1), default, new(1f / Width, 1f / Height));
        Rlgl.UpdateTexture(Surface.Texture, 0, 0, 1, 1, PixelFormat.UncompressedR8G8B8A8, &white);
    }

    public Surface Surface { get; }

    /// <summary>For what has no picture: the middle of a white pixel.</summary>
    public Surface White => Surface with { Origin = new(-0.5f) };

    /// <summary>The first of the rows that were reserved; null when there is no room.</summary>
    public int? Reserve(int height)
    {
        // A free row between two pictures keeps them apart.
        if (rows + height + 1 > Height) return null;
        rows += height + 1;
        return rows - height - 1;
    }
}
