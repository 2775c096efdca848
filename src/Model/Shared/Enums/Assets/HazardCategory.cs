/*
 * Tells whether a hazard comes at the start or repeatedly.
 */
namespace Orvane.Model.Shared.Enums;

public enum HazardCategory
{
    None,
    Initial,
    Interval,
}
