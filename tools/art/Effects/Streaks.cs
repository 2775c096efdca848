using Orvane.Art.Drawing;
using Orvane.Art.Output;

namespace Orvane.Art.Effects;

/// <summary>
/// What small guns draw between themselves and their target. The game stretches it to any length, so nothing on it is round.
/// </summary>
public static class Streaks
{
    public static IEnumerable<Sprite> DrawAll() =>
    [
        Strip("flak", 96, 9, 4, Tracer),
        Strip("gnats", 48, 5, 3, (canvas, frame) => Dashes(canvas, frame, Palette.Leaf, Palette.Lime, 12, 9)),
        Strip("tea-tray", 48, 5, 3, (canvas, frame) => Dashes(canvas, frame, Palette.Clay, Palette.Cream, 16, 4)),
        Strip("anvil", 32, 13, 3, Hammer),
        Strip("foghorn", 96, 21, 4, Blare),
    ];

    private static Sprite Strip(string name, int width, int height, int frames, Action<Canvas, int> draw) =>
        Sprite.Strip($"effect/streak/{name}", 16, [.. Enumerable.Range(0, frames).Select(frame =>
        {
            var canvas = new Canvas(width, height);
            draw(canvas, frame);
            return canvas;
        })]);

    /// <summary>Two barrels, out of step.</summary>
    private static void Tracer(Canvas canvas, int frame)
    {
        foreach (int barrel in new[] { 0, 1 })
            for (int shot = 0; shot < 4; shot++)
            {
                int x = (shot * 24 + barrel * 12 + frame * 6) % 96;
                int y = 2 + barrel * 4;
                canvas.Fill(x - 5, y, 5, 1, Palette.Orange.Fade(0.6));
                canvas.Fill(x, y, 7, 1, Palette.Amber);
                canvas.Fill(x + 5, y, 3, 1, Palette.Snow);
            }
    }

    private static void Dashes(Canvas canvas, int frame, Color dark, Color bright, int step, int length)
    {
        for (int x = frame * step / 3 - step; x < canvas.Width; x += step)
        {
            canvas.Fill(x, 2, length, 1, bright);
            canvas.Fill(x - 2, 2, 2, 1, dark);
        }
    }

    private static void Hammer(Canvas canvas, int frame)
    {
        int fat = 5 - frame;
        canvas.Fill(0, 6 - fat, 32, fat * 2 + 1, Palette.Steel.Fade(0.45));
        canvas.Fill(0, 6 - fat / 2 - 1, 32, fat / 2 * 2 + 3, Palette.Orange);
        canvas.Fill(0, 6 - fat / 2, 32, fat / 2 * 2 + 1, Palette.Flare);
    }

    /// <summary>A note held for a long time, as its listeners see it.</summary>
    private static void Blare(Canvas canvas, int frame)
    {
        for (int x = 0; x < 96; x++)
        {
            double swing = Math.Abs(Math.Sin((x - frame * 6) * Math.PI / 24));
            int half = (int)Math.Round(2 + swing * 8);
            canvas.Fill(x, 10 - half, 1, half * 2 + 1, Palette.Violet.Fade(0.35));
            if (swing > 0.5) canvas.Fill(x, 10 - half + 2, 1, half * 2 - 3, Palette.Orchid.Fade(0.7));
            if (swing > 0.85) canvas.Fill(x, 10 - half + 3, 1, half * 2 - 5, Palette.Pink);
        }
    }
}
