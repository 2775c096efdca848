using System.Globalization;

namespace Orvane.Game.Battle.Scene.Report;

/// <summary>
/// A value that is told of each thing, of all together, or both. Of all together, it is the sum, or how many it holds for.
/// </summary>
internal sealed record ReportValue<T>(string? Total, string? Each, Func<T, object> Of)
{
    public static ReportBlock Section(string title, IReadOnlyList<T> things, ReportValue<T>[] values, Func<T, string>? name = null) =>
        new(title,
            [.. values.Where(value => value.Total != null)
                .Select(value =>
                    Write(value.Total!,
                        Math.Round(things.Sum(thing => Convert.ToDouble(value.Of(thing), CultureInfo.InvariantCulture)), 1)))],
            name == null ? [] : [.. things.Select(thing => new ReportBlock(name(thing),
                [.. values.Where(value => value.Each != null).Select(value => Write(value.Each!, value.Of(thing)))], []))]);

    private static string Write(string text, object value) => text.Translate(value);
}
