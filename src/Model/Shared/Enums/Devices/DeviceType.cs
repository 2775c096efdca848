namespace Orvane.Model.Shared.Enums;

public enum DeviceType
{
    DeviceTypeIPhone,
    DeviceTypeAndroid,
    DeviceTypeMac,
    DeviceiOSWidget,
    DeviceTypeSteam,
    DeviceTypeWindows,
    DeviceTypeGeneric,
    DeviceTypeAndroidWeb,
    DeviceTypeWeb,
    DeviceTypeWebTrail,
    DeviceTypeXsolla,
}
