using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Items;

/// <summary>One point of a series, such as an item's price.</summary>
public sealed class OvHistory : OvObject
{
    [Wire] public int HistoryId { get; set; }
    [Wire] public HistoryType HistoryType { get; set; }

    /// <summary>What the series is about, such as an item design.</summary>
    [Wire] public int Argument { get; set; }

    [Wire] public long Value { get; set; }
    [Wire] public DateTime Date { get; set; }
}
