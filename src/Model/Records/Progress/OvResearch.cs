using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Missions;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Progress;

/// <summary>A research that was started.</summary>
public sealed class OvResearch : OvObject
{
    private Link<ResearchDesign> design;

    [Wire] public int ResearchId { get; set; }
    [Wire] public int ShipId { get; set; }
    [Wire] public int ResearchDesignId { get; set; }
    [Wire] public DateTime ResearchStartDate { get; set; }
    [Wire] public ResearchState ResearchState { get; set; }
    [Wire(Element = true)] public bool rushedResearch { get; set; }

    public ResearchDesign? ResearchDesign => design.Get(ResearchDesignId);

    public DateTime ResearchEndDate =>
        ResearchPace.EndOf(ResearchStartDate, ResearchDesign?.ResearchTime ?? 0, Lookups.Current.Of(this).ListOf<Situation>());

    /// <summary>How long all of the research takes, in seconds: less than usual in lucky times.</summary>
    public double Duration => (ResearchEndDate - ResearchStartDate).TotalSeconds;

    /// <summary>How long the research still takes, in seconds; below 0 once it is due.</summary>
    public double ResearchTimeRemaining => (ResearchEndDate - Lookups.Current.CurrentTime).TotalSeconds;

    /// <summary>Takes over a newer copy. What the player has rushed stays marked.</summary>
    public void MapFrom(OvResearch research) => CopyFrom(research, nameof(ResearchId), nameof(rushedResearch));
}
