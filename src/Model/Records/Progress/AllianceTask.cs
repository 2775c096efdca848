using Orvane.Model.Designs.Missions;

namespace Orvane.Model.Records.Progress;

/// <summary>How far a fleet is with a task.</summary>
public sealed partial class AllianceTask : OvObject
{
    private Link<TaskDesign> design;

    [Wire] public int AllianceTaskId { get; set; }
    [Wire] public int TaskDesignId { get; set; }
    [Wire] public int AllianceId { get; set; }
    [Wire] public int ProgressValue { get; set; }
    [Wire(Date = DateForm.Sortable)] public DateTime UpdateDate { get; set; } = new(2000, 1, 1);

    public TaskDesign? TaskDesign => design.Get(TaskDesignId);

    /// <summary>Call it after a change of the design itself.</summary>
    public void ClearTaskDesignCache() => design = default;

    /// <summary>Takes over a newer copy.</summary>
    public void MapFrom(AllianceTask? other)
    {
        if (other != null) CopyFrom(other, nameof(AllianceTaskId), nameof(UpdateDate));
    }
}
