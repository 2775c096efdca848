using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Battle;

/// <summary>How a battle ended. Hulls are in whole points.</summary>
public sealed record BattleVerdict(OutcomeType Outcome, int EndFrame, double AttackingHp, double DefendingHp)
{
    /// <summary>What the attacking ship has used up, by the ids of its stacks.</summary>
    public IReadOnlyDictionary<int, int> UsedItems { get; init; } = new Dictionary<int, int>();

    /// <summary>The ids of all who were knocked out, on both ships.</summary>
    public IReadOnlySet<int> Fallen { get; init; } = new HashSet<int>();
}
