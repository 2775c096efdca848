/*
 * Tells how an action's parameter is meant; None is the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum ActionTypeParameterRelativity
{
    None,
    Relative,
    Absolute,
    Percentage,
    Highest,
    Lowest,
}
