/*
 * Sorts redemption codes into three kinds; GENERAL is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum RedemptionCodeType
{
    GENERAL,
    CONSUMPTION,
    MIXIN,
}
