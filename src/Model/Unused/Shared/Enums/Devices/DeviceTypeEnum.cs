/*
 * Pairs devices with WireText names that differ from the members, "iPhone" for DeviceTypeIPhone,
 * so renaming a member leaves the text alone.
 */
namespace Orvane.Model.Shared.Enums;

public enum DeviceTypeEnum
{
    [WireText("iPhone")] DeviceTypeIPhone,
    [WireText("Android")] DeviceTypeAndroid,
    [WireText("Mac")] DeviceTypeMac,
    [WireText("iOSWidget")] DeviceiOSWidget,
    [WireText("Steam")] DeviceTypeSteam,
    [WireText("Windows")] DeviceTypeWindows,
    [WireText("Generic")] DeviceTypeGeneric,
    [WireText("AndroidWeb")] DeviceTypeAndroidWeb,
}
