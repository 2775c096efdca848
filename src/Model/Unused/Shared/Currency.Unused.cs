/*
 * Reads, rescales and combines costs and rewards, written as pieces between bars. A piece is a
 * prefix with a number, or a prefix with a design id, an 'x' and an amount.
 * GetCurrencyListFromString turns a text into tuples, Rescaled multiplies them and the Write
 * methods turn them back into text with the prefixes from byType. Add and Minus work on amounts by
 * type instead and share Combine.
 */
using System.Collections.Frozen;
using System.Globalization;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared;

public static partial class Currency
{
    /// <summary>
    /// The types whose prefix is given out and whose plain amount can be replaced. What a rescaled
    /// reward can hold is decided in Write instead: Situation is there but not here.
    /// </summary>
    private static readonly FrozenSet<CurrencyType> tagged = FrozenSet.ToFrozenSet(
    [
        CurrencyType.Gas, CurrencyType.Mineral, CurrencyType.Ridudiv, CurrencyType.Item, CurrencyType.Supply, CurrencyType.Character,
        CurrencyType.Room, CurrencyType.Points, CurrencyType.Score, CurrencyType.Research, CurrencyType.CharacterId, CurrencyType.RoomId,
        CurrencyType.XP, CurrencyType.PurchasePoints, CurrencyType.PassPoints, CurrencyType.Trophy, CurrencyType.Skin,
        CurrencyType.UserType, CurrencyType.VIPSeasonPass,
    ]);

    /// <summary>
    /// Drops empty pieces, so doubled bars do no harm. A piece that reads as null throws at Value.
    /// </summary>
    public static List<(CurrencyType Type, int Amount, int DesignId)> GetCurrencyListFromString(string text) =>
        [.. text.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(piece => GetCurrencyFromString(piece)!.Value)];

    /// <summary>
    /// Keeps what the text names and changes the number alone: a piece that ends in 12x3 ends in
    /// 12x5 for a new amount of 5.
    /// </summary>
    public static string SetCurrencyAmountFromString(string text, int newAmount) => Find(text) switch
    {
        { Form: Form.Amount } entry when tagged.Contains(entry.Type) => Write(entry, newAmount),
        { Form: Form.Quantity } => string.Create(CultureInfo.InvariantCulture, $"{text.Split('x')[0]}x{newAmount}"),
        _ => throw Unidentified(text),
    };

    public static string GetCurrencyTagForCurrencyType(CurrencyType type) => tagged.Contains(type)
        ? byType[type].Prefix : throw new ArgumentException("GetCurrencyTagForCurrencyType: Unsupported Currency");

    /// <summary>
    /// A type missing on one side counts as 0: Gas 5 plus Gas 2 and Mineral 3 gives Gas 7 and
    /// Mineral 3.
    /// </summary>
    public static Dictionary<CurrencyType, int> Add(Dictionary<CurrencyType, int> cost1, Dictionary<CurrencyType, int> cost2) =>
        Combine(cost1, cost2, (amount1, amount2) => amount1 + amount2);

    /// <summary>
    /// Can go below 0: Gas 5 minus Gas 2 and Mineral 3 gives Gas 3 and Mineral -3.
    /// </summary>
    public static Dictionary<CurrencyType, int> Minus(Dictionary<CurrencyType, int> cost1, Dictionary<CurrencyType, int> cost2) =>
        Combine(cost1, cost2, (amount1, amount2) => amount1 - amount2);

    /// <summary>
    /// For the legendary league the reward is written unscaled and Weigh receives the multiplier.
    /// </summary>
    public static string ReturnStringFromTupleListWithMultiplier(string text, double multiplier, bool usedForLegendaryLeague) =>
        ReturnStringFromTupleListWithMultiplier(GetCurrencyListFromString(text), multiplier, usedForLegendaryLeague);

    /// <summary>Rescales a whole reward.</summary>
    public static string ReturnStringFromTupleListWithMultiplier(
        IReadOnlyList<(CurrencyType Type, int Amount, int DesignId)>? list, double multiplier, bool usedForLegendaryLeague) =>
        usedForLegendaryLeague ? LegendaryResult.Weigh(Rescaled(list ?? [], 1), multiplier) : Rescaled(list ?? [], multiplier);

    /// <summary>
    /// The cast cuts off fractions, so 5 times 1.5 gives 7. OfType drops the nulls from Write,
    /// which would otherwise leave empty pieces between bars.
    /// </summary>
    private static string Rescaled(IEnumerable<(CurrencyType Type, int Amount, int DesignId)> list, double multiplier) =>
        string.Join('|', list.Select(reward => Write(reward.Type, (int)(reward.Amount * multiplier), reward.DesignId)).OfType<string>());

    /// <summary>Null for less than one, and for what a reward can't hold.</summary>
    private static string? Write(CurrencyType type, int amount, int designId) => type switch
    {
        CurrencyType.Character or CurrencyType.Room or CurrencyType.Skin => Write(byType[type], designId),
        _ when amount < 1 => null,
        CurrencyType.Item or CurrencyType.Situation =>
            string.Create(CultureInfo.InvariantCulture, $"{byType[type].Prefix}{designId}x{amount}"),
        CurrencyType.Gas or CurrencyType.Mineral or CurrencyType.Ridudiv or CurrencyType.Supply or CurrencyType.Points
            or CurrencyType.Score or CurrencyType.XP or CurrencyType.SecondsSinceLastPurchase => Write(byType[type], amount),
        _ => null,
    };

    /// <summary>
    /// The number is an amount or, for characters, rooms and skins, a design id.
    /// </summary>
    private static string Write(Entry entry, int number) => string.Create(CultureInfo.InvariantCulture, $"{entry.Prefix}{number}");

    /// <summary>
    /// Union yields a type once even if both costs have it, as ToDictionary throws on a repeated
    /// key. The result is new and leaves both costs unchanged.
    /// </summary>
    private static Dictionary<CurrencyType, int> Combine(
        Dictionary<CurrencyType, int> cost1, Dictionary<CurrencyType, int> cost2, Func<int, int, int> combine) =>
        cost1.Keys.Union(cost2.Keys)
            .ToDictionary(type => type, type => combine(cost1.GetValueOrDefault(type), cost2.GetValueOrDefault(type)));
}
