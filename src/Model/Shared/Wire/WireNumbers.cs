using System.Globalization;

namespace Orvane.Model.Shared.Wire;

public static class WireNumbers
{
    /// <summary>Tables and replies hold many numbers as texts. A missing one counts as 0, and so does a text that is no number.</summary>
    public static int ToNumber(this string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
