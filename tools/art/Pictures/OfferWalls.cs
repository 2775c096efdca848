using Orvane.Art.Badges;
using Orvane.Art.Drawing;
using Orvane.Art.Items;
using Orvane.Art.Output;

namespace Orvane.Art.Pictures;

/// <summary>
/// What stands behind the pages of offers: large things at dusk, to the right and below, where cards and rows leave room.
/// </summary>
public static class OfferWalls
{
    private const int Width = 454, Height = 232, FloorHeight = 26;

    private static readonly Ramp Evening = new(Palette.Umber, Palette.Bark);

    private static readonly (string Name, Ramp Light, Prop[] Props)[] All =
    [
        ("welcome", Evening,
            [new(Household.Bread, 262, 96, 70), new("currency/ridudiv", 330, 76, 56), new(Household.Basket, 300, 90, 128),
                new(Household.Apple, 420, 174, 34), new(Household.Letter, 14, 152, 56)]),
        ("tasks", Palette.Blue, [new("badge/star", 330, 80, 120), new("weapon/sword", 244, 110, 96), new(Motifs.Hammer, 14, 140, 66)]),
        ("manual", Palette.Purple,
            [new("module/training-book", 316, 76, 132), new("module/book", 246, 134, 74), new(Motifs.Candle, 20, 136, 72)]),
        ("today", Palette.Blue, [new("tool/jar-of-hours", 336, 84, 124), new("tool/jar-of-minutes", 262, 126, 82)]),
        ("money-back", Evening,
            [new("currency/credits", 344, 100, 106), new("currency/credits", 274, 134, 74), new("currency/credits", 330, 168, 40)]),
        ("sum", Palette.Purple,
            [new("currency/ridudiv", 326, 78, 128), new("currency/ridudiv", 258, 116, 92), new("currency/ridudiv", 226, 158, 50)]),
        ("swap", Palette.Green,
            [new(Household.Box, 336, 90, 116), new(Household.Suitcase, 256, 126, 82), new("gear/second-best-hat", 362, 58, 62)]),
        ("larger-ship", Evening, [new(Household.Piano, 322, 84, 126), new(Household.Box, 246, 132, 76), new(Household.Box, 12, 152, 56)]),
        ("change", Evening, [new(Household.CatKey, 250, 130, 76), new("currency/credits", 322, 96, 110)]),
        ("month", Palette.Purple,
            [new(Motifs.HalfMoon, 334, 52, 116), new("paper/maybe-card", 264, 118, 92), new("key/card", 14, 150, 58)]),
        ("regular", Palette.Red, [new(Household.Armchair, 322, 80, 128), new(Household.Mug, 258, 146, 60)]),
        ("spent", Palette.Purple, [new(Motifs.Scales, 312, 70, 136), new("currency/ridudiv", 256, 140, 66)]),
        ("head-start", Palette.Green,
            [new(Motifs.Comet, 330, 52, 120), new(Household.Basket, 262, 126, 82), new(Household.Mug, 14, 152, 54)]),
        ("fortune", Palette.Blue,
            [new(Motifs.Spark, 8, 8, 24), new(Motifs.Spark, 198, 10, 18), new(Motifs.Spark, 196, 184, 26), new(Motifs.Spark, 10, 186, 20)]),
        ("letters", Palette.Green,
            [new(Household.Letter, 330, 90, 118), new(Motifs.Bird, 264, 124, 82), new("paper/farewell-speech", 14, 142, 64)]),
        ("channel", Palette.Blue, [new("pack/parcel", 328, 84, 122), new(Household.Key, 262, 138, 66), new("pack/parcel", 14, 152, 54)]),
        ("post-round", Palette.Purple,
            [new(Household.Letter, 326, 82, 124), new(Household.Umbrella, 262, 128, 78), new(Household.Letter, 14, 150, 58)]),
        ("errands", Palette.Blue,
            [new("pack/parcel", 330, 84, 122), new("pack/parcel", 346, 40, 70), new(Household.LiftedHat, 262, 134, 72),
                new(Household.Letter, 14, 150, 58)]),
        ("stamps", Palette.Green,
            [new("sticker/waving-sun", 330, 80, 110), new("sticker/teapot", 250, 124, 78), new(Household.Scissors, 14, 138, 66)]),
        ("parcel-of-the-day", Evening,
            [new("pack/heavy-parcel", 330, 84, 122), new(Household.Mug, 268, 146, 60), new(Household.Basket, 14, 118, 88)]),
        ("small-sphere", Palette.Blue,
            [new(Motifs.Spark, 8, 8, 24), new(Motifs.Comet, 186, 8, 40), new(Motifs.Spark, 14, 128, 18), new(Motifs.Spark, 206, 120, 22)]),
        ("sphere-food", Palette.Green,
            [new(Household.Bowl, 322, 90, 124), new("module/gear", 258, 136, 70), new(Household.Apple, 14, 152, 54)]),
    ];

    /// <summary>The star party has its tabs above them.</summary>
    private static readonly (string Name, Ramp Light, Prop[] Props)[] Party =
    [
        ("guests", Palette.Purple,
            [new("tool/deck-chair", 8, 78, 104), new(Motifs.Lantern, 18, 2, 56), new(Motifs.Lantern, 510, 2, 56),
                new(Household.Glass, 470, 116, 62), new(Household.Glass, 526, 130, 48)]),
        ("party", Evening,
            [new(Motifs.Lantern, 18, 2, 60), new(Motifs.Lantern, 104, 2, 44), new(Motifs.Lantern, 436, 2, 44),
                new(Motifs.Lantern, 506, 2, 60), new("tool/deck-chair", 12, 80, 102), new(Household.Piano, 452, 64, 118)]),
        ("party-tasks", Palette.Green,
            [new(Household.Basket, 450, 60, 122), new(Household.Bowl, 376, 108, 70), new(Household.Glass, 14, 114, 62)]),
        ("meteors", Palette.Blue,
            [new(Motifs.Comet, 404, 46, 92), new(Motifs.Comet, 118, 44, 56), new(Motifs.Comet, 356, 12, 36), new(Motifs.Spark, 210, 10, 18),
                new(Motifs.Spark, 12, 56, 22), new(Motifs.Spark, 548, 88, 22),
            new(Motifs.Telescope, 30, 96, 82), new("tool/deck-chair", 476, 98, 84)]),
        ("party-shop", Palette.Purple,
            [new("badge/star", 456, 60, 118), new(Household.Box, 380, 108, 70), new(Household.Glass, 14, 114, 62)]),
    ];

    /// <summary>Behind what explains the activities.</summary>
    private static readonly (string Name, Ramp Light, Prop[] Props)[] Helps =
    [
        ("help", Palette.Blue, [new("tool/reading-lamp", 264, 59, 54), new("module/book", 228, 80, 32)]),
        ("help-post", Palette.Purple, [new("tool/reading-lamp", 264, 59, 54), new(Household.Letter, 226, 78, 36)]),
        ("help-sphere", Palette.Green, [new("tool/reading-lamp", 264, 59, 54), new(Household.Bowl, 226, 78, 36)]),
        ("help-offers", Evening, [new("tool/reading-lamp", 264, 59, 54), new("currency/credits", 228, 80, 32)]),
        ("help-party", Palette.Purple, [new(Household.Glass, 236, 78, 34), new("badge/star", 276, 74, 38)]),
    ];

    private static readonly Prop[] choice =
        [new(Motifs.Comet, 64, 10, 56), new(Motifs.Spark, 20, 22, 26), new(Motifs.Spark, 36, 100, 16), new(Motifs.Spark, 552, 60, 22),
            new(Motifs.Telescope, 2, 140, 74), new(Household.Armchair, 524, 142, 72)];

    public static IEnumerable<Sprite> DrawAll() =>
    [
        .. All.Select(static wall => new Sprite($"offer/wall/{wall.Name}", Draw(Width, Height, wall.Light, wall.Props))),
        .. Party.Select(static wall => new Sprite($"offer/wall/{wall.Name}", Draw(584, 198, wall.Light, wall.Props))),
        new("offer/wall/sphere-choice", Draw(600, 232, Palette.Blue, choice)),
        .. Helps.Select(static wall => new Sprite($"offer/wall/{wall.Name}", Draw(324, 138, wall.Light, wall.Props))),
    ];

    private static Canvas Draw(int width, int height, Ramp light, Prop[] props)
    {
        Canvas things = new(width, height);
        foreach (Prop prop in props) prop.Paint(things);
        things.Recolor((_, _, color) => AtDusk(color, light));
        int floor = height - FloorHeight;
        Canvas wall = new(width, height);
        wall.Fill(0, 0, width, height, Palette.Night);
        for (int x = 0; x < width; x += 24) wall.Fill(x, 0, 1, floor, Palette.Ink);
        wall.Glow(width - 104, height - 102, 170, light[1], 0.35);
        wall.Fill(0, floor, width, FloorHeight, Palette.Ink);
        wall.Fill(0, floor, width, 1, light[0]);
        wall.Draw(things, 0, 0);
        wall.Frame(0, 0, width, height, Palette.Ink);
        return wall;
    }

    /// <summary>Of all the colors only how bright they are is left, and the light of the room.</summary>
    private static Color AtDusk(Color color, Ramp light) => ((color.R * 2 + color.G * 3 + color.B) / 6) switch
    {
        < 45 => Palette.Ink,
        < 105 => Palette.Night,
        < 175 => light[0],
        _ => light[1].Fade(0.5),
    };
}
