using System.Collections.Frozen;
using System.Globalization;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared;

/// <summary>
/// Reads and writes the short texts in which rewards, costs and many requirements travel:
/// "ridudiv:100|item:563x2" gives 100 ridudiv and two items of design 563.
/// </summary>
public static partial class Currency
{
    private const int LegendaryPrizeItemDesignId = 563;

    private enum Form
    {
        /// <summary>"gas:5": the number is the amount.</summary>
        Amount,

        /// <summary>"item:5", "item:5x3", "item:5>=3": an id, then perhaps a quantity.</summary>
        Quantity,

        /// <summary>"usertype:2": the number is compared, nothing is counted.</summary>
        Value,
    }

    private enum Rescaled
    {
        Dropped,
        Amount,
        Quantity,
        Unchanged,
    }

    private sealed record Entry(CurrencyType Type, string Prefix, Form Form, bool HasTag = false, Rescaled Rescaled = Rescaled.Dropped);

    private static readonly Entry[] entries =
    [
        new(CurrencyType.Gas, "gas:", Form.Amount, true, Rescaled.Amount),
        new(CurrencyType.Mineral, "mineral:", Form.Amount, true, Rescaled.Amount),
        new(CurrencyType.Ridudiv, "ridudiv:", Form.Amount, true, Rescaled.Amount),
        new(CurrencyType.Item, "item:", Form.Quantity, true, Rescaled.Quantity),
        new(CurrencyType.Supply, "supply:", Form.Amount, true, Rescaled.Amount),
        new(CurrencyType.Character, "character:", Form.Quantity, true, Rescaled.Unchanged),
        new(CurrencyType.Room, "room:", Form.Quantity, true, Rescaled.Unchanged),
        new(CurrencyType.Points, "points:", Form.Amount, true, Rescaled.Amount),
        new(CurrencyType.Score, "score:", Form.Amount, true, Rescaled.Amount),
        new(CurrencyType.Research, "research:", Form.Quantity, true),
        new(CurrencyType.AI, "ai:", Form.Quantity),
        new(CurrencyType.Event, "event:", Form.Quantity),
        new(CurrencyType.Mission, "mission:", Form.Quantity),
        new(CurrencyType.System, "system:", Form.Quantity),
        new(CurrencyType.CharacterId, "characterId:", Form.Quantity, true),
        new(CurrencyType.RoomId, "roomId:", Form.Quantity, true),
        new(CurrencyType.BackgroundId, "backgroundId:", Form.Quantity),
        new(CurrencyType.XP, "xp:", Form.Amount, true, Rescaled.Amount),
        new(CurrencyType.PurchasePoints, "purchasePoints:", Form.Amount, true),
        new(CurrencyType.Marker, "marker:", Form.Quantity),
        new(CurrencyType.Promotion, "promotion:", Form.Quantity),
        new(CurrencyType.Situation, "situation:", Form.Quantity, false, Rescaled.Quantity),
        new(CurrencyType.SecondsSinceLastPurchase, "secondsSinceLastPurchase:", Form.Amount, false, Rescaled.Amount),
        new(CurrencyType.AllRooms, "allrooms:", Form.Quantity),
        new(CurrencyType.PassPoints, "passpoints:", Form.Amount, true),
        new(CurrencyType.AllItems, "allitems:", Form.Quantity),
        new(CurrencyType.AllCharacters, "allcharacters:", Form.Quantity),
        new(CurrencyType.CharactersOfLevel, "charactersoflevel:", Form.Quantity),
        new(CurrencyType.AllCharactersOfLevel, "allcharactersoflevel:", Form.Quantity),
        new(CurrencyType.Trophy, "trophy:", Form.Amount, true),
        new(CurrencyType.CharactersOfRarity, "charactersofrarity:", Form.Quantity),
        new(CurrencyType.AllCharactersOfRarity, "allcharactersofrarity:", Form.Quantity),
        new(CurrencyType.Skin, "skin:", Form.Quantity, true, Rescaled.Unchanged),
        new(CurrencyType.UserType, "usertype:", Form.Value, true),
        new(CurrencyType.VIPSeasonPass, "vipseasonpass:", Form.Value, true),
    ];

    // Only ever an amount: requirements on the hull name it, but nothing can be paid or won in it.
    private static readonly Entry shipHp = new(CurrencyType.Unknown, "shiphp:", Form.Amount);

    private static readonly FrozenDictionary<string, Entry> byPrefix = entries.Append(shipHp).ToFrozenDictionary(entry => entry.Prefix);

    private static readonly FrozenDictionary<CurrencyType, Entry> byType = entries.ToFrozenDictionary(entry => entry.Type);

    // Signs before an amount, in the order in which they are looked for.
    private static readonly string[] quantitySigns = ["x", "<=", ">=", "==", "<", ">", "="];

    public static CurrencyType GetCurrencyTypeFromString(string text) =>
        Find(text) is { Type: not CurrencyType.Unknown } entry ? entry.Type : throw Unidentified(text);

    public static int GetCurrencyAmountFromString(string text) => Find(text) switch
    {
        { Form: Form.Amount } entry => ParseNumber(text.AsSpan(entry.Prefix.Length)),
        { Form: Form.Quantity } => FindQuantity(text) is var (_, start) ? ParseNumber(text.AsSpan(start)) : 1,
        _ => 0,
    };

    public static int GetDesignIdFromString(string text, CurrencyType type)
    {
        if (!byType.TryGetValue(type, out Entry? entry) || entry.Form == Form.Amount) return 0;
        int end = FindQuantity(text)?.Sign ?? text.Length;
        return ParseNumber(text.AsSpan(entry.Prefix.Length..end));
    }

    public static (CurrencyType Type, int Amount, int DesignId)? GetCurrencyFromString(string text)
    {
        if (text.Length == 0) return null;
        CurrencyType type = GetCurrencyTypeFromString(text);
        return (type, GetCurrencyAmountFromString(text), GetDesignIdFromString(text, type));
    }

    public static List<(CurrencyType Type, int Amount, int DesignId)> GetCurrencyListFromString(string text) =>
        [.. text.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(piece => GetCurrencyFromString(piece)!.Value)];

    public static Dictionary<CurrencyType, int> Add(Dictionary<CurrencyType, int> cost1, Dictionary<CurrencyType, int> cost2) =>
        Combine(cost1, cost2, (amount1, amount2) => amount1 + amount2);

    public static string ReturnStringFromTupleListWithMultiplier(string text, double multiplier, bool usedForLegendaryLeague) =>
        ReturnStringFromTupleListWithMultiplier(GetCurrencyListFromString(text), multiplier, usedForLegendaryLeague);

    /// <summary>
    /// Rescales a whole reward. The legendary league never raises what was looted: from a full result on it pays the plain
    /// amounts, below that only its prize and experience.
    /// </summary>
    public static string ReturnStringFromTupleListWithMultiplier(
        IReadOnlyList<(CurrencyType Type, int Amount, int DesignId)>? list, double multiplier, bool usedForLegendaryLeague)
    {
        IEnumerable<string?> written = (list ?? []).Select(reward =>
        {
            int scaled = (int)(reward.Amount * multiplier);
            return usedForLegendaryLeague ? Legendary(reward, scaled, multiplier >= 1) : Ordinary(reward, scaled);
        });
        return string.Join('|', written.Where(text => text != null));
    }

    private static string? Ordinary((CurrencyType Type, int Amount, int DesignId) reward, int scaled)
    {
        Entry? entry = byType.GetValueOrDefault(reward.Type);
        return entry?.Rescaled switch
        {
            Rescaled.Unchanged => Write(entry, reward.DesignId),
            Rescaled.Amount when scaled >= 1 => Write(entry, scaled),
            Rescaled.Quantity when scaled >= 1 => Write(entry, reward.DesignId, scaled),
            _ => null,
        };
    }

    private static string? Legendary((CurrencyType Type, int Amount, int DesignId) reward, int scaled, bool full)
    {
        switch (reward.Type)
        {
            case CurrencyType.XP:
            case CurrencyType.Item when !full && reward.DesignId == LegendaryPrizeItemDesignId:
                return Ordinary(reward, scaled);
            case CurrencyType.Gas or CurrencyType.Mineral or CurrencyType.Item when full:
                return Ordinary(reward, reward.Amount);
            default:
                return null;
        }
    }

    private static Dictionary<CurrencyType, int> Combine(
        Dictionary<CurrencyType, int> cost1, Dictionary<CurrencyType, int> cost2, Func<int, int, int> combine) =>
        cost1.Keys.Union(cost2.Keys)
            .ToDictionary(type => type, type => combine(cost1.GetValueOrDefault(type), cost2.GetValueOrDefault(type)));

    private static Entry? Find(string text) => byPrefix.GetValueOrDefault(text[..(text.IndexOf(':') + 1)]);

    private static (int Sign, int Start)? FindQuantity(string text)
    {
        foreach (string sign in quantitySigns)
        {
            int index = text.IndexOf(sign, StringComparison.Ordinal);
            if (index > 0) return (index, index + sign.Length);
        }
        return null;
    }

    private static string Write(Entry entry, int number) => string.Create(CultureInfo.InvariantCulture, $"{entry.Prefix}{number}");

    private static string Write(Entry entry, int designId, int quantity) =>
        string.Create(CultureInfo.InvariantCulture, $"{entry.Prefix}{designId}x{quantity}");

    private static int ParseNumber(ReadOnlySpan<char> text) => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static FormatException Unidentified(string text) => new("Cannot identify currency from:" + text);
}
