using Orvane.Art.Drawing;
using Orvane.Art.Output;
using static Orvane.Art.Effects.Blasts;

namespace Orvane.Art.Effects;

/// <summary>What is seen where somebody is struck with something unusual.</summary>
public static class Blows
{
    private const int Size = 24, Middle = Size / 2;

    public static IEnumerable<Sprite> DrawAll() =>
    [
        Strip("petals", Petals), Strip("pages", Pages), Strip("claws", Claws), Strip("cake", Cake),
        Strip("steam", Steam), Strip("red-card", RedCard),
    ];

    private static Sprite Strip(string name, Action<Canvas, double> draw) =>
        Sprite.Strip($"effect/blow/{name}", 14, Frames(7, Size, draw));

    /// <summary>Where a piece is that flies off and falls.</summary>
    internal static (int X, int Y) Flight(int piece, int count, double t, double reach = 10)
    {
        double angle = (piece + 0.3) * Math.Tau / count;
        double way = Math.Sqrt(t) * reach;
        return ((int)Math.Round(Middle + Math.Cos(angle) * way), (int)Math.Round(Middle + Math.Sin(angle) * way * 0.8 + t * t * 4));
    }

    private static void Petals(Canvas canvas, double t)
    {
        for (int i = 0; i < 11; i++)
        {
            var (x, y) = Flight(i, 11, t, 6 + i % 3 * 2.5);
            Color color = (i % 3) switch { 0 => Palette.Pink, 1 => Palette.Snow, _ => Palette.Amber };
            bool turned = (i + (int)(t * 7)) % 2 == 0;
            canvas.Fill(x, y, turned ? 2 : 1, turned ? 1 : 2, color);
        }
        if (t < 0.3) canvas.Ball(Middle, Middle, 4 - t * 8, new(Palette.Orange, Palette.Amber, Palette.Flare), 0);
    }

    private static void Pages(Canvas canvas, double t)
    {
        for (int i = 0; i < 6; i++)
        {
            var (x, y) = Flight(i, 6, t, 8);
            int width = 1 + (i + (int)(t * 7)) % 3 * 2;
            canvas.Fill(x - width / 2, y - 2, width, 5, Palette.Snow);
            if (width == 5) for (int line = -1; line < 2; line += 2) canvas.Fill(x - 1, y + line, 3, 1, Palette.Silver);
        }
    }

    private static void Claws(Canvas canvas, double t)
    {
        double from = Math.Max(0, t * 2 - 1);
        double to = Math.Min(1, t * 2 + 0.3);
        for (int claw = -1; claw < 2; claw++)
            for (double way = from; way <= to; way += 0.04)
            {
                int x = (int)Math.Round(17 - way * 12 + claw * 5);
                int y = (int)Math.Round(4 + way * 16);
                canvas.Fill(x, y, way is > 0.2 and < 0.8 ? 2 : 1, 1, claw == 0 ? Palette.Snow : Palette.Flare);
            }
    }

    private static void Cake(Canvas canvas, double t)
    {
        if (t < 0.7)
            new Shape(Size, Size).Disc(Middle, Middle + t * 5, 7 - t * 4, 6 - t * 6)
                .Paint(canvas, new(Palette.Sand, Palette.Cream, Palette.Snow));
        for (int i = 0; i < 9; i++)
        {
            var (x, y) = Flight(i, 9, t, 7 + i % 2 * 3);
            canvas.Fill(x, y, 2 - i % 2, 2 - i % 2, i % 3 == 0 ? Palette.Pink : Palette.Cream);
        }
        canvas.Fill(Middle - 1, (int)(3 - Math.Sin(t * Math.PI) * 3 + t * t * 18), 2, 2, Palette.Scarlet);
    }

    private static void Steam(Canvas canvas, double t)
    {
        for (int i = 0; i < 7; i++)
        {
            var (x, y) = Flight(i, 7, t, 8);
            new Shape(Size, Size).Disc(x, y - t * 5, 3.4 - t * 2.6)
                .Paint(canvas, new((i % 2 == 0 ? Palette.Snow : Palette.Pearl).Fade(1 - t * 0.5)));
        }
    }

    private static void RedCard(Canvas canvas, double t)
    {
        int top = (int)Math.Round(12 - Math.Min(1, t * 2.5) * 9);
        canvas.Fill(9, top, 7, 10, Palette.Ink);
        canvas.Fill(10, top + 1, 5, 8, Palette.Scarlet);
        canvas.Fill(10, top + 1, 1, 8, Palette.Orange);
        if (t < 0.35) return;
        foreach (var (x, y) in new[] { (5, 3), (4, 8), (5, 13) })
        {
            canvas.Fill(x - 2, y, 3, 1, Palette.Flare);
            canvas.Fill(Size - x, y, 3, 1, Palette.Flare);
        }
    }
}
