namespace Orvane.Model.Shared.Records;

/// <summary>How far a fleet is with a task.</summary>
public sealed partial class AllianceTask : OvObject
{
    [Wire] public int AllianceTaskId { get; set; }
    [Wire] public int TaskDesignId { get; set; }
    [Wire] public int AllianceId { get; set; }
    [Wire] public int ProgressValue { get; set; }
    [Wire(Date = DateForm.Sortable)] public DateTime UpdateDate { get; set; } = new(2000, 1, 1);
}
