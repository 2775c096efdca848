using System.Globalization;
using Orvane.Model.Shared;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Requirements;

public static partial class ExpressionHelper
{
    /// <summary>Whether the text names this very thing, as "item:48" does with the prefix "item:".</summary>
    public static bool CheckStringIfContainsParameter(string text, string prefix, CurrencyType currencyType, int id) =>
        Readable(text).Split(' ').Contains(string.Create(CultureInfo.InvariantCulture, $"{prefix}{id}"))
        && Currency.GetCurrencyTypeFromString(prefix) == currencyType;
}
