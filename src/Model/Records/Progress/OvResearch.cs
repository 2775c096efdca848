using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Progress;

/// <summary>A research that was started.</summary>
[Wire("Research")]
public sealed partial class OvResearch : OvObject
{
    [Wire] public int ResearchId { get; set; }
    [Wire] public int ShipId { get; set; }
    [Wire] public int ResearchDesignId { get; set; }
    [Wire] public DateTime ResearchStartDate { get; set; }
    [Wire] public ResearchState ResearchState { get; set; }
    [Wire(Element = true)] public bool rushedResearch { get; set; }
}
