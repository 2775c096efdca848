/*
 * Says how long something lasts; None is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum DurationType
{
    None,
    Permanent,
    Monthly,
    Yearly,
}
