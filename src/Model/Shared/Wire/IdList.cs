using System.Globalization;

namespace Orvane.Model.Shared.Wire;

/// <summary>Ids as a text: "3,5,7".</summary>
public static class IdList
{
    public static string Format(IEnumerable<int> ids) => string.Join(',', ids);

    /// <summary>Blanks don't matter; a piece that is no number, an empty one too, is a <see cref="FormatException"/>.</summary>
    public static List<int> Parse(string text) =>
        text.Length == 0 ? [] : [.. text.Replace(" ", "").Split(',').Select(id => int.Parse(id, CultureInfo.InvariantCulture))];
}
