using System.Collections;
using Orvane.Model.Records.Rewards;

namespace Orvane.LocalServer;

/// <summary>A list of goods from a request: each kind once, and at least one of each. An empty one is nothing.</summary>
public sealed class Goods : IReadOnlyList<OvResourceGroup>
{
    private readonly OvResourceGroup[] entries;

    private Goods(OvResourceGroup[] entries) => this.entries = entries;

    public int Count => entries.Length;

    public OvResourceGroup this[int index] => entries[index];

    /// <summary>Null for a text that is no such list.</summary>
    public static Goods? Parse(string text)
    {
        OvResourceGroup[] entries = OvResourceGroup.ParseRewardStrings(text, includeZero: true);
        bool isRight = entries.All(entry => entry.quantity > 0)
            && entries.DistinctBy(entry => (entry.resourceType, entry.resourceId, entry.enhancementString, entry.enhancementValue)).Count()
                == entries.Length;
        return isRight ? new(entries) : null;
    }

    public IEnumerator<OvResourceGroup> GetEnumerator() => entries.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
