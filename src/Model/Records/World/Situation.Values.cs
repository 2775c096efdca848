using Orvane.Model.Designs.Missions;

namespace Orvane.Model.Records.World;

public sealed partial class Situation
{
    private Link<SituationDesign> design;

    public SituationDesign? SituationDesign => design.Get(SituationDesignId);

    /// <summary>Call it after a change of the design itself.</summary>
    public void ClearSituationDesignCache() => design = default;

    /// <summary>Takes over a newer copy.</summary>
    public void MapFrom(Situation? other)
    {
        if (other != null) CopyFrom(other);
    }
}
