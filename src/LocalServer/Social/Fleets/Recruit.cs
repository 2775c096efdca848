using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A neighbor in a fleet that players have founded, or whose rank players have changed. The tables know nothing of it.</summary>
public sealed class Recruit : OvObject
{
    /// <summary>The id of the <see cref="Captain"/>.</summary>
    [Wire] public int RecruitId { get; set; }

    [Wire] public int FleetId { get; set; }

    /// <summary>None for somebody who was there and has gone.</summary>
    [Wire] public AllianceMembership Membership { get; set; }

    /// <summary>When they came, come or went.</summary>
    [Wire] public DateTime JoinDate { get; set; }

    /// <summary>The fleet has heard that they want to join.</summary>
    [Wire] public bool HasKnocked { get; set; }

    /// <summary>Since when they have their rank.</summary>
    [Wire] public DateTime RankDate { get; set; }
}
