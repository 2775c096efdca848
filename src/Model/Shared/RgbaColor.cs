using System.Globalization;

namespace Orvane.Model.Shared;

/// <summary>A color with channels from 0 to 1, as records carry it. None given is black and transparent.</summary>
public readonly record struct RgbaColor(float R, float G, float B, float A)
{
    public static readonly RgbaColor White = new(1, 1, 1, 1);

    /// <summary>Reads "255,128,0" and ignores what follows; a piece that is no number counts as 0.</summary>
    public static RgbaColor Parse(string text)
    {
        string[] pieces = text.Split(',');
        if (pieces.Length < 3) throw new FormatException($"'{text}' is no color: red, green and blue are needed.");
        return new(Channel(pieces[0]), Channel(pieces[1]), Channel(pieces[2]), 1);
    }

    /// <summary>Like <see cref="Parse"/>, but a text of another number of pieces gives null.</summary>
    public static RgbaColor? ParseExact(string text) => text.Count(letter => letter == ',') == 2 ? Parse(text) : null;

    private static float Channel(string piece) =>
        int.TryParse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value / 255f : 0;
}
