using System.Numerics;

namespace Orvane.Runtime.Tests;

/// <summary>Images are compared by what they show at a point: where the cuts run is nobody's business.</summary>
public sealed class ImagePiecesTests
{
    private static readonly Sprite picture = new("picture", new Texture("picture.png"), new(100, 50, 8, 8), new(2, 2, 2, 2));

    [Theory]
    [InlineData(ImageMode.Sliced, 20, 1, 101, 57)]
    [InlineData(ImageMode.Sliced, 20, 10, 104, 54)]
    [InlineData(ImageMode.Sliced, 20, 19, 107, 51)]
    [InlineData(ImageMode.Sliced, 2, 0.5f, 101, 57)]
    [InlineData(ImageMode.Simple, 20, 5, 102, 56)]
    [InlineData(ImageMode.Tiled, 20, 17, 101, 57)]
    [InlineData(ImageMode.Tiled, 20, 7, 107, 51)]
    public void Each_mode_covers_the_rectangle_in_its_own_way(ImageMode mode, float size, float at, float sourceX, float sourceY) =>
        Assert.Equal(new Vector2(sourceX, sourceY), Source(new() { Size = new(size), Mode = mode }, new(at, at)));

    [Fact]
    public void Tiles_move_on_and_come_back_on_the_other_side()
    {
        DrawCommand command = new() { Size = new(16, 8), Mode = ImageMode.Tiled, TileShift = new(-3.25f, 0) };
        Assert.Equal([103, 106, 101], new[] { 1f, 4, 7 }.Select(x => Source(command, new(x, 1))!.Value.X));
    }

    [Theory]
    [InlineData(FillMethod.Horizontal, Side.Left, "#... #... #... #...")]
    [InlineData(FillMethod.Horizontal, Side.Right, "...# ...# ...# ...#")]
    [InlineData(FillMethod.Vertical, Side.Bottom, ".... .... .... ####")]
    [InlineData(FillMethod.Vertical, Side.Top, "#### .... .... ....")]
    [InlineData(FillMethod.Radial, Side.Top, "..## ..## .... ....")]
    [InlineData(FillMethod.Radial, Side.Left, "##.. ##.. .... ....")]
    [InlineData(FillMethod.Radial, Side.Bottom, ".... .... ##.. ##..")]
    public void A_quarter_is_shown_from_the_side_asked_for(FillMethod method, Side from, string shown)
    {
        DrawCommand command = new() { Size = new(8), Mode = ImageMode.Filled, Fill = new(method, from, 0.25f) };
        Assert.Equal(shown, string.Join(' ', Enumerable.Range(0, 4).Select(row => string.Concat(Enumerable.Range(0, 4).Select(column =>
            Source(command, new(column * 2 + 1.1f, 7 - row * 2 - 0.2f)) == null ? '.' : '#')))));
    }

    /// <summary>The pixel of the picture that is shown at a point, or null where nothing is.</summary>
    private static Vector2? Source(DrawCommand command, Vector2 point)
    {
        command.Sprite = picture;
        List<Quad> pieces = [];
        ImagePieces.Cut(command, pieces);
        return pieces.Select(piece => Within(piece.A, piece.B, piece.C, point) ?? Within(piece.A, piece.C, piece.D, point))
            .FirstOrDefault(found => found != null);
    }

    private static Vector2? Within(in Corner a, in Corner b, in Corner c, Vector2 point)
    {
        float whole = Cross(b.At - a.At, c.At - a.At);
        float shareB = Cross(point - a.At, c.At - a.At) / whole;
        float shareC = Cross(b.At - a.At, point - a.At) / whole;
        if (whole == 0 || shareB < 0 || shareC < 0 || shareB + shareC > 1) return null;
        Vector2 source = a.Source + shareB * (b.Source - a.Source) + shareC * (c.Source - a.Source);
        return new(MathF.Round(source.X, 3), MathF.Round(source.Y, 3));
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
