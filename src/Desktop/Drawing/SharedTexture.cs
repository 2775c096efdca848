using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Orvane.Desktop;

/// <summary>
/// One large texture for all that menus and crews are made of, letters included: what lies in it is drawn in one go.
/// Rows are given out once and never taken back.
/// </summary>
internal sealed unsafe class SharedTexture
{
    public const int Width = 2048;
    private const int HeightAtHome = 1280, MostHeight = 2624, ShelfStep = 16;

    /// <summary>More than the pictures take that a battle brings along after those of home.</summary>
    private const int RowsForScene = 256;

    /// <summary>For small pictures of about one height: where the next one stands.</summary>
    private readonly Dictionary<int, (int Column, int Row)> shelves = [];
    private readonly GL gl;
    private int rows = 1;

    public SharedTexture(GL gl)
    {
        this.gl = gl;
        uint white = uint.MaxValue;
        Make(HeightAtHome, 1, &white, 1);
    }

    public Surface Surface { get; private set; }

    /// <summary>Rows that are there already; the others come with the next frame.</summary>
    public int Height { get; private set; }

    /// <summary>For what has no picture: the middle of a white pixel.</summary>
    public Surface White => Surface with { Origin = new(-0.5f) };

    /// <summary>The first of the rows that were reserved; null when there is no room.</summary>
    public int? Reserve(int height)
    {
        // A free row between two pictures keeps them apart.
        if (rows + height + 1 > MostHeight) return null;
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

    /// <summary>Takes its full height once more rows were given out than home needs. Call it between two frames.</summary>
    public void Grow() => Grow(0);

    /// <summary>Growing takes as long as several frames, so it is done before a scene that may need it, not in its middle.</summary>
    public void GrowForScene() => Grow(RowsForScene);

    private void Grow(int more)
    {
        if (rows + more <= Height || Height == MostHeight) return;
        uint former = Surface.Texture;
        uint* content = (uint*)NativeMemory.Alloc((nuint)(Width * Height), sizeof(uint));
        gl.BindTexture(TextureTarget.Texture2D, former);
        gl.GetTexImage(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, content);
        Make(MostHeight, Width, content, Height);
        NativeMemory.Free(content);
        gl.DeleteTexture(former);
    }

    private void Make(int height, int filledWidth, uint* content, int filledHeight)
    {
        Height = height;
        Surface = new(gl.MakeTexture(Width, height), default, new(1f / Width, 1f / height));
        gl.FillTexture(Surface.Texture, 0, 0, filledWidth, filledHeight, content);
    }
}
