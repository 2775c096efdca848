/*
 * Holds a mission event's options as bits; 0 sets none.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum MissionEventFlag
{
    None,
    ShowOptionIfRequirementNotMet = 1 << 0,
}
