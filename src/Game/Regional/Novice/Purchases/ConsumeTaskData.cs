/*
 * Describes the spending tasks with their dates as text, as JSON holds them. _fromDate and _toDate
 * parse that text at each read, so they follow it, and JsonIgnore keeps them out of the JSON.
 */
using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>What players get for ridudiv that they spend.</summary>
public sealed class ConsumeTaskData : ActivityTable<ConsumeTaskDesign>;

public sealed class ConsumeTaskDesign : ActivityEntry
{
    public string? ConsumeTaskDesignID { get; set; }
    public string? TaskDesignID { get; set; }
    public string? AvailableFrom { get; set; }
    public string? AvailableTo { get; set; }
    public string? round { get; set; }

    [JsonIgnore] public DateTime _fromDate => ActivityDate.Parse(AvailableFrom);
    [JsonIgnore] public DateTime _toDate => ActivityDate.Parse(AvailableTo);
}
