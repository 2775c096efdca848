using Orvane.Art.Drawing;
using Orvane.Art.Output;
using static Orvane.Art.Effects.Blasts;

namespace Orvane.Art.Effects;

/// <summary>What flies about when a gadget in a room gives up.</summary>
public static class LastMoments
{
    private const int Size = 24, Middle = Size / 2;

    public static IEnumerable<Sprite> DrawAll() => [Strip("feathers", Feathers), Strip("screws", Screws), Strip("springs", Springs)];

    private static Sprite Strip(string name, Action<Canvas, double> draw) =>
        Sprite.Strip($"effect/end/{name}", 14, Frames(8, Size, draw));

    /// <summary>Up at once, and down slowly, from side to side.</summary>
    private static void Feathers(Canvas canvas, double t)
    {
        for (int i = 0; i < 9; i++)
        {
            double way = Math.Sqrt(t);
            double sway = Math.Sin(t * 7 + i * 1.9);
            int x = (int)Math.Round(Middle + (i - 4) * 2.2 * way + sway * 1.5);
            int y = (int)Math.Round(16 - way * (8 + i * 5 % 7) + t * t * 9);
            int lean = sway > 0 ? 1 : -1;
            canvas.Line(x - lean, y + 1, x + lean, y - 1, i % 3 == 0 ? Palette.Pearl : Palette.Snow);
            canvas.Dot(x, y + 1, Palette.Silver);
        }
    }

    private static void Screws(Canvas canvas, double t)
    {
        if (t < 0.4) canvas.Glow(Middle, Middle, 10 - t * 12, Palette.Cyan, 0.7);
        for (int i = 0; i < 7; i++)
        {
            var (x, y) = Blows.Flight(i, 7, t, 8 + i % 2 * 2);
            bool turned = (i + (int)(t * 8)) % 2 == 0;
            canvas.Fill(x - 1, y - 1, turned ? 3 : 1, turned ? 1 : 3, i % 3 == 0 ? Palette.Amber : Palette.Silver);
            canvas.Dot(x, y, Palette.Slate);
        }
    }

    /// <summary>Three coils that hop out of it, each stretched in the air.</summary>
    private static void Springs(Canvas canvas, double t)
    {
        for (int i = 0; i < 3; i++)
        {
            double hop = Math.Sin(Math.Min(1, t * 1.1) * Math.PI);
            int x = (int)Math.Round(Middle + (i - 1) * (3 + t * 6));
            int foot = (int)Math.Round(20 - hop * (8 + i % 2 * 3));
            int step = hop > 0.5 ? 2 : 1;
            for (int turn = 0; turn < 4; turn++)
                canvas.Line(x - 2, foot - turn * step, x + 2, foot - turn * step - (step - 1),
                    turn % 2 == 0 ? Palette.Snow : Palette.Azure);
        }
    }
}
