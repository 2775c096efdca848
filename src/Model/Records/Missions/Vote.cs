/*
 * Records one vote by the ids of its player, mission design and mission event, with both dates in
 * sortable form.
 */
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Records.Missions;

/// <summary>A player's vote on how a mission goes on.</summary>
public sealed partial class Vote : OvObject
{
    [Wire] public int VoteId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int MissionDesignId { get; set; }
    [Wire] public int MissionEventId { get; set; }
    [Wire(Date = Sortable)] public DateTime VoteDate { get; set; } = new(2000, 1, 1);
    /// <summary>
    /// Unless it is set, the end already lies in the past.
    /// </summary>
    [Wire(Date = Sortable)] public DateTime EndDate { get; set; } = new(2000, 1, 1);
}
