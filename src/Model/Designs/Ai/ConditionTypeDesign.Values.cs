/*
 * Answers two questions about a condition from its columns, working them out at each read.
 */
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Ai;

public sealed partial class ConditionTypeDesign
{
    public bool IsAvailable => Lookups.Current.ListOf<OvResearch>().Fulfil(RequiredResearchDesignId);

    /// <summary>
    /// Decides how ConditionTypeParameterValue is read: 50 is half under HigherPercentage, a plain
    /// amount otherwise.
    /// </summary>
    public bool IsPercentageComparison => ConditionTypeComparison
        is ConditionTypeComparison.HigherPercentage or ConditionTypeComparison.LowerPercentage or ConditionTypeComparison.EqualPercentage
        or ConditionTypeComparison.HigherOrEqualPercentage or ConditionTypeComparison.LowerOrEqualPercentage;
}
