using System.Collections.Frozen;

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

    /// <summary>In which a window is lit that shows something of that rarity: deeper than the color of its name.</summary>
    private static readonly FrozenDictionary<Rarity, ColorRGB> gradientColors = new Dictionary<Rarity, ColorRGB>
    {
        [Rarity.Common] = new(24, 24, 24), [Rarity.Elite] = new(130, 130, 130), [Rarity.Unique] = new(0, 89, 159),
        [Rarity.Epic] = new(138, 0, 86), [Rarity.Hero] = new(188, 76, 0), [Rarity.Special] = new(197, 183, 38),
        [Rarity.Legendary] = new(229, 164, 0),
    }.ToFrozenDictionary();

    public static Color GetColor(ColorPresets preset) => colorPresets[(int)preset];

    public static Color GradientColor(this Rarity rarity) => gradientColors.GetValueOrDefault(rarity).ToColor();

    private static Color Bytes(int r, int g, int b) => new ColorRGB(r, g, b).ToColor();

    /// <summary>Channels from 0 to 255.</summary>
    public readonly record struct ColorRGB(int r, int g, int b)
    {
        public Color ToColor() => new(r / 255f, g / 255f, b / 255f);
    }
}
