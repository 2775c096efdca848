/*
 * Repeats DeviceType's first eight members, same numbers, without the wire texts.
 */
namespace Orvane.Model.Shared.Enums;

public enum DeviceTypeEnum
{
    DeviceTypeIPhone,
    DeviceTypeAndroid,
    DeviceTypeMac,
    DeviceiOSWidget,
    DeviceTypeSteam,
    DeviceTypeWindows,
    DeviceTypeGeneric,
    DeviceTypeAndroidWeb,
}
