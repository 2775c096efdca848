using System.Numerics;
using Orvane.Runtime;
using Silk.NET.OpenGL;
using Texture = Orvane.Runtime.Texture;

namespace Orvane.Desktop;

/// <summary>A picture, or a part of one, on its way to the graphics card, and there.</summary>
internal sealed unsafe class LoadedTexture(
    GL gl, Texture source, Task<Picture>? reading, in Rect part, Insets borders, SharedTexture shared)
{
    private readonly Rect part = part;
    private Task<Picture>? reading = reading;
    private Picture? picture;
    private string? fault;
    private int version = -1, firstColumn, firstRow, rowsDone;
    private bool isShared;

    /// <summary>The shared texture is another one once it has grown.</summary>
    public Surface Surface
    {
        get => isShared ? shared.Surface with { Origin = new(part.X - firstColumn, part.Y - firstRow) } : field;
        private set;
    }

    public Vector2 Size { get; private set; }

    /// <summary>The parts of the picture to draw, in its own pixels; null for the whole.</summary>
    public Rect[]? Visible { get; private set; }

    /// <summary>Between its borders there is nothing to see.</summary>
    public bool IsHollow { get; private set; }

    /// <summary>What of the picture nobody can see through, in pixels from <see cref="Start"/> on.</summary>
    public OpaqueParts? Opaque { get; private set; }

    public Vector2 Start => new(part.X, part.Y);
    public double LastUse { get; set; }
    public bool IsTold { get; set; }

    /// <summary>What is wrong with the picture, once it can't be read.</summary>
    public string? Fault => fault ??= reading?.Exception is { } error ? $"{source.Path}: {error.GetBaseException().Message}" : null;

    /// <summary>A broken picture stays, so that its fault is told only once.</summary>
    public bool CanGo => !isShared && fault == null;

    /// <summary>Brings as much onto the card as the budget of pixels allows.</summary>
    public bool IsReady(ref int budget)
    {
        if (source.Pixels != null) TakeChanges();
        if (reading is { IsCompletedSuccessfully: true })
        {
            Place(reading.Result);
            reading = null;
        }
        if (Surface.Texture == 0 || isShared && firstRow + Size.Y > shared.Height) return false;
        while (picture != null && budget > 0) Upload(ref budget);
        return picture == null;
    }

    public void Unload()
    {
        picture?.Dispose();
        // Nobody has waited for it.
        reading?.ContinueWith(static read => read.Result.Dispose(), CancellationToken.None,
            TaskContinuationOptions.OnlyOnRanToCompletion, TaskScheduler.Default);
        if (Surface.Texture != 0) gl.DeleteTexture(Surface.Texture);
    }

    private void TakeChanges()
    {
        if (version == source.Version) return;
        version = source.Version;
        Place(Picture.Of(source));
    }

    private void Place(Picture next)
    {
        picture?.Dispose();
        picture = next;
        rowsDone = 0;
        Size = new(next.Width, next.Height);
        Visible = next.Visible?.Select(seen => seen with { X = seen.X + part.X, Y = seen.Y + part.Y }).ToArray();
        Opaque = next.Opaque;
        IsHollow = !part.IsEmpty && !borders.IsNone && next.IsHollowIn(new(borders.Left, borders.Top,
            next.Width - borders.Left - borders.Right, next.Height - borders.Top - borders.Bottom));
        if (Surface.Texture != 0) return;
        if (ReservePlace(next) is (var column, var row))
        {
            (firstColumn, firstRow) = (column, row);
            isShared = true;
            return;
        }
        Surface = new(gl.MakeTexture(next.Width, next.Height), new(part.X, part.Y), Vector2.One / Size);
    }

    /// <summary>Small pictures have one in the shared texture, and so have pages full of them, which are about as wide as that.</summary>
    private (int Column, int Row)? ReservePlace(Picture next)
    {
        if (!part.IsEmpty) return next.Width * next.Height < Textures.LargePixels ? shared.Reserve(next.Width, next.Height) : null;
        return next.Width is > SharedTexture.Width / 2 and <= SharedTexture.Width && shared.Reserve(next.Height) is { } row
            ? (0, row) : null;
    }

    private void Upload(ref int budget)
    {
        int rows = Math.Clamp(budget / picture!.Width, 1, picture.Height - rowsDone);
        fixed (uint* first = &picture.Pixels[rowsDone * picture.Width])
            gl.FillTexture(Surface.Texture, firstColumn, firstRow + rowsDone, picture.Width, rows, first);
        rowsDone += rows;
        budget -= rows * picture.Width;
        if (rowsDone < picture.Height) return;
        picture.Dispose();
        picture = null;
    }
}
