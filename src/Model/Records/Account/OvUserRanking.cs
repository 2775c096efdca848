/*
 * Carries a player's rank together with the totals of users that it can be set against.
 */
namespace Orvane.Model.Records.Account;

/// <summary>A player's place among all players.</summary>
[Wire("FindUserRanking")]
public sealed class OvUserRanking : OvObject
{
    [Wire] public int Ranking { get; set; }
    [Wire] public int TotalUsers { get; set; }
    [Wire] public int TotalActiveUsers { get; set; }
    [Wire] public DateTime LastCachedTime { get; set; }
}
