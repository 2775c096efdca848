namespace Orvane.Model.Designs.Missions;

public sealed partial class SituationDesign
{
    /// <summary>Takes over a newer copy. What the change is about stays as it was.</summary>
    public void MapFrom(SituationDesign other) => CopyFrom(other, nameof(ChangeArgumentString));
}
