using System.Diagnostics.CodeAnalysis;

namespace Orvane.Model.Shared.Wire;

/// <summary>
/// A list of records under one root element. A list class is its root name and the name that its records have in the game:
/// <code>
/// [Wire("Votes")]
/// public sealed class VoteContainer : RecordContainer&lt;VoteContainer, Vote&gt;
/// {
///     public List&lt;Vote&gt; votes => Records;
/// }
/// </code>
/// </summary>
public abstract class RecordContainer<TSelf, TRecord> : OvObject
    where TSelf : RecordContainer<TSelf, TRecord>, new()
    where TRecord : OvObject, new()
{
    [WireList] public List<TRecord> Records { get; } = [];

    public int Count => Records.Count;

    /// <summary>Reads a whole list. Anything else, the empty text too, is a <see cref="WireException"/>.</summary>
    [SuppressMessage("Design", "CA1000", Justification = "Called through the list class: VoteContainer.LoadFromText.")]
    public static TSelf LoadFromText(string text) =>
        Deserialize<TSelf>(text) ?? throw new WireException($"An empty text is no {typeof(TSelf).Name}.");
}
