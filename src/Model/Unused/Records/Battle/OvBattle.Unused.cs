/*
 * Adds alliance ids, null when unset, and an invalidation flag to a battle.
 */
namespace Orvane.Model.Records.Battle;

public sealed partial class OvBattle
{
    public int? AttackingAllianceId { get; set; }
    public int? DefendingAllianceId { get; set; }
    public bool isInvalidated { get; set; }
}
