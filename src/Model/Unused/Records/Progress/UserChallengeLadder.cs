/*
 * Ties a player and a challenge to one battle and keeps that battle's time, remaining hull and
 * outcome.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Progress;

/// <summary>A player's best battle of a challenge.</summary>
public sealed class UserChallengeLadder : OvObject
{
    [Wire] public int UserChallengeLadderId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int ChallengeDesignId { get; set; }
    [Wire] public int BattleId { get; set; }
    [Wire] public int TimeTaken { get; set; }
    [Wire] public double RemainingShipHp { get; set; }
    /// <summary>
    /// Starts as Waiting, so a record without a told outcome doesn't pass for a finished battle.
    /// </summary>
    [Wire(Strict = true)] public OutcomeType OutcomeType { get; set; } = OutcomeType.Waiting;
    [Wire(Date = DateForm.Sortable)] public DateTime CompleteDate { get; set; } = new(2000, 1, 1);
}
