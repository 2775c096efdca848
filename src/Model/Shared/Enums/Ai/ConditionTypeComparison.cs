/*
 * Compares plain values or percentages; only percentages have or-equal forms.
 */
namespace Orvane.Model.Shared.Enums;

public enum ConditionTypeComparison
{
    Higher,
    Lower,
    Equal,
    HigherPercentage,
    LowerPercentage,
    EqualPercentage,
    NotEqual,
    HigherOrEqualPercentage,
    LowerOrEqualPercentage,
}
