using Orvane.Model.Designs.Research;

namespace Orvane.Model.Records.Progress;

public sealed partial class OvResearch
{
    private Link<ResearchDesign> design;

    public ResearchDesign? ResearchDesign => design.Get(ResearchDesignId);

    /// <summary>In seconds; below 0 once it is due.</summary>
    public double ResearchTimeRemaining =>
        (ResearchDesign?.ResearchTime ?? 0) - (Lookups.Current.CurrentTime - ResearchStartDate).TotalSeconds;

    /// <summary>Takes over a newer copy. What the player has rushed stays marked.</summary>
    public void MapFrom(OvResearch research) => CopyFrom(research, nameof(ResearchId), nameof(rushedResearch));
}
