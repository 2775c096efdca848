/*
 * Holds no behavior yet besides None, and isn't marked as flags.
 */
namespace Orvane.Model.Shared.Enums;

public enum BehaviorFlags
{
    None,
}
