/*
 * Reads and writes ingredient lists as text. ItemDesignXQuantityListFromString splits the text and
 * has each entry parsed, keeping order and repeats; the dictionary version then sums them by
 * design and loses the enhancements.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Orvane.Model.Designs.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Items;

/// <summary>
/// What something is made of: "12x3|45(Attack,1.5)x2|7" is three of
/// item 12, two of item 45 with an enhancement, and one of item 7.
/// </summary>
public static partial class IngredientHelper
{
    /// <summary>
    /// The anchors make the whole entry match, so stray text or spaces are refused. The "item:"
    /// prefix, the enhancement and the quantity are optional.
    /// </summary>
    [GeneratedRegex(@"^(item:)?(?<id>\d+)(\((?<name>\w+),(?<value>-?[\d.]+)\))?(x(?<quantity>\d+))?$")]
    private static partial Regex Entry();

    /// <summary>What is named twice is added up. Fails for an item that the tables don't know.</summary>
    public static Dictionary<ItemDesign, int> ItemDesignXQuantityDictionaryFromString(string text) =>
        ItemDesignXQuantityListFromString(text).GroupBy(entry => entry.Design!)
            .ToDictionary(same => same.Key, same => same.Sum(entry => entry.Quantity));

    /// <summary>
    /// Writes the quantity even when it is 1, as in "7x1"; null gives an empty text.
    /// </summary>
    public static string GenerateItemDesignXQuantityStringFromDictionary(IReadOnlyDictionary<ItemDesign, int>? items) =>
        string.Join('|', (items ?? new Dictionary<ItemDesign, int>()).Select(entry => $"{entry.Key.ItemDesignId}x{entry.Value}"));

    /// <summary>
    /// Empty entries are dropped, so "12||7" gives two and an empty text none.
    /// </summary>
    public static List<(ItemDesign? Design, int Quantity, EnhancementType Enhancement, double Value)> ItemDesignXQuantityListFromString(
        string text) =>
        [.. text.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(ItemDesignXQuantityFromString)];

    public static (ItemDesign? Design, int Quantity, EnhancementType Enhancement, double Value) ItemDesignXQuantityFromString(string entry)
    {
        if (Entry().Match(entry) is not { Success: true } parts)
            throw new FormatException($"\"{entry}\" isn't written like 12x3 or 45(Attack,1.5)x2.");
        // "45(Attack,1.5)x2" gives design 45, 2, Attack and 1.5; a bare "7" gives 1, None and 0.
        // An unknown enhancement name throws.
        return (Lookups.Current.Find<ItemDesign>(Number("id")),
            parts.Groups["quantity"].Success ? Number("quantity") : 1,
            parts.Groups["name"].Success ? Enum.Parse<EnhancementType>(parts.Groups["name"].Value) : EnhancementType.None,
            parts.Groups["value"].Success ? double.Parse(parts.Groups["value"].Value, CultureInfo.InvariantCulture) : 0);

        // The invariant culture keeps parsing the same on every machine; a number beyond the int
        // range throws an OverflowException.
        int Number(string part) => int.Parse(parts.Groups[part].Value, CultureInfo.InvariantCulture);
    }
}
