using System.Globalization;
using Orvane.Model.Designs.Items;

namespace Orvane.Model.Records.Ship;

/// <summary>A sticker on a hull.</summary>
public sealed class OvSticker
{
    private Link<ItemDesign> design;

    public int itemDesignId { get; set; }

    /// <summary>Setting it also sets its id.</summary>
    public ItemDesign? ItemDesign { get => design.Get(itemDesignId); set => design.Set(itemDesignId = value?.ItemDesignId ?? 0, value); }

    public float xPos { get; set; }
    public float yPos { get; set; }
    public float Scale { get; set => field = Math.Clamp(value, 0.2f, 5); } = 1;

    /// <summary>
    /// The stickers as a ship's record carries them: "id@x-y-scale", joined by "|".
    /// Numbers never have an exponent, whose "-" would be read as a separator.
    /// </summary>
    public static string Format(IEnumerable<OvSticker> stickers) => string.Join('|', stickers.Select(sticker =>
        string.Create(CultureInfo.InvariantCulture,
            $"{sticker.itemDesignId}@{FormatNumber(sticker.xPos)}-{FormatNumber(sticker.yPos)}-{FormatNumber(sticker.Scale)}")));

    public static List<OvSticker> Parse(string text) =>
        string.IsNullOrWhiteSpace(text) ? [] : [.. text.Replace(" ", "").Split('|').Select(ParseOne)];

    private static OvSticker ParseOne(string text)
    {
        // A "-" that follows a separator is a sign.
        string[] parts = text.Replace("@-", "@|").Replace("--", "-|").Split('@', '-');
        if (parts.Length < 3) throw new FormatException($"\"{text}\" is no sticker.");

        return new OvSticker
        {
            itemDesignId = int.Parse(parts[0], CultureInfo.InvariantCulture),
            xPos = ParseNumber(parts[1]),
            yPos = ParseNumber(parts[2]),
            Scale = parts.Length > 3 ? ParseNumber(parts[3]) : 1,
        };
    }

    private static float ParseNumber(string text) => float.Parse(text.Replace('|', '-'), CultureInfo.InvariantCulture);

    private static string FormatNumber(float value) => value.ToString("0.#########", CultureInfo.InvariantCulture);
}
