/*
 * Tells how a shot travels; an unset value means Immediate.
 */
namespace Orvane.Model.Shared.Enums;

public enum FlightType
{
    Immediate,
    Linear,
    Ion,
    Homing,
}
