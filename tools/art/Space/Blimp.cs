using Orvane.Art.Drawing;
using Orvane.Art.Output;

namespace Orvane.Art.Space;

/// <summary>
/// Flies to the left and carries a board for pictures. In a vacuum
/// it needs neither the gas nor the fins; the customers expect them.
/// </summary>
public static class Blimp
{
    private const int Width = 176, Height = 92, Middle = 78, Axis = 36;

    public static IEnumerable<Sprite> DrawAll() => [new("space/blimp", Draw())];

    private static Canvas Draw()
    {
        Canvas blimp = new(Width, Height);
        new Shape(Width, Height).Polygon((132, 30), (168, 4), (173, 4), (166, 34)).Polygon((132, 42), (168, 68), (173, 68), (166, 38))
            .Paint(blimp, Palette.Gold, 0.5, 3);
        new Shape(Width, Height).Disc(Middle, Axis, 74, 32).Paint(blimp, Palette.Red, 0.5, 22, 0.5);
        for (int seam = -2; seam <= 2; seam++)
            for (int y = Axis - 31; y < Axis + 31; y++)
            {
                double x = Middle + seam * 30 * Math.Sqrt(1 - Math.Pow((y - Axis) / 32.0, 2));
                blimp.Fill((int)x, y, 1, 1, Palette.Crimson);
            }
        Gondola(blimp);
        blimp.Outline(Palette.Ink);
        Board(blimp);
        return blimp;
    }

    private static void Gondola(Canvas blimp)
    {
        foreach (int x in new[] { 58, 94 }) blimp.Fill(x, 64, 2, 10, Palette.Iron);
        blimp.Block(50, 73, 54, 12, Palette.Wood, 2);
        for (int window = 0; window < 5; window++) blimp.Fill(54 + window * 10, 76, 6, 4, Palette.Amber);
        blimp.Block(106, 76, 8, 6, Palette.DarkMetal, 2);
    }

    /// <summary>The pictures lie over its dark inside, 68 x 32.</summary>
    private static void Board(Canvas blimp)
    {
        blimp.Block(Middle - 37, Axis - 19, 74, 38, Palette.Gold, 2);
        blimp.Fill(Middle - 35, Axis - 17, 70, 34, Palette.Ink);
        for (int x = 0; x < 8; x++)
        {
            blimp.Fill(Middle - 33 + x * 9, Axis - 19, 2, 1, Palette.Flare);
            blimp.Fill(Middle - 33 + x * 9, Axis + 18, 2, 1, Palette.Flare);
        }
    }
}
