/*
 * Sorts the actions of an order by what they set.
 */
namespace Orvane.Model.Shared.Enums;

public enum ActionTypeCategory
{
    SetPower,
    Target,
    SetItem,
    UseSpecialPower,
}
