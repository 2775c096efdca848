using Orvane.Art.Drawing;
using Orvane.Art.Output;
using static Orvane.Art.Effects.Blasts;

namespace Orvane.Art.Effects;

/// <summary>Where a shot lands. Each kind of ammunition leaves in its own way, so that a glance tells what has just arrived.</summary>
public static class Hits
{
    private static readonly Ramp Dust = new(Palette.Umber, Palette.Bark, Palette.Clay, Palette.Sand, Palette.Cream, Palette.Snow);

    public static IEnumerable<Sprite> DrawAll() =>
    [
        Strip("nutcracker", 9, 40, Nutcracker), Strip("confetti", 12, 72, Confetti), Strip("pinball", 8, 32, Pinball),
        Strip("hot-soup", 10, 40, HotSoup),
        Strip("doorbell", 10, 40, Doorbell), Strip("shell", 8, 28, (canvas, t) => canvas.Draw(Explosion(28, t, Dust, 12), 0, 0)),
        Strip("anvil", 9, 40, Anvil),
        Strip("paper-plane", 10, 40, PaperPlane), Strip("gnats", 5, 16, Sting), Strip("tea-tray", 7, 24, Tea), Strip("noon", 10, 64, Noon),
        Strip("foghorn", 8, 40, Foghorn),
    ];

    private static Sprite Strip(string name, int frames, int size, Action<Canvas, double> draw) =>
        Sprite.Strip($"effect/hit/{name}", 16, Frames(frames, size, draw));

    /// <summary>A shell that splits along its seams: cracks first, then splinters of plate.</summary>
    private static void Nutcracker(Canvas canvas, double t)
    {
        foreach (var (angle, i) in Around(7, 0.3))
        {
            double reach = 6 + 12 * Math.Min(1, t * 2.5);
            if (t < 0.5) Zigzag(canvas, angle, reach, t < 0.25 ? Palette.Snow : Palette.Amber);
            double far = 5 + t * (11 + i % 3 * 2);
            double x = 20 + Math.Cos(angle + 0.4) * far;
            double y = 20 + Math.Sin(angle + 0.4) * far;
            double size = 4.6 * (1.15 - t);
            if (t > 0.15 && size > 0.7) Shard(canvas, x, y, angle + t * 5, size);
        }
        Flash(canvas, t, 0.35, 9, Palette.Snow);
        canvas.Outline(Palette.Ink.Fade(0.8 * (1 - t)));
    }

    /// <summary>The ring shows how far it reaches; the paper does not care.</summary>
    private static void Confetti(Canvas canvas, double t)
    {
        double ring = 33 * Math.Sqrt(t);
        Ring(canvas, ring, 2.6 * (1 - t) + 0.6, Palette.Orchid.Fade(0.85 * (1 - t * t)));
        Ring(canvas, ring - 3, 1, Palette.Pink.Fade(0.5 * (1 - t)));
        Flash(canvas, t, 0.3, 16, Palette.Pink);
        var random = new Random(3);
        for (int i = 0; i < 54; i++)
        {
            double angle = random.NextDouble() * Math.Tau;
            double far = (8 + random.NextDouble() * 24) * Math.Sqrt(t);
            bool flat = (i + (int)(t * 12)) % 2 == 0;
            if (t < 0.75 + random.NextDouble() * 0.25)
                canvas.Fill((int)(36 + Math.Cos(angle) * far), (int)(36 + Math.Sin(angle) * far + t * t * 9), flat ? 3 : 2,
                    flat ? 2 : 3, Palette.Confetti[i % Palette.Confetti.Length]);
        }
    }

    /// <summary>A bumper that lights up and throws it back.</summary>
    private static void Pinball(Canvas canvas, double t)
    {
        double press = 9 - Math.Sin(Math.Min(1, t * 2) * Math.PI) * 2.5;
        Ring(canvas, press + 3, 2, (t < 0.6 ? Palette.Snow : Palette.Cyan).Fade(1 - t * 0.8));
        Ring(canvas, press, 3, (t < 0.5 ? Palette.Scarlet : Palette.Crimson).Fade(1 - t * 0.8));
        if (t < 0.7)
            foreach (var (angle, _) in Around(8, 0.2)) Ray(canvas, angle, 12 + t * 2, 14 + t * 3, Palette.Amber);
        Flash(canvas, t, 0.4, 6, Palette.Flare);
    }

    private static void HotSoup(Canvas canvas, double t)
    {
        new Shape(40, 40).Disc(20, 33, 5 + 13 * Math.Sqrt(t), 1.5 + 2.5 * Math.Sqrt(t))
            .Paint(canvas, t < 0.6 ? Palette.Red : new(Palette.Wine, Palette.Crimson, Palette.Scarlet), 0.75, 1.5);
        var random = new Random(8);
        for (int i = 0; i < 15; i++)
        {
            double side = random.NextDouble() * 2 - 1;
            double up = 24 + random.NextDouble() * 28;
            double size = 1 + random.NextDouble() * 2;
            double x = 20 + side * 17 * t;
            double y = 32 - up * t + 48 * t * t;
            if (y < 33) new Shape(40, 40).Disc(x, y, size, size * 1.3).Paint(canvas, Palette.Fire, 0.6 + random.NextDouble() * 0.3, 1);
        }
        for (int curl = 0; curl < 3; curl++)
            for (int step = 0; step < 10; step++)
                canvas.Dot(11 + curl * 9 + (int)Math.Round(Math.Sin(step * 0.8 + t * 9 + curl) * 1.5), 28 - step - (int)(t * 10),
                    Palette.Cream.Fade(Math.Max(0, t - 0.3) * (1 - step / 10.0)));
        Flash(canvas, t, 0.25, 12, Palette.Orange);
    }

    /// <summary>For a moment there is a door where none was, and somebody opens.</summary>
    private static void Doorbell(Canvas canvas, double t)
    {
        int open = (int)Math.Round(9 * Math.Min(1, t * 2.2));
        if (t < 0.85)
        {
            canvas.Fill(12, 6, 17, 29, Palette.Ink);
            canvas.Fill(13, 7, 15, 27, t < 0.6 ? Palette.Amber : Palette.Clay);
            canvas.Fill(15, 9, 11, 25, t < 0.5 ? Palette.Snow : t < 0.65 ? Palette.Flare : Palette.Night);
            canvas.Fill(15, 9, 11 - open, 25, Palette.Crimson);
            if (open < 8) canvas.Fill(23 - open, 21, 2, 2, Palette.Amber);
        }
        foreach (var (angle, i) in Around(9, 0.1))
        {
            double far = 13 + t * 10;
            if (t > 0.2)
                canvas.Fill((int)(20 + Math.Cos(angle) * far * 0.85), (int)(20 + Math.Sin(angle) * far + t * t * 4), i % 2 + 1, 2,
                    (i % 3 == 0 ? Palette.Silver : Palette.Steel).Fade(1.3 - t));
        }
        if (t < 0.5) canvas.Glow(20, 21, 19, Palette.Amber, 0.35);
    }

    /// <summary>Weight: everything goes down and sideways.</summary>
    private static void Anvil(Canvas canvas, double t)
    {
        for (int wave = 0; wave < 2; wave++)
        {
            double reach = (t - wave * 0.18) * 21;
            if (reach > 1)
                new Shape(40, 40).Disc(20, 28, reach, reach * 0.32)
                    .Without(new Shape(40, 40).Disc(20, 28, reach - 2, Math.Max(0.1, reach * 0.32 - 1.4)))
                    .Paint(canvas, new((wave == 0 ? Palette.Snow : Palette.Silver).Fade(1 - t)));
        }
        for (int i = 0; i < 9; i++)
        {
            int x = 4 + i * 4;
            int fall = (int)(t * (9 + i * 5 % 7));
            canvas.Fill(x, 8 + fall + i * 3 % 5, 1, (int)(8 * (1 - t)), (i % 2 == 0 ? Palette.Pearl : Palette.Orange).Fade(1 - t * 0.7));
        }
        double star = 1 - t * 1.7;
        if (star <= 0) return;
        new Shape(40, 40)
            .Polygon((20, 28 - 17 * star), (20 + 4 * star, 27), (20 + 18 * star, 29), (20 + 4 * star, 31),
                (20, 30 + 6 * star), (20 - 4 * star, 31),
            (20 - 18 * star, 29), (20 - 4 * star, 27))
            .Paint(canvas, Palette.Light, 1 - t, 2);
    }

    private static void PaperPlane(Canvas canvas, double t)
    {
        canvas.Draw(Explosion(32, Math.Min(0.99, t * 1.2), Palette.Fire, 21), 4, 4);
        var random = new Random(17);
        for (int i = 0; i < 10; i++)
        {
            double angle = i * 0.63;
            double far = 5 + t * (9 + random.NextDouble() * 8);
            double x = 20 + Math.Cos(angle) * far;
            double y = 20 + Math.Sin(angle) * far + t * t * 6;
            double turn = i + t * 6;
            new Shape(40, 40)
                .Polygon((x + Math.Cos(turn) * 3, y + Math.Sin(turn) * 3), (x + Math.Cos(turn + 2) * 2.4, y + Math.Sin(turn + 2) * 2.4),
                    (x + Math.Cos(turn + 3.6) * 2.8, y + Math.Sin(turn + 3.6) * 2.8))
                .Paint(canvas, new((i % 3 == 0 ? Palette.Pearl : Palette.Snow).Fade(1.35 - t)));
        }
    }

    private static void Sting(Canvas canvas, double t)
    {
        foreach (var (angle, _) in Around(4, Math.PI / 4)) Ray(canvas, angle, t * 4, 3 + t * 4, t < 0.5 ? Palette.Lime : Palette.Leaf);
        if (t < 0.5) canvas.Fill(7, 7, 2, 2, Palette.Snow);
    }

    private static void Tea(Canvas canvas, double t)
    {
        foreach (var (angle, i) in Around(7, -0.2))
        {
            double far = 2 + t * 9;
            canvas.Fill((int)(12 + Math.Cos(angle) * far), (int)(12 + Math.Sin(angle) * far * 0.7 + t * t * 7), 2, i % 2 + 1,
                i % 3 == 0 ? Palette.Sand : Palette.Clay);
        }
        if (t < 0.45) Ring(canvas, 3 + t * 9, 1.4, Palette.Cream);
    }

    /// <summary>Daylight, all of it at once.</summary>
    private static void Noon(Canvas canvas, double t)
    {
        foreach (var (angle, i) in Around(16, t * 0.5))
        {
            double near = 8 + t * 10;
            double far = near + (i % 2 == 0 ? 17 : 10) * Math.Sin(t * Math.PI);
            double wide = 0.07;
            new Shape(64, 64)
                .Polygon((32 + Math.Cos(angle - wide) * near, 32 + Math.Sin(angle - wide) * near),
                    (32 + Math.Cos(angle) * far, 32 + Math.Sin(angle) * far),
                (32 + Math.Cos(angle + wide) * near, 32 + Math.Sin(angle + wide) * near))
                .Paint(canvas, new(i % 2 == 0 ? Palette.Flare : Palette.Amber));
        }
        double sun = 15 * Math.Sin(Math.Min(1, t * 1.15) * Math.PI);
        if (sun > 1) new Shape(64, 64).Disc(32, 32, sun).Paint(canvas, new(Palette.Amber, Palette.Flare, Palette.Snow), 0.8, 3);
        canvas.Glow(32, 32, 31 * Math.Sin(t * Math.PI) + 1, Palette.Amber, 0.3);
    }

    private static void Foghorn(Canvas canvas, double t)
    {
        for (int wave = 0; wave < 3; wave++)
        {
            double reach = (t * 1.4 - wave * 0.22) * 19;
            if (reach > 2)
                Ring(canvas, reach, 2,
                    (wave == 0 ? Palette.Snow : wave == 1 ? Palette.Pink : Palette.Orchid).Fade(Math.Clamp(1.5 - reach / 14, 0, 1)));
        }
    }

    private static IEnumerable<(double Angle, int Index)> Around(int count, double from) =>
        Enumerable.Range(0, count).Select(i => (from + i * Math.Tau / count, i));

    private static void Ray(Canvas canvas, double angle, double near, double far, Color color)
    {
        double middle = canvas.Width / 2.0 - 0.5;
        canvas.Line((int)Math.Round(middle + Math.Cos(angle) * near), (int)Math.Round(middle + Math.Sin(angle) * near),
            (int)Math.Round(middle + Math.Cos(angle) * far), (int)Math.Round(middle + Math.Sin(angle) * far), color);
    }

    private static void Ring(Canvas canvas, double radius, double width, Color color)
    {
        double middle = canvas.Width / 2.0;
        new Shape(canvas.Width, canvas.Height).Disc(middle, middle, radius + 0.01)
            .Without(new Shape(canvas.Width, canvas.Height).Disc(middle, middle, Math.Max(0.01, radius - width)))
            .Paint(canvas, new(color));
    }

    private static void Flash(Canvas canvas, double t, double until, double radius, Color color)
    {
        if (t >= until) return;
        double middle = canvas.Width / 2.0;
        canvas.Glow(middle, middle, radius * 1.6, color, 0.5);
        new Shape(canvas.Width, canvas.Height).Disc(middle, middle, radius * (1 - t / until * 0.6)).Paint(canvas, new(Palette.Snow));
    }

    private static void Zigzag(Canvas canvas, double angle, double reach, Color color)
    {
        double x = 20, y = 20;
        for (int step = 1; step <= 4; step++)
        {
            double bent = angle + (step % 2 == 0 ? 0.35 : -0.35);
            double nextX = x + Math.Cos(bent) * reach / 4;
            double nextY = y + Math.Sin(bent) * reach / 4;
            canvas.Line((int)x, (int)y, (int)nextX, (int)nextY, color);
            x = nextX;
            y = nextY;
        }
    }

    private static void Shard(Canvas canvas, double x, double y, double turn, double size) => new Shape(canvas.Width, canvas.Height)
        .Polygon((x + Math.Cos(turn) * size * 1.5, y + Math.Sin(turn) * size * 1.5),
            (x + Math.Cos(turn + 2.2) * size, y + Math.Sin(turn + 2.2) * size),
            (x + Math.Cos(turn - 2.2) * size, y + Math.Sin(turn - 2.2) * size)).Paint(canvas, Palette.Metal, 0.7, 1);
}
