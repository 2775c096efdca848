using System.Numerics;
using Orvane.Runtime;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>A picture, or a part of one, on its way to the graphics card, and there.</summary>
internal sealed unsafe class LoadedTexture(Texture source, Task<Picture>? reading, in Rect part, SharedTexture shared)
{
    private readonly Vector2 corner = new(part.X, part.Y);
    private Picture? picture;
    private string? fault;
    private int version = -1, firstRow, rowsDone;
    private bool isShared;

    public uint Id { get; private set; }
    public Vector2 Size { get; private set; }

    /// <summary>What to take off a place in the picture, and the share that one of its pixels has of the texture.</summary>
    public Vector2 Origin { get; private set; }
    public Vector2 Texel { get; private set; }

    public double LastUse { get; set; }
    public bool IsTold { get; set; }

    /// <summary>Why there will be no picture.</summary>
    public string? Fault => fault ??= reading?.Exception is { } error ? $"{source.Path}: {error.GetBaseException().Message}" : null;

    /// <summary>A broken one stays, so that it is told only once.</summary>
    public bool CanGo => !isShared && reading is null or { IsCompletedSuccessfully: true };

    /// <summary>Brings as much onto the card as the budget of pixels allows.</summary>
    public bool IsReady(ref int budget)
    {
        if (reading == null) TakeChanges();
        else if (!reading.IsCompletedSuccessfully) return false;
        else if (Id == 0) Place(reading.Result);
        while (picture != null && budget > 0) Upload(ref budget);
        return picture == null;
    }

    public void Unload()
    {
        if (Id != 0) Rlgl.UnloadTexture(Id);
    }

    private void TakeChanges()
    {
        if (version == source.Version) return;
        version = source.Version;
        Place(Picture.Read(source));
    }

    private void Place(Picture next)
    {
        (picture, rowsDone, Size) = (next, 0, new(next.Width, next.Height));
        if (Id != 0) return;
        // Pages full of small pictures are as wide as the shared texture, or nearly so.
        if (next.Width is > SharedTexture.Width / 2 and <= SharedTexture.Width && corner == default && shared.Reserve(next.Height) is { } row)
        {
            (Id, firstRow, isShared) = (shared.Id, row, true);
            (Origin, Texel) = (new(0, -row), SharedTexture.Texel);
            return;
        }
        Id = Rlgl.LoadTexture(null, next.Width, next.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        (Origin, Texel) = (corner, new(1f / next.Width, 1f / next.Height));
    }

    private void Upload(ref int budget)
    {
        int rows = Math.Clamp(budget / picture!.Width, 1, picture.Height - rowsDone);
        fixed (uint* first = &picture.Pixels[rowsDone * picture.Width])
            Rlgl.UpdateTexture(Id, 0, firstRow + rowsDone, picture.Width, rows, PixelFormat.UncompressedR8G8B8A8, first);
        rowsDone += rows;
        budget -= rows * picture.Width;
        if (rowsDone == picture.Height) picture = null;
    }
}
