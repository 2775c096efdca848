using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Battle;

public static class Outcomes
{
    /// <summary>The outcome as if the defender had begun the battle.</summary>
    public static OutcomeType SeenByDefender(this OutcomeType outcome) => outcome switch
    {
        OutcomeType.AttackerWon => OutcomeType.DefenderWon,
        OutcomeType.DefenderWon => OutcomeType.AttackerWon,
        _ => outcome,
    };
}
