using Orvane.Model.Records.Progress;

namespace Orvane.LocalServer;

/// <summary>A player's page of a season that they have left. A clock that ran ahead comes back to it.</summary>
public sealed class LeftSeason : OvObject
{
    [Wire] public int LeftSeasonId { get; set; }
    [Wire] public UserSeason? UserSeason { get; set; }
}
