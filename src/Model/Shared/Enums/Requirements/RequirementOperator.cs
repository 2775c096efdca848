/*
 * Names the comparisons a requirement can make; None is the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum RequirementOperator
{
    None,
    Equals,
    Greater,
    Less,
    GreaterOrEquals,
    LessOrEquals,
}
