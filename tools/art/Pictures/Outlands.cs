using Orvane.Art.Drawing;
using Orvane.Art.Space;

namespace Orvane.Art.Pictures;

/// <summary>The strange ground on which crews fight. Both pictures join themselves at the sides.</summary>
internal static class Outlands
{
    private const int Width = 640, Height = 200, Period = 8, Cell = Width / Period;

    private static readonly Ramp Air = new(Palette.Ink, Palette.Ink, Palette.Night, Palette.Navy, Palette.Plum, Palette.Violet);
    private static readonly Ramp Peaks = new(Palette.Ink, Palette.Night, Palette.Plum, Palette.Violet, Palette.Orchid);
    private static readonly Ramp Woods = new(Palette.Ink, Palette.Pine, Palette.Pine, Palette.Jade, Palette.Leaf);
    private static readonly Ramp Turf = new(Palette.Ink, Palette.Pine, Palette.Pine, Palette.Jade, Palette.Jade, Palette.Leaf);
    private static readonly Ramp Rock = new(Palette.Ink, Palette.Slate, Palette.Iron, Palette.Steel, Palette.Silver);

    /// <summary>A sky over mountains, with the place where a star was.</summary>
    public static Canvas Landscape()
    {
        var view = new Canvas(Width, Height);
        Sky(view);
        Backdrops.DarkSun(view, 470, 60, 34);
        Ridge(view, Peaks, 5, top: 92, height: 74, roughness: 5);
        Ridge(view, Woods, 9, top: 138, height: 46, roughness: 3);
        return view;
    }

    public static Canvas Ground()
    {
        var ground = new Canvas(Width, Height);
        var noise = new Noise(61, Period);
        for (int x = 0; x < Width; x++)
        {
            int edge = 2 + (int)(noise.Cloud(x / (double)Cell * 4, 3) * 5);
            for (int y = edge; y < Height; y++)
            {
                // What is near looks longer from the top to the bottom.
                double patch = noise.Cloud(x / (double)Cell, Math.Sqrt(y) * 0.62, 4);
                double far = 1 - y / (double)Height;
                ground[x, y] = Turf.Lit(0.12 + patch * 0.62 + far * far * 0.3 - (y < edge + 2 ? -0.3 : 0), x, y, 0.5);
            }
        }
        for (int band = 0; band < 6; band++) ground.Dither(0, Height - 66 + band * 11, Width, 11, Palette.Ink, 1 + band * 2);
        Grow(ground);
        return ground;
    }

    private static void Sky(Canvas view)
    {
        var noise = new Noise(23, Period / 2);
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                double u = x / (double)Cell / 2;
                double veil = noise.Cloud(u, y / 70.0 + noise.Cloud(u, y / 60.0 + 5, 3), 5);
                view[x, y] = Air.Lit(Math.Clamp((veil - 0.3) * 1.1 + y / 420.0, 0, 0.95), x, y, 0.6);
            }
        // The tiles of stars are narrower than the picture: none lies across its sides.
        foreach (int x in new[] { 0, 192, 384 }) view.Draw(Backdrops.Stars(x + 3, 70, 3), x, -30);
    }

    /// <summary>Slopes that face the light at the upper left are bright.</summary>
    private static void Ridge(Canvas view, Ramp ramp, int seed, int top, int height, int roughness)
    {
        var noise = new Noise(seed, Period);
        for (int x = 0; x < Width; x++)
        {
            double crest = Crest(x);
            double slope = Crest(x + 3) - Crest(x - 3);
            for (int y = (int)crest; y < Height; y++)
            {
                double depth = y - crest;
                double fold = noise.Cloud(x / (double)Cell * 2, y / 26.0 + 9, 3);
                double light = 0.4 - slope * 0.045 + (fold - 0.5) * 0.7 - depth / 190 + (depth < 2 ? 0.3 : 0);
                view[x, y] = ramp.Lit(Math.Clamp(light, 0.02, 0.95), x, y, 0.55);
            }
        }

        double Crest(int x) => top + height * (1 - Math.Pow(noise.Cloud((x + Width) / (double)Cell, 1, roughness), 1.2) * 1.5);
    }

    /// <summary>Stones, tufts and splinters of the crystal that everybody came for, from the back to the front.</summary>
    private static void Grow(Canvas ground)
    {
        const int Things = 170, Edge = 14;
        var chance = new Random(7);
        for (int i = 0; i < Things; i++)
        {
            int y = 10 + i * (Height - 14) / Things;
            int x = chance.Next(Edge, Width - Edge);
            int size = 2 + y / 45;
            if (i % 11 == 0) Splinters(ground, x, y, size + 2);
            else if (i % 4 == 0) Stone(ground, x, y, size);
            else Tuft(ground, x, y, size);
        }
    }

    private static void Splinters(Canvas ground, int x, int y, int size)
    {
        ground.Glow(x, y - size / 2.0, size * 2.2, Palette.Orchid, 0.25);
        ground.Fill(x - size / 2, y, size * 2, 1, Palette.Ink);
        foreach (var (lean, part) in new[] { (-0.5, 0.6), (0.1, 1.0), (0.7, 0.7) })
        {
            int tip = (int)(x + lean * size);
            int height = (int)(size * 2 * part);
            for (int row = 0; row < height; row++)
            {
                int at = (int)(x + (tip - x) * row / (double)height + lean * 3);
                int half = row > height * 0.7 ? 0 : 1;
                ground.Fill(at - half, y - row, half + 1, 1, Palette.Pink);
                ground.Fill(at + 1, y - row, half + 1, 1, Palette.Violet);
            }
        }
    }

    private static void Stone(Canvas ground, int x, int y, int size)
    {
        ground.Fill(x - size, y, size * 2 + 3, 1, Palette.Ink);
        new Shape(ground.Width, ground.Height).Disc(x, y - size * 0.4, size * 1.3, size * 0.8)
            .Where((_, row) => row >= y, false).Paint(ground, Rock, 0.5, 2);
    }

    private static void Tuft(Canvas ground, int x, int y, int size)
    {
        ground.Fill(x - 1, y + 1, size + 3, 1, Palette.Pine);
        for (int blade = 0; blade < size + 1; blade++)
        {
            int height = size + (blade * 7 + x) % 3 - Math.Abs(blade - size / 2);
            ground.Fill(x + blade, y - height, 1, height + 1, blade % 2 == 0 ? Palette.Leaf : Palette.Jade);
            if (blade % 3 == 1) ground.Dot(x + blade, y - height, Palette.Lime);
        }
    }
}
