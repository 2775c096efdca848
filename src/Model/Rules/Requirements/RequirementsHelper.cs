using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Requirements;

/// <summary>
/// Finds out why the player may not have something: the first condition that doesn't hold, whether or not another one would do
/// instead.
/// </summary>
public static partial class RequirementsHelper
{
    public static bool CheckRequirementSatisfied(OvRequirement requirement) => CheckRequirementSatisfied(requirement, OfPlayer());

    public static OvRequirement? GetFirstUnsatisfiedRequirement(IEnumerable<OvRequirementSet> sets)
    {
        PlayerQuantities quantities = OfPlayer();
        return sets.SelectMany(set => Unsatisfied(set, quantities)).FirstOrDefault();
    }

    /// <summary>Written for the player to read.</summary>
    public static string GetUnsatisfiedRequirementsString(IEnumerable<OvRequirementSet> sets) =>
        GetFirstUnsatisfiedRequirement(sets)?.GetTranslatedString() ?? Lookups.Current.Translate("Unknown Requirement");

    private static bool CheckRequirementSatisfied(OvRequirement requirement, PlayerQuantities quantities)
    {
        double value = requirement.type == RequirementConditionType.Mixed
            ? ExpressionHelper.EvaluateNumber(quantities, $"({requirement.argument})")
            : quantities.Get(requirement.type, requirement.ArgumentId);
        // What one has or hasn't is compared by its id.
        if (RequirementWords.IsOwnedOrNot(requirement.type)) value = value > 0 ? requirement.ArgumentId : 0;
        return requirement.requirementOperator switch
        {
            RequirementOperator.Equals => value == requirement.goal,
            RequirementOperator.Greater => value > requirement.goal,
            RequirementOperator.Less => value < requirement.goal,
            RequirementOperator.GreaterOrEquals => value >= requirement.goal,
            RequirementOperator.LessOrEquals => value <= requirement.goal,
            _ => true,
        };
    }

    private static IEnumerable<OvRequirement> Unsatisfied(OvRequirementSet set, PlayerQuantities quantities) =>
        set is OvRequirement requirement
        ? CheckRequirementSatisfied(requirement, quantities) ? [] : [requirement]
        : set.requirements.SelectMany(part => Unsatisfied(part, quantities));

    private static PlayerQuantities OfPlayer() => new(Lookups.Current.PlayerShip, Lookups.Current.CurrentUser);
}
