/*
 * Turns one entry such as "item:563x2" into a type, an amount and a design id. Find looks up the
 * text up to its colon in a table, and the entry's Form decides how the rest is read.
 * GetCurrencyFromString joins the three public readers and passes the type it found on to the
 * design id. Nothing here splits on '|', so callers hand over one entry at a time. The tables are
 * built once and only read afterwards.
 */
using System.Collections.Frozen;
using System.Globalization;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared;

/// <summary>
/// Reads the short texts in which rewards, costs and many requirements travel:
/// "ridudiv:100|item:563x2" gives 100 ridudiv and two items of design 563.
/// </summary>
public static partial class Currency
{
    /// <summary>
    /// Decides which readers apply: Amount has no design id, Quantity has both numbers, and Value
    /// gives its number as the id and 0 as the amount.
    /// </summary>
    private enum Form
    {
        /// <summary>"gas:5": the number is the amount.</summary>
        Amount,

        /// <summary>"item:5", "item:5x3", "item:5>=3": an id, then perhaps a quantity.</summary>
        Quantity,

        /// <summary>"usertype:2": the number is compared, nothing is counted.</summary>
        Value,
    }

    /// <summary>
    /// Prefix includes the colon, since its length is where the number starts.
    /// </summary>
    private sealed record Entry(CurrencyType Type, string Prefix, Form Form);

    /// <summary>
    /// No Quantity or Value prefix may contain an "x" or a comparison sign, because FindQuantity
    /// searches the whole text, prefix included.
    /// </summary>
    private static readonly Entry[] entries =
    [
        new(CurrencyType.Gas, "gas:", Form.Amount),
        new(CurrencyType.Mineral, "mineral:", Form.Amount),
        new(CurrencyType.Ridudiv, "ridudiv:", Form.Amount),
        new(CurrencyType.Item, "item:", Form.Quantity),
        new(CurrencyType.Supply, "supply:", Form.Amount),
        new(CurrencyType.Character, "character:", Form.Quantity),
        new(CurrencyType.Room, "room:", Form.Quantity),
        new(CurrencyType.Points, "points:", Form.Amount),
        new(CurrencyType.Score, "score:", Form.Amount),
        new(CurrencyType.Research, "research:", Form.Quantity),
        new(CurrencyType.AI, "ai:", Form.Quantity),
        new(CurrencyType.Event, "event:", Form.Quantity),
        new(CurrencyType.Mission, "mission:", Form.Quantity),
        new(CurrencyType.System, "system:", Form.Quantity),
        new(CurrencyType.CharacterId, "characterId:", Form.Quantity),
        new(CurrencyType.RoomId, "roomId:", Form.Quantity),
        new(CurrencyType.BackgroundId, "backgroundId:", Form.Quantity),
        new(CurrencyType.XP, "xp:", Form.Amount),
        new(CurrencyType.PurchasePoints, "purchasePoints:", Form.Amount),
        new(CurrencyType.Marker, "marker:", Form.Quantity),
        new(CurrencyType.Promotion, "promotion:", Form.Quantity),
        new(CurrencyType.Situation, "situation:", Form.Quantity),
        new(CurrencyType.SecondsSinceLastPurchase, "secondsSinceLastPurchase:", Form.Amount),
        new(CurrencyType.AllRooms, "allrooms:", Form.Quantity),
        new(CurrencyType.PassPoints, "passpoints:", Form.Amount),
        new(CurrencyType.AllItems, "allitems:", Form.Quantity),
        new(CurrencyType.AllCharacters, "allcharacters:", Form.Quantity),
        new(CurrencyType.CharactersOfLevel, "charactersoflevel:", Form.Quantity),
        new(CurrencyType.AllCharactersOfLevel, "allcharactersoflevel:", Form.Quantity),
        new(CurrencyType.Trophy, "trophy:", Form.Amount),
        new(CurrencyType.CharactersOfRarity, "charactersofrarity:", Form.Quantity),
        new(CurrencyType.AllCharactersOfRarity, "allcharactersofrarity:", Form.Quantity),
        new(CurrencyType.Skin, "skin:", Form.Quantity),
        new(CurrencyType.UserType, "usertype:", Form.Value),
        new(CurrencyType.VIPSeasonPass, "vipseasonpass:", Form.Value),
    ];

    // Only ever an amount: requirements on the hull name it, but nothing can be paid or won in it.
    private static readonly Entry shipHp = new(CurrencyType.Unknown, "shiphp:", Form.Amount);

    /// <summary>
    /// Initializers run from top to bottom, so this must stay below entries and shipHp. A repeated
    /// prefix throws here; lookup is case-sensitive.
    /// </summary>
    private static readonly FrozenDictionary<string, Entry> byPrefix = entries.Append(shipHp).ToFrozenDictionary(entry => entry.Prefix);

    /// <summary>
    /// Leaves out shipHp, so Unknown has no entry and gets design id 0.
    /// </summary>
    private static readonly FrozenDictionary<CurrencyType, Entry> byType = entries.ToFrozenDictionary(entry => entry.Type);

    // Signs before an amount, in the order in which they are looked for.
    private static readonly string[] quantitySigns = ["x", "<=", ">=", "==", "<", ">", "="];

    /// <summary>
    /// Throws FormatException for an unknown prefix, a missing colon, and "shiphp:", whose type is
    /// Unknown.
    /// </summary>
    public static CurrencyType GetCurrencyTypeFromString(string text) =>
        Find(text) is { Type: not CurrencyType.Unknown } entry ? entry.Type : throw Unidentified(text);

    /// <summary>
    /// "item:5x3" gives 3, a bare "item:5" gives 1, and "shiphp:50" gives 50. Value entries and
    /// unknown prefixes give 0 instead of throwing.
    /// </summary>
    public static int GetCurrencyAmountFromString(string text) => Find(text) switch
    {
        { Form: Form.Amount } entry => ParseNumber(text.AsSpan(entry.Prefix.Length)),
        { Form: Form.Quantity } => FindQuantity(text) is var (_, start) ? ParseNumber(text.AsSpan(start)) : 1,
        _ => 0,
    };

    /// <summary>
    /// The type must be the text's own, as only its prefix length is used to skip ahead.
    /// "item:5&gt;=3" gives 5 and "usertype:2" gives 2.
    /// </summary>
    public static int GetDesignIdFromString(string text, CurrencyType type)
    {
        // Amount entries have no id to read.
        if (!byType.TryGetValue(type, out Entry? entry) || entry.Form == Form.Amount) return 0;
        int end = FindQuantity(text)?.Sign ?? text.Length;
        return ParseNumber(text.AsSpan(entry.Prefix.Length..end));
    }

    /// <summary>
    /// "item:563x2" gives (Item, 2, 563), "gas:5" gives (Gas, 5, 0) and "usertype:2" gives
    /// (UserType, 0, 2).
    /// </summary>
    public static (CurrencyType Type, int Amount, int DesignId)? GetCurrencyFromString(string text)
    {
        // Only empty text means no currency; text that can't be identified throws.
        if (text.Length == 0) return null;
        CurrencyType type = GetCurrencyTypeFromString(text);
        return (type, GetCurrencyAmountFromString(text), GetDesignIdFromString(text, type));
    }

    /// <summary>
    /// Without a colon IndexOf gives -1, the key becomes empty, and null comes back.
    /// </summary>
    private static Entry? Find(string text) => byPrefix.GetValueOrDefault(text[..(text.IndexOf(':') + 1)]);

    /// <summary>
    /// Gives where the sign begins, which ends the id, and where the quantity begins: (6, 8) for
    /// "item:5&gt;=3".
    /// </summary>
    private static (int Sign, int Start)? FindQuantity(string text)
    {
        // Longer signs must come first: were ">" tried before ">=", "=3" would be left to parse
        // and fail.
        foreach (string sign in quantitySigns)
        {
            int index = text.IndexOf(sign, StringComparison.Ordinal);
            if (index > 0) return (index, index + sign.Length);
        }
        return null;
    }

    /// <summary>
    /// Takes a leading minus, but throws on empty text, on other characters and on numbers beyond
    /// int.
    /// </summary>
    private static int ParseNumber(ReadOnlySpan<char> text) => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static FormatException Unidentified(string text) => new("Cannot identify currency from:" + text);
}
