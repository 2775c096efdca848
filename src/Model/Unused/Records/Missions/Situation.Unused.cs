namespace Orvane.Model.Records.Missions;

public sealed partial class Situation
{
    /// <summary>Call it after a change of the design itself.</summary>
    public void ClearSituationDesignCache() => design = default;
}
