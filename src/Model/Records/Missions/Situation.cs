/*
 * Keeps a situation's dates and counters, and refers to its design by id. SituationDesign resolves
 * that id through the Link, while MapFrom refreshes the record in place, so those who hold it see
 * the new values.
 */
using Orvane.Model.Designs.Missions;
using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Records.Missions;

/// <summary>A situation that is running, for everybody or for one player.</summary>
public sealed partial class Situation : OvObject
{
    private Link<SituationDesign> design;

    [Wire] public int SituationId { get; set; }
    [Wire] public int SituationDesignId { get; set; }
    [Wire] public SituationCategory SituationCategory { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int RemainingCount { get; set; }
    [Wire(Date = Sortable)] public DateTime FromDate { get; set; } = new(2000, 1, 1);
    /// <summary>
    /// With FromDate's default this spans a century, so a record without dates has a wide window,
    /// not an empty one.
    /// </summary>
    [Wire(Date = Sortable)] public DateTime EndDate { get; set; } = new(2100, 1, 1);
    [Wire(Date = Sortable)] public DateTime ResetDate { get; set; } = DateTime.UtcNow;

    public SituationDesign? SituationDesign => design.Get(SituationDesignId);

    /// <summary>Takes over a newer copy.</summary>
    public void MapFrom(Situation? other)
    {
        // Without a newer copy the record stays as it is.
        if (other != null) CopyFrom(other);
    }
}
