namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>Colors with a meaning: rarities, ranks, highlights.</summary>
public static class ColorHelper
{
    public enum ColorPresets
    {
        Highlight, CCHighlight, Common, Elite, Unique, Epic, Hero, Special, Legendary, Trophy, LightGray, Purple, Orange, Brown, Tarnwick,
    }

    /// <summary>Stands out: what is the player's own, special, or about to change.</summary>
    public static readonly Color Yellow = Color.Parse("yellow");

    // In the tones of the art, like those that texts call by name.
    public static readonly Color Lime = Color.Parse("lime"), Red = Color.Parse("red"), Cyan = Color.Parse("cyan"),
        Magenta = Color.Parse("magenta");

    private static readonly Color[] colorPresets =
    [
        new(0.24f, 0.85f, 0.93f), new(0.24f, 1, 0.93f), Bytes(170, 179, 182), Bytes(230, 241, 245), Bytes(0, 161, 217),
        Bytes(151, 104, 209), Bytes(254, 180, 28), Bytes(255, 255, 132), Bytes(239, 195, 67), new(1, 0.82f, 0.01f),
        new(0.67f, 0.67f, 0.67f), new(0.5f, 0, 0.5f), new(1, 0.5f, 0), new(0.6f, 0.4f, 0.2f), Yellow,
    ];

    public static Color GetColor(ColorPresets preset) => colorPresets[(int)preset];

    private static Color Bytes(int r, int g, int b) => new ColorRGB(r, g, b).ToColor();

    /// <summary>Channels from 0 to 255.</summary>
    public readonly record struct ColorRGB(int r, int g, int b)
    {
        public Color ToColor() => new(r / 255f, g / 255f, b / 255f);
    }
}
