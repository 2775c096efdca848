/*
 * Tells how a craft picks its targets; Single is the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum CraftTargetType
{
    Single,
    Random,
    RandomUnique,
}
