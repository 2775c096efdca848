/*
 * Tells whether one requirement of a set suffices or all must hold.
 */
namespace Orvane.Model.Shared.Enums;

public enum RequirementSetOperator
{
    None,
    Or,
    And,
}
