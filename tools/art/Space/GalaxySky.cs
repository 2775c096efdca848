using Orvane.Art.Drawing;
using Orvane.Art.Output;

namespace Orvane.Art.Space;

/// <summary>The sky behind the map: the whole galaxy seen from its edge, a band of stars with lanes of dust across it.</summary>
public static class GalaxySky
{
    private const int Width = 640, Height = 360;
    private const double Tilt = -0.34; // the band rises to the right, away from the texts at the lower left

    private static readonly Ramp Deep = new(Palette.Ink, Palette.Night, Palette.Night, Palette.Navy, Palette.Plum, Palette.Violet);
    private static readonly Ramp Core = new(Palette.Night, Palette.Plum, Palette.Plum, Palette.Wine, Palette.Wine, Palette.Bark);
    private static readonly Color[] Suns = [Palette.Steel, Palette.Silver, Palette.Pearl, Palette.Cyan, Palette.Cream, Palette.Orchid];

    public static Sprite Draw()
    {
        var sky = new Canvas(Width, Height);
        var noise = new Noise(211);
        var random = new Random(17);
        for (int y = 0; y < Height; y++)
        {
            for (int x = 0; x < Width; x++)
            {
                double along = (x - Width * 0.6) / Width;
                double across = (y - Height * 0.45 - (x - Width / 2.0) * Tilt) / Height;
                double bend = noise.Cloud(x / 120.0, y / 90.0, 4);
                double veil = noise.Cloud(x / 90.0 + bend * 3, y / 50.0 + bend * 2, 6);
                double bulge = Math.Exp(-along * along * 9);
                double breadth = 0.15 + bulge * 0.11;
                double band = Math.Exp(-Math.Pow((across + (bend - 0.5) * 0.22) / breadth, 2));
                double dust = Math.Exp(-Math.Pow((across + (veil - 0.5) * 0.3) / 0.035, 2)) * 0.5;
                double light = Math.Clamp(band * (0.22 + veil * 0.85) - dust * band + (veil - 0.3) * 0.5, 0, 0.9);
                bool isWarm = band * bulge * (0.5 + veil) - dust > 0.5 + Pattern.Threshold(x, y) * 0.16;
                sky[x, y] = (isWarm ? Core : Deep).Lit(light * (isWarm ? 0.95 : 0.82), x, y, dither: 0.6);
                if (random.NextDouble() < 0.0018 + band * 0.014)
                    sky.Dot(x, y, Suns[random.Next(Suns.Length)].Fade(0.35 + random.NextDouble() * 0.65));
            }
        }
        return new("space/galaxy", sky.Enlarged(2));
    }
}
