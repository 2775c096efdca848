using System.Text.Json.Serialization;
using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.StarParty;

/// <summary>What the party is called, and when it is.</summary>
public sealed class StarPartySettingDesign
{
    public int Season { get; set; }
    public string? Name { get; set; }
    public string? StartTime { get; set; }
    public string? EndTime { get; set; }
    public string? Tab1Name { get; set; }
    public string? Tab2Name { get; set; }
    public string? Tab3Name { get; set; }
    public string? Tab4Name { get; set; }

    /// <summary>0 without a meteor shower.</summary>
    public int Tab3State { get; set; }

    [JsonIgnore] public DateTime _fromDate => ActivityDate.Parse(StartTime);
    [JsonIgnore] public DateTime _toDate => ActivityDate.Parse(EndTime);
}
