using Orvane.Art.Drawing;
using Orvane.Art.Output;

namespace Orvane.Art.Items;

/// <summary>What the modules of rooms do while nothing happens: their pictures, with a little life in them.</summary>
internal static class GadgetMoves
{
    private const int Size = 16;

    public static IEnumerable<Sprite> DrawAll() =>
    [
        Strip("desk-plant", 4, (plant, frame) => Shift(plant, 0, 8, frame switch { 1 => 1, 3 => -1, _ => 0 }, 0)),
        Strip("sprinkler", 4, Rain),
        Strip("nanny", 6, (nanny, frame) => Look(nanny, frame switch { 0 or 1 => 7, 2 => 8, 3 or 4 => 9, _ => 8 })),
        Strip("tape-robot", 6, Blink),
        Strip("homing-slippers", 4, (slippers, frame) =>
        {
            Shift(slippers, 0, 8, frame == 1 ? -1 : 0, 0);
            Shift(slippers, 8, 8, frame == 3 ? 1 : 0, 0);
        }),
        Strip("tripwire", 6, Glint),
        Strip("trampoline", 4, (trampoline, frame) => Shift(trampoline, 0, 4, 0, frame is 1 or 2 ? -1 : 0)),
    ];

    private static Sprite Strip(string name, int frames, Action<Canvas, int> move) =>
        Sprite.Strip($"item/gadget/{name}/idle", 4, [.. Enumerable.Range(0, frames).Select(frame =>
        {
            Canvas picture = ItemIcons.Draw($"gadget/{name}", Size);
            move(picture, frame);
            return picture;
        })]);

    private static void Shift(Canvas picture, int top, int rows, int x, int y)
    {
        Canvas part = picture.Part(0, top, Size, rows);
        Clear(picture, top, rows);
        picture.Draw(part, x, top + y);
    }

    private static void Clear(Canvas picture, int top, int rows)
    {
        for (int y = top; y < top + rows; y++)
            for (int x = 0; x < Size; x++) picture[x, y] = default;
    }

    private static void Rain(Canvas sprinkler, int frame)
    {
        Clear(sprinkler, 8, 8);
        foreach (var (x, start) in new[] { (2, 0), (5, 4), (8, 1), (11, 6), (13, 3) })
            sprinkler.Fill(x, 8 + (start + frame * 2) % 8, 1, 1, Palette.Cyan);
    }

    /// <summary>The red eye wanders.</summary>
    private static void Look(Canvas nanny, int x)
    {
        nanny.Fill(7, 7, 2, 1, Palette.Steel);
        nanny.Fill(x, 7, 2, 1, Palette.Scarlet);
    }

    private static void Blink(Canvas robot, int frame)
    {
        if (frame == 4) robot.Fill(5, 7, 3, 1, Palette.Slate);
        if (frame % 2 == 1) robot.Dot(7, 3, Palette.Flare);
    }

    private static void Glint(Canvas tripwire, int frame)
    {
        tripwire.Fill(6, 9, 2, 1, Palette.Sand);
        tripwire.Fill(3 + frame, 9, 2, 1, Palette.Snow);
    }
}
