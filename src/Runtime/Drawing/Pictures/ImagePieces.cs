using System.Numerics;

namespace Orvane.Runtime;

/// <summary>Cuts the picture of a command into the quads that show it. Back ends without a way of their own use them.</summary>
public static class ImagePieces
{
    /// <summary>Of a picture with borders; the fifth is the middle.</summary>
    public const int Slices = 9;

    /// <summary>Beyond this many tiles a side, nobody can tell them apart.</summary>
    private const int MostTiles = 256;

    public static void Cut(in DrawCommand command, List<Quad> pieces)
    {
        Rect area = new(0, 0, command.Size.X, command.Size.Y);
        Rect source = command.Sprite?.Source ?? default;
        Insets borders = command.Sprite?.Borders ?? default;
        switch (command.Mode)
        {
            case ImageMode.Sliced when !borders.IsNone: Slice(command.Size, source, borders, pieces); break;
            case ImageMode.Tiled when !source.IsEmpty: Tile(command.Size, source, command.TileShift, pieces); break;
            case ImageMode.Filled when command.Fill.Amount < 1: Fill(area, source, command.Fill, pieces); break;
            default: pieces.Add(Quad.Upright(area, source)); break;
        }
    }

    /// <summary>Nine parts: the corners keep their size, the sides stretch one way and the middle both ways.</summary>
    private static void Slice(Vector2 size, in Rect from, Insets b, List<Quad> pieces)
    {
        // What isn't stretched one way needs no parts there.
        if (size.X == from.Width) b = b with { Left = 0, Right = 0 };
        if (size.Y == from.Height) b = b with { Top = 0, Bottom = 0 };
        // A rectangle smaller than its borders shows them smaller.
        float narrow = Math.Min(1, size.X / Math.Max(1, b.Left + b.Right));
        float low = Math.Min(1, size.Y / Math.Max(1, b.Top + b.Bottom));
        ReadOnlySpan<float> sourceX = [from.X, from.X + b.Left, from.Right - b.Right, from.Right];
        ReadOnlySpan<float> sourceY = [from.Top, from.Top - b.Bottom, from.Y + b.Top, from.Y];
        ReadOnlySpan<float> x = [0, b.Left * narrow, size.X - b.Right * narrow, size.X];
        ReadOnlySpan<float> y = [0, b.Bottom * low, size.Y - b.Top * low, size.Y];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                Rect area = new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                Rect source = new(sourceX[column], sourceY[row + 1],
                    sourceX[column + 1] - sourceX[column], sourceY[row] - sourceY[row + 1]);
                if (!area.IsEmpty) pieces.Add(Quad.Upright(area, source));
            }
        }
    }

    /// <summary>Whole tiles from the lower left corner on, and cut ones at the edges.</summary>
    private static void Tile(Vector2 size, in Rect source, Vector2 shift, List<Quad> pieces)
    {
        Vector2 tile = Vector2.Max(source.Size, size / MostTiles);
        Vector2 start = (shift - new Vector2(MathF.Ceiling(shift.X), MathF.Ceiling(shift.Y))) * tile;
        for (float y = start.Y; y < size.Y; y += tile.Y)
        {
            for (float x = start.X; x < size.X; x += tile.X)
            {
                Rect area = new Rect(x, y, tile.X, tile.Y).Intersect(new(0, 0, size.X, size.Y));
                if (!area.IsEmpty) pieces.Add(Quad.Upright(area, Part(area, new(x, y, tile.X, tile.Y), source)));
            }
        }
    }

    private static void Fill(in Rect area, in Rect source, in ImageFill fill, List<Quad> pieces)
    {
        float amount = Math.Max(0, fill.Amount);
        if (amount == 0) return;
        if (fill.Method == FillMethod.Radial)
        {
            FillRadially(area, source, fill, amount, pieces);
            return;
        }
        bool isFar = fill.Method == FillMethod.Horizontal ? fill.From == Side.Right : fill.From == Side.Top;
        float from = isFar ? 1 - amount : 0;
        Rect part = fill.Method == FillMethod.Horizontal
            ? new(area.X + area.Width * from, area.Y, area.Width * amount, area.Height)
            : new(area.X, area.Y + area.Height * from, area.Width, area.Height * amount);
        pieces.Add(Quad.Upright(part, Part(part, area, source)));
    }

    /// <summary>Triangles about the middle, one for each half of a side that the hand has passed.</summary>
    private static void FillRadially(in Rect area, in Rect source, in ImageFill fill, float amount, List<Quad> pieces)
    {
        const int Eighths = 8;
        float start = fill.From switch { Side.Right => 0.25f, Side.Bottom => 0.5f, Side.Left => 0.75f, _ => 0 };
        Corner middle = At(area, source, new(0.5f));
        for (int i = 0; i < Eighths && amount * Eighths > i; i++)
        {
            float from = i / (float)Eighths;
            float to = Math.Min(amount, (i + 1) / (float)Eighths);
            Corner first = At(area, source, Rim(start + from));
            Corner last = At(area, source, Rim(start + to));
            pieces.Add(new(middle, first, last, last));
        }
    }

    /// <summary>Where a hand meets the rim after a share of a turn, clockwise from the top.</summary>
    private static Vector2 Rim(float turn)
    {
        (float x, float y) = MathF.SinCos(turn * MathF.Tau);
        return new Vector2(0.5f) + new Vector2(x, y) / (2 * Math.Max(Math.Abs(x), Math.Abs(y)));
    }

    private static Corner At(in Rect area, in Rect source, Vector2 share) => new(
        new(area.X + share.X * area.Width, area.Y + share.Y * area.Height),
        new(source.X + share.X * source.Width, source.Y + (1 - share.Y) * source.Height), Color.White);

    /// <summary>What a part of an area shows of the source that covers the whole of it.</summary>
    private static Rect Part(in Rect part, in Rect whole, in Rect source)
    {
        Vector2 factor = source.Size / whole.Size;
        return new(source.X + (part.X - whole.X) * factor.X, source.Y + (whole.Top - part.Top) * factor.Y,
            part.Width * factor.X, part.Height * factor.Y);
    }
}
