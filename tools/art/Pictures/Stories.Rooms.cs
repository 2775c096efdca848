using Orvane.Art.Badges;
using Orvane.Art.Crew;
using Orvane.Art.Drawing;
using Orvane.Art.Items;
using Orvane.Art.Space;

namespace Orvane.Art.Pictures;

/// <summary>What stands within walls.</summary>
public static partial class Stories
{
    private static Stage Counter()
    {
        Stage stage = Room(Night);
        for (int i = 0; i < 4; i++)
        {
            int x = 50 + i * 140;
            stage.Block(x, 90, 110, 110, Palette.Wood, 2).Do(c => c.Fill(x + 8, 98, 94, 94, i == 0 ? Palette.Clay : Palette.Ink));
            // What one does here lies before the middle.
            if (i == 0) stage.Lamp(x + 55, 112, 70).Person("sorting-clerk", x + 42, 136, 3); // behind the counter
            else stage.Do(c => { for (int line = 104; line < 192; line += 9) c.Fill(x + 8, line, 94, 2, Palette.Slate); });
        }
        stage.Block(20, 200, 600, 14, Palette.Wood, 3).Boards(30, 215, 580, 75, Palette.Wood).Block(520, 176, 26, 24, Palette.Red);
        return stage.Do(c => // the strip of numbers, down to the floor and on
        {
            for (int y = 196; y < 330; y++)
                c.Fill(528 + (int)(Math.Sin(y * 0.06) * 6) + Math.Max(0, y - 290), y, 12, 1, y % 14 < 2 ? Palette.Silver : Palette.Snow);
        });
    }

    private static void RoundWindow(Canvas canvas, int x, int y, int radius)
    {
        canvas.Ball(x, y, radius + 8, Palette.Gold, 0.3);
        Window(canvas, x, y, radius, "rose");
        canvas.Fill(x - 2, y - radius, 4, radius * 2, Palette.Clay);
        canvas.Fill(x - radius, y - 2, radius * 2, 4, Palette.Clay);
    }

    /// <summary>A round piece of sky in a dark rim.</summary>
    private static void Window(Canvas canvas, int x, int y, int radius, string nebula)
    {
        Canvas sky = Sky(nebula).Canvas;
        canvas.Ball(x, y, radius, new(Palette.Ink), 0, outlined: false);
        for (int j = -radius; j < radius; j++)
            for (int i = -radius; i < radius; i++)
                if (i * i + j * j < (radius - 1) * (radius - 1)) canvas[x + i, y + j] = sky[x + i, y + j];
    }

    private static void Hooks(Canvas canvas)
    {
        canvas.Block(400, 90, 210, 10, Palette.Wood, 3);
        for (int i = 0; i < 6; i++) canvas.Block(414 + i * 34, 100, 4, 12, Palette.Gold, 3);
        new Prop("gear/good-coat", 400, 108, 64).Paint(canvas);
        new Prop("gear/second-best-hat", 536, 100, 48).Paint(canvas);
    }

    private static Stage Mugs()
    {
        const int Shelves = 3, MugsOnEach = 6, Missing = 8;
        Stage room = Room(Night).Do(Kiln);
        for (int i = 0; i < Shelves * MugsOnEach; i++)
        {
            int x = 236 + i % MugsOnEach * 62, y = 60 + i / MugsOnEach * 72;
            if (i % MugsOnEach == 0) room.Block(x - 10, y + 46, 384, 6, Palette.Wood, 3);
            if (i != Missing) room.Put("tool/coffee", x, y, 46);
        }
        return room.HangingLamp(420, 20, 70);
    }

    private static void Kiln(Canvas canvas)
    {
        canvas.Glow(110, 230, 150, Palette.Orange, 0.35);
        new Shape(Width, Height).Disc(110, 250, 90, 110).Where((_, y) => y > 300, false).Paint(canvas, Warm, 0.6, 8, 0.4);
        canvas.Block(92, 60, 36, 90, Warm, 2);
        canvas.Ball(110, 250, 36, new(Palette.Ink), 0);
        Ramp embers = new(Palette.Crimson, Palette.Scarlet, Palette.Orange, Palette.Amber, Palette.Flare);
        canvas.Ball(110, 256, 30, embers, 0.8, outlined: false);
    }

    private static void Heap(Canvas canvas, int middle, int bottom, int rows, int size)
    {
        var random = new Random(rows);
        for (int row = 0; row < rows; row++)
            for (int i = -(rows - row) / 2 - 3; i <= (rows - row) / 2 + 3; i++)
                new Prop(Household.Letter,
                    middle + 60 + i * 17 + random.Next(-6, 7), bottom - row * 8 + random.Next(-3, 4), size).Paint(canvas);
    }

    private static Stage SortingRoom()
    {
        Stage stage = Room(Warm);
        for (int row = 0; row < 9; row++)
            for (int column = 0; column < 21; column++)
            {
                int x = 6 + column * 30;
                int y = 4 + row * 30;
                stage.Do(c => c.Block(x, y, 26, 26, Warm, 1)).Do(c => c.Fill(x + 2, y + 2, 22, 22, Palette.Umber));
                if ((row * 7 + column * 5) % 3 != 0) stage.Put(Household.Letter, x + 3, y + 8, 18);
            }
        return stage.Do(Ladder).Do(c => Heap(c, 60, 320, 5, 26)).Lamp(320, 120, 110).Person("sorting-clerk", 424, 96, 3, Pose.Work);
    }

    private static void Ladder(Canvas canvas)
    {
        foreach (int x in new[] { 440, 480 }) canvas.Block(x, 20, 5, 300, Palette.Wood, 3);
        for (int y = 34; y < 320; y += 20) canvas.Block(445, y, 34, 4, Palette.Wood, 3);
    }

    /// <summary>Tonight's guests sit high enough to be seen behind whoever speaks.</summary>
    private static Stage Studio()
    {
        const int Podium = 214;
        Stage stage = Room(Night);
        foreach (int side in new[] { 0, 1 }) stage.Do(c => Curtain(c, side * (Width - 86), 86, Podium));
        foreach (int x in new[] { 190, 320, 450 }) stage.HangingLamp(x, 116, 60, Podium - 6);
        stage.Do(c => Bulbs(c, 120, 24, 400, 76));
        stage.Block(0, Podium, Width, 10, Palette.Red, 3).Boards(0, Podium + 11, Width, 64, Palette.Red, 1, 32);
        for (int x = 20; x < Width; x += 40) stage.Do(c => c.Ball(x, Podium + 18, 3, Palette.Light, 0));
        return stage.Person("tax-collector", 108, Podium - 66, 3).Person("hatstand", 178, Podium - 66, 3)
            .Put(Household.Armchair, 290, Podium - 58, 60)
            .Person("sorting-clerk", 396, Podium - 66, 3, mirror: true).Person("hob-marrow", 470, Podium - 66, 3, mirror: true);
    }

    /// <summary>Whoever is new stands before the open lock, at the left.</summary>
    private static Stage Gangway()
    {
        const int Floor = 244, Lock = 165;
        Stage stage = new(Width, Height, Night, Floor);
        stage.Floor(Night, Floor).Do(c =>
        {
            c.Ball(Lock, 132, 112, Palette.Metal, 0.3);
            c.Ball(Lock, 132, 100, Palette.DarkMetal, 0.3);
            Window(c, Lock, 132, 92, "violet");
            for (int bolt = 0; bolt < 16; bolt++)
            {
                double angle = bolt * Math.Tau / 16;
                c.Ball(Lock + Math.Cos(angle) * 106, 132 + Math.Sin(angle) * 106, 2.5, Palette.Gold, 0);
            }
            new Shape(Width, Height).Polygon((Lock - 62, Floor), (Lock + 62, Floor), (Lock + 100, Height), (Lock - 100, Height))
                .Paint(c, Palette.Red, 0.3, 6);
            for (int line = 0; line < 5; line++) c.Fill(Lock - 58 - line * 7, Floor + 10 + line * 23, 116 + line * 14, 2, Palette.Wine);
        });
        foreach (int x in new[] { 332, 470, 608 }) stage.HangingLamp(x, 40, 60, Floor);
        return stage.Put("pack/parcel", 300, Floor - 26, 34).Put(Household.Suitcase, 12, Floor - 30, 40);
    }

    /// <summary>A table under a lamp, and what nobody has opened yet at both sides of it.</summary>
    private static Stage Unpacking()
    {
        const int Top = 178;
        Stage stage = Room(new(Palette.Ink, Palette.Pine, Palette.Jade, Palette.Leaf));
        string[] parcels = ["pack/parcel", "pack/heavy-parcel", "pack/ore-sack", "pack/parcel", "pack/humming-parcel", "pack/gas-bottle"];
        foreach (int side in new[] { 0, 1 })
            for (int shelf = 0; shelf < 3; shelf++)
            {
                int x = side * 452 + 16;
                int y = 90 + shelf * 62;
                for (int i = 0; i < 4; i++)
                    if ((i + shelf * 3 + side) % 5 != 0)
                        stage.Put(parcels[(i + shelf * 2 + side * 3) % parcels.Length], x + 6 + i * 36, y - 34, 34);
                stage.Block(x, y, 156, 6, Palette.Wood, 2);
            }
        return stage.HangingLamp(320, 16, 130, Top)
            .Boards(216, Top + 8, 208, 116, Palette.Wood, 1).Block(204, Top, 232, 9, Palette.Wood, 3);
    }

    private static void Curtain(Canvas canvas, int x, int width, int bottom)
    {
        for (int i = 0; i < width; i++)
        {
            double fold = 0.28 + 0.24 * Math.Sin(i * 0.52) + 0.08 * Math.Sin(i * 0.17);
            canvas.Fill(x + i, 0, 1, bottom, Palette.Red.Lit(fold, 0, 0));
        }
        canvas.Fill(x, bottom - 5, width, 3, Palette.Amber);
        canvas.Fill(x - 1, 0, 1, bottom, Palette.Ink);
        canvas.Fill(x + width, 0, 1, bottom, Palette.Ink);
    }

    /// <summary>A sign with a star, and lights all around it.</summary>
    private static void Bulbs(Canvas canvas, int x, int y, int width, int height)
    {
        canvas.Block(x, y, width, height, Palette.Purple, 1);
        canvas.Block(x + 10, y + 10, width - 20, height - 20, Palette.DarkMetal, 1);
        for (int i = 0; i < 3; i++) canvas.Draw(IconBrush.Drawn(40, Motifs.Spark), x + width / 2 - 90 + i * 70, y + height / 2 - 20);
        for (int i = 6; i < width; i += 16)
            foreach (int row in new[] { y + 5, y + height - 5 })
            {
                canvas.Glow(x + i, row, 7, Palette.Amber, 0.35);
                canvas.Ball(x + i, row, 2, Palette.Light, 0, outlined: false);
            }
    }

    private static Stage Visitor(string who, Func<IconBrush, IconBrush>? thing)
    {
        // Tall enough to look over the choices.
        Stage stage = OpenDoor().Person(who, 200, 67, 9);
        return thing is null ? stage : stage.Put(thing, 358, 226, 70);
    }

    private static Stage CaptainsChair() =>
        Room(Night).HangingLamp(320, 40, 120).Put(Household.Armchair, 212, 96, 216).Person("the-cat", 250, 74, 7);

    /// <summary>One locker of many has curtains, a lamp and, on its shelf, somebody who lives there.</summary>
    private static Stage Lockers()
    {
        const int Across = 92, Top = 66, High = 228, Home = 6;
        Stage stage = Room(Night);
        for (int i = 0; i < 7; i++)
        {
            int x = i * Across - 2;
            if (i == Home) continue;
            stage.Block(x, Top, Across - 4, High, Palette.Metal, 2);
            for (int slit = 0; slit < 4; slit++) stage.Canvas.Fill(x + 22, Top + 22 + slit * 9, 44, 3, Palette.Night);
            stage.Block(x + 70, Top + 110, 6, 22, Palette.Metal, 4);
        }
        int left = Home * Across - 2;
        stage.Block(left, Top, Across - 4, High, new(Palette.Umber, Palette.Bark), 0).Lamp(left + 44, Top + 26, 70)
            .Person("stowaway", left - 18, 98, 5).Block(left + 4, 222, Across - 12, 6, Palette.Wood, 3);
        foreach (int side in new[] { 0, 1 })
            for (int fold = 0; fold < 4; fold++)
                stage.Canvas.Fill(left + (side == 0 ? 3 + fold * 5 : Across - 12 - fold * 5), Top + 4, 5, High - 10 - fold * 34,
                    fold % 2 == 0 ? Palette.Crimson : Palette.Scarlet);
        return stage;
    }

    /// <summary>A courier whom nobody can make out.</summary>
    private static Stage Doorway() =>
        OpenDoor().Person("the-postmistress", 262, 165, 5, shadow: true).Do(c => c.Block(372, 250, 44, 34, new(Palette.Ink), 0));

    private static Stage OpenDoor() => Room(Night).Block(190, 30, 260, 262, Palette.Metal, 3).Do(c =>
    {
        c.Draw(Backdrops.Nebula("violet", 640, 360).Part(0, 0, 220, 240), 210, 50);
        c.Draw(Backdrops.Stars(4, 90, 5).Part(0, 0, 220, 240), 210, 50);
        c.Glow(320, 190, 110, Palette.Cyan, 0.3);
        new Shape(Width, Height).Polygon((240, 300), (400, 300), (430, 330), (210, 330)).Paint(c, Warm, 0.55, 3);
    }).HangingLamp(120, 70, 60);
}
