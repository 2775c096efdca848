/*
 * Lists the comparisons a requirement can ask for; None is 0, the value before one is set.
 */
namespace Orvane.Model.Designs.Enums;

public enum RequirementOperator
{
    None,
    Equals,
    Greater,
    Less,
    GreaterOrEquals,
    LessOrEquals,
}
