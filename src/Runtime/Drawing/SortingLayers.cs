namespace Orvane.Runtime;

/// <summary>The named layers of the world, back to front: one a line in a content file.</summary>
public sealed class SortingLayers
{
    /// <summary>The layer of what names none.</summary>
    public const string Default = "Default";

    private const string File = "templates/layers.txt";
    private readonly Dictionary<string, int> ranks = [];
    private readonly Log log;

    internal SortingLayers(IFiles content, Log log)
    {
        this.log = log;
        string names = content.Exists(File) ? content.ReadText(File) : "";
        foreach (string name in names.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            ranks.TryAdd(name, ranks.Count);
        ranks.TryAdd(Default, ranks.Count);
    }

    internal int RankOf(string name)
    {
        if (ranks.TryGetValue(name, out int rank)) return rank;
        log.Error($"{File} has no layer '{name}'; {Default} stands in.");
        return ranks[name] = ranks[Default];
    }
}
