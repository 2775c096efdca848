using Orvane.Art.Badges;
using Orvane.Art.Drawing;
using Orvane.Art.Output;

namespace Orvane.Art.Effects;

/// <summary>Says over somebody's head which gift they have just used.</summary>
public static class Gifts
{
    private const int Width = 32, Height = 40;

    private static readonly HashSet<string> hurting =
        ["system-hack", "ultra-dismantle", "poison-gas", "bad-air", "critical-attack", "arson", "cryo-blast", "kamikaze", "gifted"];

    private static readonly HashSet<string> helping = ["first-aid", "healing-rain", "rush-command", "urgent-repair",
        "stasis-shield", "purification"];

    public static IEnumerable<Sprite> DrawAll() => Cards.Gifts(16).Select(gift =>
        Sprite.Strip($"effect/gift/{gift.Name}", 14, Blasts.Frames(12, t => Frame(gift.Sign, PlateOf(gift.Name), t))));

    /// <summary>Red for what is done to others, green for what is done for them, violet for what one does for oneself.</summary>
    private static Ramp PlateOf(string gift) =>
        hurting.Contains(gift) ? Palette.Red : helping.Contains(gift) ? Palette.Green : Palette.Purple;

    private static Canvas Frame(Canvas sign, Ramp plate, double t)
    {
        var canvas = new Canvas(Width, Height);
        double open = Math.Min(1, t * 4);
        double fade = Math.Clamp((1 - t) * 4, 0, 1);
        int rise = (int)(10 * (1 - Math.Pow(1 - Math.Min(1, t * 1.6), 2)));
        int middle = 27 - rise;
        for (int ray = 0; ray < 8; ray++)
        {
            double angle = ray * Math.Tau / 8 + t * 1.2;
            double near = 10 + t * 2;
            double far = near + 4 * open * fade;
            canvas.Line((int)(16 + Math.Cos(angle) * near), (int)(middle + Math.Sin(angle) * near), (int)(16 + Math.Cos(angle) * far),
                (int)(middle + Math.Sin(angle) * far),
                (ray % 2 == 0 ? Palette.Flare : plate[3]).Fade(fade));
        }
        new Shape(Width, Height).Disc(16, middle, 10.5 * open + 0.01).Paint(canvas, new(Palette.Snow.Fade(fade)));
        new Shape(Width, Height).Disc(16, middle, 9.5 * open + 0.01)
            .Paint(canvas, new(plate[0].Fade(fade), plate[1].Fade(fade), plate[2].Fade(fade)), 0.4, 3);
        if (open > 0.6) canvas.Draw(sign, 8, middle - 8, alpha: fade);
        return canvas;
    }
}
