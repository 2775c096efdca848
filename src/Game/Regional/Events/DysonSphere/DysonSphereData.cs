using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>The levels of the sphere that a player feeds. Its rewards depend on the element that they have chosen.</summary>
public sealed class DysonSphereData : ActivityTable<DysonSphereDesign>
{
    public DysonSphereDesign? GetConfigByLev(int level) => Data.Values.FirstOrDefault(design => design.Number == level);
}

public sealed class DysonSphereDesign : ActivityEntry
{
    public string? DysonSphereDesignID { get; set; }

    /// <summary>The rewards for reaching the level, one text for each element.</summary>
    public string[] RewardStringUpgrade { get; set; } = [];

    /// <summary>The rewards for a ripe sphere, one text for each element.</summary>
    public string[] RewardStringMature { get; set; } = [];

    public string? Level { get; set; }
    public string? RequirementExp { get; set; }
    public string? FromDate { get; set; }
    public string? ToDate { get; set; }

    [JsonIgnore] public int Number => Level.ToNumber();

    /// <param name="element">From 1. Before the choice, those of the first are shown.</param>
    public OvResourceGroup[] GrowthRewards(int element) => Read(RewardStringUpgrade, element);

    public OvResourceGroup[] RipeRewards(int element) => Read(RewardStringMature, element);

    [JsonIgnore] public DateTime _fromDate => ActivityDate.Parse(FromDate);
    [JsonIgnore] public DateTime _toDate => ActivityDate.Parse(ToDate);

    private static OvResourceGroup[] Read(string[] ofElements, int element) =>
        [.. OvResourceGroup.ParseRewardStrings(ofElements.ElementAtOrDefault(Math.Max(0, element - 1)) ?? "")];
}
