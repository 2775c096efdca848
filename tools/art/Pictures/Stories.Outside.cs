using Orvane.Art.Badges;
using Orvane.Art.Drawing;
using Orvane.Art.Items;
using Orvane.Art.Ships;
using Orvane.Art.Space;

namespace Orvane.Art.Pictures;

/// <summary>What lies under the sky.</summary>
public static partial class Stories
{
    private static void Target(Canvas canvas, int x, int y)
    {
        canvas.Ball(x + 60, y + 60, 62, new(Palette.Night, Palette.Slate, Palette.Iron, Palette.Steel, Palette.Silver), 0.5);
        foreach (var (radius, color) in new[] { (38, Palette.Snow), (29, Palette.Scarlet), (20, Palette.Snow), (11, Palette.Scarlet) })
            new Shape(canvas.Width, canvas.Height).Disc(x + 52, y + 54, radius, radius * 0.92).Paint(canvas, new(color));
    }

    /// <summary>Two moons that nearly touch, with room for one ship between them.</summary>
    private static void Gap(Canvas canvas)
    {
        Ramp stone = new(Palette.Ink, Palette.Plum, Palette.Slate, Palette.Iron, Palette.Steel);
        canvas.Ball(70, 190, 190, stone, 0.5);
        canvas.Ball(576, 180, 196, stone, 0.4);
    }

    /// <summary>A small bright head, and dust that streams away from it and spreads.</summary>
    private static void Comet(Canvas canvas, int x, int y)
    {
        const double Length = 400, Slope = -0.24;
        Ramp dust = new(Palette.Navy, Palette.Cobalt, Palette.Azure, Palette.Cyan, Palette.Ice);
        Noise streaks = new(5);
        double stretch = Math.Sqrt(1 + Slope * Slope);
        for (int row = 0; row < canvas.Height; row++)
        {
            for (int column = 0; column < x + 20; column++)
            {
                double along = (x - column + (y - row) * -Slope) / stretch;
                double across = ((y - row) + (x - column) * Slope) / stretch / (13 + Math.Max(0, along) * 0.17);
                if (along is < 0 or > Length || Math.Abs(across) > 1) continue;
                double light = (1 - along / Length) * (1 - across * across) * (0.45 + streaks.Cloud(across * 5 + 9, along / 240, 3));
                if (light * 1.6 > Pattern.Threshold(column, row)) canvas.Dot(column, row, dust.Lit(light, column, row, dither: 0.4));
            }
        }
        canvas.Glow(x, y, 60, Palette.Ice, 0.5);
        canvas.Ball(x, y, 15, new(Palette.Cyan, Palette.Ice, Palette.Snow), 0.4, outlined: false);
    }

    /// <summary>A door without a house. It is shut, and its sign forbids something.</summary>
    private static void ShutDoor(Canvas canvas)
    {
        const int Left = 508, Top = 102, Across = 108, High = 152, Threshold = Top + High;
        canvas.Glow(Left + Across / 2.0, Top + High / 2.0, 140, Palette.Amber, 0.35);
        canvas.Block(Left - 11, Top - 11, Across + 22, High + 11, Palette.Metal, 3);
        canvas.Block(Left, Top, Across, High, Palette.Red, 1);
        foreach (int side in new[] { 11, 58 })
        {
            canvas.Block(Left + side, Top + 10, 39, 22, Palette.Red, 1);
            canvas.Block(Left + side, Top + 84, 39, 58, Palette.Red, 1);
        }
        canvas.Ball(Left + Across - 10, Top + 76, 5, Palette.Gold, 0.3);
        canvas.Block(Left + 28, Top + 18, 52, 52, Palette.Bone, 4);
        new Shape(Width, Height).Disc(Left + 54, Top + 44, 21, 21).Paint(canvas, new(Palette.Scarlet));
        canvas.Fill(Left + 40, Top + 40, 28, 8, Palette.Snow);
        canvas.Fill(Left, Threshold - 3, Across, 3, Palette.Flare);
        canvas.Block(Left - 20, Threshold, Across + 40, 8, Palette.Metal, 2);
        new Shape(Width, Height).Polygon((Left + 6, Threshold + 10), (Left + Across - 6, Threshold + 10),
            (Left + Across + 14, Threshold + 34), (Left - 14, Threshold + 34)).Paint(canvas, Warm, 0.55, 3);
    }

    private static Stage Yard(string hull, int faction, int x, int y) =>
        Sky("gold").Planet("moon", 474, 16, 62).Floor(Night, 290).Hull(hull, faction, x, y)
            .DistantHull("skiff", 2, 414, 194).Do(Stands).Put(Motifs.Spark, 236, 216, 40).Lamp(256, 236, 60);

    private static void Stands(Canvas canvas)
    {
        foreach (int x in new[] { 140, 280, 450, 500 }) canvas.Block(x, 262, 8, 32, Palette.Gold, 2);
        for (int x = 0; x < Width; x += 26) canvas.Block(x, 314, 4, 30, Palette.Wood, 3);
        canvas.Block(0, 322, Width, 4, Palette.Wood, 3);
        for (int x = 13; x < Width; x += 104) canvas.Ball(x, 348, 6, Palette.DarkMetal, 0.2);
    }

    private static Stage Market()
    {
        Stage stage = Sky("static").Floor(Night, 246);
        for (int i = 0; i < 4; i++)
        {
            int x = 16 + i * 158;
            Ramp cloth = Cloths[i];
            stage.Boards(x, 126, 136, 120, Cloths[(i + 3) % 6], 1, 17).Boards(x + 10, 196, 116, 50, Palette.Wood, 2, 23);
            for (int s = 0; s < 8; s++)
                stage.Canvas.Fill(x - 4 + s * 18, 132, 18, 22 + s % 2 * 5, s % 2 == 0 ? cloth[2] : Palette.Cream);
            stage.Put(Goods[i], x + 16, 162, 36).Put(Goods[i + 4], x + 70, 162, 36);
        }
        int Cord(int x) => 80 + (int)(Math.Sin(x * 0.02 - 0.4) * 14);
        for (int x = 0; x < Width; x++) stage.Canvas.Dot(x, Cord(x) - 3, Palette.Umber);
        for (int x = 20; x < Width; x += 40) stage.Lamp(x, Cord(x), 26);
        return stage.Person("tax-collector", -6, 238, 3).Person("hob-marrow", 574, 242, 3, mirror: true);
    }

    private static Stage Street()
    {
        Stage stage = Sky("ember").Floor(Night, 300);
        int[] heights = [150, 190, 120, 170, 140];
        for (int i = 0; i < 5; i++)
        {
            int x = i * 128 + 4;
            int top = 300 - heights[i];
            stage.Boards(x, top, 118, heights[i], Palette.DarkMetal, 2, 39).Block(x - 3, top - 8, 124, 8, Palette.Fire, 1);
            for (int row = 0; row < heights[i] / 46; row++)
                for (int column = 0; column < 3; column++)
                {
                    int left = x + 14 + column * 34;
                    int y = top + 14 + row * 42;
                    bool lit = (i * 7 + row * 3 + column * 5) % 4 != 0;
                    if (lit) stage.Do(c => c.Glow(left + 9, y + 10, 22, Palette.Orange, 0.3));
                    stage.Block(left, y, 18, 20, lit ? Palette.Light : Night, 1);
                }
        }
        return stage.Do(c => Washing(c, 128, 130, 384)).Put("module/turret", 90, 100, 48).Put("module/turret", 500, 100, 48)
            .Person("nia-corrigan", 574, 238, 3, mirror: true);
    }

    private static void Washing(Canvas canvas, int x, int y, int length)
    {
        for (int i = 0; i < length; i++) canvas.Fill(x + i, y + (int)(24 * (1 - Math.Pow(i * 2.0 / length - 1, 2))), 1, 1, Palette.Silver);
        for (int i = 1; i < 12; i++)
        {
            int at = i * length / 12;
            int top = y + (int)(24 * (1 - Math.Pow(at * 2.0 / length - 1, 2)));
            canvas.Block(x + at, top + 1, 14, 16 + i % 3 * 5, Cloths[i % 6], 2);
        }
    }

    private static IconBrush DarkLighthouse(IconBrush i) => i
        .Polygon(Palette.DarkMetal, 0.6, (6, 5), (10, 5), (11.5, 15.5), (4.5, 15.5)).Box(Palette.DarkMetal, 0.85, 5.4, 8, 5.2, 1.8)
        .Box(Palette.DarkMetal, 0.85, 5, 12, 6, 1.8)
        .Box(Palette.DarkMetal, 0.45, 5.7, 2, 4.6, 3).Polygon(Palette.DarkMetal, 0.7, (5, 2), (8, 0.3), (11, 2));

    private static void Haze(Canvas canvas, Color color)
    {
        var noise = new Noise(77);
        for (int y = 90; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                double density = noise.Cloud(x / 160.0, y / 40.0, 4) + (y - 200) / 500.0;
                if (density > 0.5 + Pattern.Threshold(x, y) * 0.12) canvas.Dot(x, y, color.Fade(0.35));
            }
    }

    private static void IceRing(Canvas canvas)
    {
        canvas.Glow(320, 150, 120, Palette.Cream, 0.4);
        canvas.Ball(320, 150, 44, new(Palette.Cream, Palette.Flare, Palette.Snow), 0.6, outlined: false);
        var random = new Random(9);
        for (int i = 0; i < 240; i++)
        {
            double angle = i / 240.0 * Math.Tau;
            double reach = 1 + random.NextDouble() * 0.16;
            int size = random.Next(2, 8) + (Math.Sin(angle) > 0 ? 4 : 0);
            Ramp ice = new(Palette.Azure, Palette.Cyan, Palette.Ice, Palette.Snow);
            new Prop(b => b.Polygon(ice, 0.6, (1, 6), (7, 1), (14, 5), (13, 12), (5, 15)),
                (int)(320 + Math.Cos(angle) * 270 * reach), (int)(170 + Math.Sin(angle) * 80 * reach), size + 4).Paint(canvas);
        }
    }

    private static void Signpost(Canvas canvas, int x, int y)
    {
        canvas.Block(x + 22, y, 6, 90, Palette.Wood, 2);
        new Shape(Width, Height).Polygon((x - 8, y + 4), (x + 56, y - 8), (x + 60, y + 20), (x - 4, y + 32))
            .Paint(canvas, Palette.Wood, 0.7, 2);
        canvas.Line(x + 4, y + 14, x + 48, y + 5, Palette.Umber);
        canvas.Line(x + 6, y + 22, x + 34, y + 16, Palette.Umber);
    }

    private static void Crystals(Canvas canvas)
    {
        foreach (var (x, foot, height, side) in new[]
            { (500, 238, 120, -1), (190, 240, 130, 1), (320, 258, 214, 1), (90, 270, 76, -1), (446, 284, 96, 1), (584, 290, 84, -1) })
        {
            canvas.Glow(x, foot - height * 0.4, height * 0.7, Palette.Orchid, 0.35);
            Crystal(canvas, x - side * height * 0.1, foot - 4, height * 0.6, side * -0.35);
            Crystal(canvas, x + side * height * 0.12, foot - 4, height * 0.7, side * 0.3);
            Crystal(canvas, x, foot, height, 0.04);
            Crystal(canvas, x + side * height * 0.16, foot + 3, height * 0.34, side * 0.5);
            if (height > 90) Crystal(canvas, x - side * height * 0.15, foot + 3, height * 0.28, side * -0.45);
        }
        canvas.Line(324, 92, 334, 112, Palette.Ink);
        canvas.Line(334, 112, 325, 134, Palette.Ink);
        canvas.Line(325, 134, 332, 152, Palette.Ink);
    }

    /// <summary>A six-sided column with a point, of which three sides are seen: the left one has the light.</summary>
    private static void Crystal(Canvas canvas, double x, double foot, double height, double lean)
    {
        Ramp ramp = new(Palette.Plum, Palette.Violet, Palette.Orchid, Palette.Pink);
        Canvas column = new(Width, Height);
        double half = height * 0.13;
        (double X, double Y) At(double side, double up) => (x + side * half + lean * up * height, foot - up * height);
        foreach (var (left, right, light) in new[] { (-1.0, -0.3, 0.95), (-0.3, 0.55, 0.6), (0.55, 1.0, 0.25) })
        {
            Shape face = new Shape(Width, Height)
                .Polygon(At(left, 0), At(left, 0.8 - left * 0.04), At(0.1, 1), At(right, 0.8 - right * 0.04), At(right, 0));
            for (int row = Math.Max(0, (int)(foot - height)); row < Math.Min(Height, foot + 1); row++)
            {
                for (int i = 0; i < Width; i++)
                    if (face[i, row]) column.Dot(i, row, ramp.Lit(light - 0.3 * (row - foot + height) / height, i, row, 1));
            }
        }
        column.Outline(Palette.Ink);
        canvas.Draw(column, 0, 0);
    }

    private static void Dishes(Canvas canvas)
    {
        Backdrops.DarkSun(canvas, 320, 60, 18);
        foreach (int i in Enumerable.Range(0, 12).OrderBy(i => Math.Sin(i * Math.PI / 6)))
        {
            double angle = i * Math.PI / 6;
            int x = (int)(320 + Math.Cos(angle) * 250);
            int y = (int)(245 + Math.Sin(angle) * 60);
            int size = (int)(26 + Math.Sin(angle) * 9);
            canvas.Block(x - 3, y, 6, size + 16, Palette.DarkMetal, 3);
            double lean = (320 - x) / 300.0;
            new Shape(Width, Height).Disc(x, y, size, size * 0.7).Without(new Shape(Width, Height)
                .Disc(x + lean * 10, y - size * 0.5, size * 1.02, size * 0.62)).Paint(canvas, Palette.Metal, 0.6, 3);
            canvas.Line(x, y, (int)(x + lean * 14), y - size, Palette.Silver);
            canvas.Ball(x + lean * 14, y - size, 2, Palette.Red, 0);
        }
    }

    /// <summary>What is left of the light on the planets around, on the side of the star.</summary>
    private static void Crescents(Canvas canvas)
    {
        foreach (var (x, y, radius) in new[] { (90, 70, 22), (196, 176, 9), (474, 46, 11), (560, 140, 34), (432, 196, 7) })
        {
            double away = Math.Sqrt((x - 320) * (x - 320) + (y - 104) * (y - 104));
            canvas.Ball(x, y, radius, new(Palette.Orchid), 0, outlined: false);
            canvas.Ball(x + 2 * (x - 320) / away, y + 2 * (y - 104) / away, radius, new(Palette.Ink), 0, outlined: false);
        }
    }

    /// <summary>All have switched off their lights. One is late.</summary>
    private static Stage DarkFleet()
    {
        Stage stage = Sky("ink").Do(c => Backdrops.DarkSun(c, 320, 84, 56));
        string[] hulls = ["sparrow", "mule", "jab", "heron", "camel", "sabre"];
        for (int i = 0; i < 26; i++)
        {
            int row = i / 13;
            Canvas far = HullIcon.Draw(hulls[i * 5 % 6], 0);
            stage.Canvas.Draw(Unlit(far), i % 13 * 50 - row * 24, 116 + row * 30 + i * 7 % 13);
        }
        stage.Do(c => c.Glow(322, 100, 40, Palette.Amber, 0.3)).Ship("mule", 2, 306, 92, 1);
        foreach (var (hull, x, y) in new[] { ("sparrow", -60, 190), ("jab", 200, 200), ("mule", 440, 180) })
            UnlitHull(stage.Canvas, hull, x, y);
        return stage;
    }

    private static void UnlitHull(Canvas canvas, string hull, int x, int y) =>
        canvas.Draw(Unlit(HullPainter.Draw(HullForm.Of(hull), PaintScheme.Factions[0]).First().Picture), x, y);

    /// <summary>The dark star's light lies on its back; the rest is shadow.</summary>
    private static Canvas Unlit(Canvas ship)
    {
        ship.Recolor((x, y, color) => ship[x, y - 1].IsClear ? Palette.Violet
            : (color.R + color.G + color.B) switch { < 220 => Palette.Ink, < 480 => Palette.Night, _ => Palette.Navy });
        return ship;
    }

    private static void Luggage(Canvas canvas)
    {
        for (int row = 0; row < 5; row++)
            for (int i = 0; i < 10 - row; i++)
                new Prop(row % 2 == 0 ? Household.Suitcase : Household.LunchBox,
                    20 + i * (60 + row * 9) + row * 12, 20 + row * 58 + i % 2 * 8, 34 + row * 8).Paint(canvas);
    }
}
