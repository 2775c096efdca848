namespace Orvane.Model.Records.Progress;

/// <summary>A task that a player holds.</summary>
[Wire("Task")]
public sealed partial class OvTask : OvObject
{
    [Wire] public int TaskId { get; set; }
    [Wire] public int TaskDesignId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int ProgressValue { get; set; }

    /// <summary>The reward was collected.</summary>
    [Wire] public bool Collected { get; set; }
}
