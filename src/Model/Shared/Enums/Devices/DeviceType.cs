/*
 * Names the platforms a client can report, each with its text for the wire. Numbers 0 to 7 match
 * DeviceTypeEnum's, so keep both in the same order.
 */
namespace Orvane.Model.Shared.Enums;

public enum DeviceType
{
    [WireText("iPhone")] DeviceTypeIPhone,
    [WireText("Android")] DeviceTypeAndroid,
    [WireText("Mac")] DeviceTypeMac,
    [WireText("iOSWidget")] DeviceiOSWidget,
    [WireText("Steam")] DeviceTypeSteam,
    [WireText("Windows")] DeviceTypeWindows,
    [WireText("Generic")] DeviceTypeGeneric,
    [WireText("AndroidWeb")] DeviceTypeAndroidWeb,
    [WireText("Web")] DeviceTypeWeb,
    [WireText("WebTrail")] DeviceTypeWebTrail,
    [WireText("Xsolla")] DeviceTypeXsolla,
}
