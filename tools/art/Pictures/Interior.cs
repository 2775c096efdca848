using Orvane.Art.Drawing;

namespace Orvane.Art.Pictures;

/// <summary>Walls and boards of a room that is large enough to show them.</summary>
internal static class Interior
{
    private const int Strip = 24, PanelLength = 60, PanelHeight = 46, Rail = 4;

    /// <summary>Striped paper above, panels below, and a ceiling that keeps the light to itself.</summary>
    public static void Wall(Canvas canvas, Ramp wall, int floor)
    {
        int rail = floor - PanelHeight - Rail;
        canvas.Fill(0, 0, canvas.Width, floor, wall[1]);
        for (int x = 0; x < canvas.Width; x += Strip * 2)
        {
            canvas.Dither(x, 0, Strip, rail, wall[0], 6);
            canvas.Fill(x, 0, 1, rail, wall[0]);
            canvas.Fill(x + Strip, 0, 1, rail, wall[0]);
            for (int y = 20; y < rail - 10; y += 34) Ornament(canvas, x + Strip * 3 / 2, y, wall[2]);
        }
        Gloom(canvas, wall[0], floor);
        canvas.Block(0, rail, canvas.Width, Rail, wall, 2);
        for (int x = -PanelLength / 2; x < canvas.Width; x += PanelLength) Panel(canvas, x, rail + Rail + 1, floor - rail - Rail - 1, wall);
        canvas.Fill(0, floor - 5, canvas.Width, 1, wall[2]);
        canvas.Fill(0, floor - 1, canvas.Width, 1, Palette.Ink);
    }

    /// <summary>Boards that run away from whoever looks, lighter in the middle.</summary>
    public static void Boards(Canvas canvas, Ramp ramp, int top)
    {
        const int Board = 34;
        int height = canvas.Height - top;
        int middle = canvas.Width / 2;
        canvas.Fill(0, top, canvas.Width, height, ramp[1]);
        canvas.Fill(0, top, canvas.Width, 2, ramp[3]);
        for (int y = top + 2; y < canvas.Height; y++)
        {
            double near = 1 + (y - top) / 110.0;
            int light = (int)(7 - (y - top) * 9.0 / height);
            for (int x = 0; x < canvas.Width; x++)
            {
                double place = (x - middle) / near / Board;
                int board = (int)Math.Floor(place);
                int end = top + 2 + (board * 37 % 60 + 60) % 60;
                bool isSeam = place - board < 1 / (near * Board) || y == end || y == end + 58;
                if (isSeam) canvas[x, y] = ramp[0];
                else if ((board & 1) == 0 && light > 0 && Pattern.Threshold(x, y) * 16 < light
                    && Math.Abs(x - middle) < canvas.Width * 0.42)
                    canvas[x, y] = ramp[2];
            }
        }
        for (int band = 0; band < 4; band++) canvas.Dither(0, canvas.Height - 32 + band * 8, canvas.Width, 8, ramp[0], 3 + band * 3);
    }

    private static void Ornament(Canvas canvas, int x, int y, Color color)
    {
        canvas.Dot(x, y - 2, color.Fade(0.6));
        canvas.Fill(x - 1, y - 1, 3, 1, color.Fade(0.4));
        canvas.Fill(x - 2, y, 5, 1, color.Fade(0.6));
        canvas.Fill(x - 1, y + 1, 3, 1, color.Fade(0.4));
        canvas.Dot(x, y + 2, color.Fade(0.6));
    }

    private static void Panel(Canvas canvas, int x, int y, int height, Ramp wall)
    {
        canvas.Fill(x, y, PanelLength, height, wall[1]);
        canvas.Fill(x, y, 1, height, wall[0]);
        canvas.Fill(x + 7, y + 5, PanelLength - 13, height - 14, wall[0]);
        canvas.Fill(x + 8, y + 6, PanelLength - 14, height - 15, wall[2]);
        canvas.Fill(x + 8, y + 6, PanelLength - 15, height - 16, wall[1]);
    }

    private static void Gloom(Canvas canvas, Color dark, int floor)
    {
        const int Bands = 6, Band = 12;
        for (int band = 0; band < Bands; band++)
        {
            int level = 15 - band * 2 - band / 2;
            canvas.Dither(0, band * Band, canvas.Width, Band, dark, level);
            canvas.Dither(band * Band, 0, Band, floor, dark, level - 4);
            canvas.Dither(canvas.Width - (band + 1) * Band, 0, Band, floor, dark, level - 4);
        }
    }
}
