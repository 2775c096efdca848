namespace Orvane.Game.Battle.Scene.Report;

/// <summary>Something that the report counts.</summary>
/// <param name="Total">The sentence for all together; empty when it is told of each alone.</param>
/// <param name="Each">The sentence for one of them; empty when only the total is told.</param>
/// <param name="IsFlag">One of them is or isn't so.</param>
internal sealed record ReportCount<T>(string Total, string Each, Func<T, double> Of, bool IsFlag = false)
{
    public static string TellTotals(IEnumerable<ReportCount<T>> counts, IReadOnlyCollection<T> all) => string.Join('\n',
        counts.Where(static count => count.Total.Length > 0).Select(count => count.Total.Translate(all.Sum(count.Of).Written("0.#"))));

    public static string Tell(IEnumerable<ReportCount<T>> counts, T one) => string.Join('\n',
        counts.Where(static count => count.Each.Length > 0).Select(count => count.Each.Translate(count.Write(one))));

    private string Write(T one) => IsFlag ? (Of(one) > 0 ? "True" : "False").Translate() : Of(one).Written("0.#");
}
