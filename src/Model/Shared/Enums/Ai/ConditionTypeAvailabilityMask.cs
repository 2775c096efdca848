/*
 * Combines target kinds as bits: room and character together make 3.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum ConditionTypeAvailabilityMask
{
    None,
    TargetRoom = 1 << 0,
    TargetCharacter = 1 << 1,
}
