using System.Globalization;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared;

public static partial class Currency
{
    public static string SetCurrencyAmountFromString(string text, int newAmount) => Find(text) switch
    {
        { Form: Form.Amount, HasTag: true } entry => Write(entry, newAmount),
        { Form: Form.Quantity } => string.Create(CultureInfo.InvariantCulture, $"{text.Split('x')[0]}x{newAmount}"),
        _ => throw Unidentified(text),
    };

    public static string GetCurrencyTagForCurrencyType(CurrencyType type) =>
        byType.TryGetValue(type, out Entry? entry) && entry.HasTag
            ? entry.Prefix
            : throw new ArgumentException("GetCurrencyTagForCurrencyType: Unsupported Currency");

    public static Dictionary<CurrencyType, int> Minus(Dictionary<CurrencyType, int> cost1, Dictionary<CurrencyType, int> cost2) =>
        Combine(cost1, cost2, (amount1, amount2) => amount1 - amount2);
}
