using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>
/// One large texture for all that menus and crews are made of, letters included: what lies in it is drawn in one go.
/// Rows are given out once and never taken back.
/// </summary>
internal sealed unsafe class SharedTexture
{
    public const int Width = 2048, Height = 2624;
    private const int ShelfStep = 16;

    /// <summary>For small pictures of about one height: where the next one stands.</summary>
    private readonly Dictionary<int, (int Column, int Row)> shelves = [];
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

    /// <summary>A place for a small picture; null when there is no room.</summary>
    public (int Column, int Row)? Reserve(int width, int height)
    {
        int shelf = (height + ShelfStep - 1) / ShelfStep * ShelfStep;
        (int column, int row) = shelves.GetValueOrDefault(shelf, (Width, 0));
        if (column + width > Width)
        {
            if (Reserve(shelf) is not { } next) return null;
            (column, row) = (0, next);
        }
        shelves[shelf] = (column + width + 1, row);
        return (column, row);
    }
}
