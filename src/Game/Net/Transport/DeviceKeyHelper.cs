namespace Orvane.Game.Net.Transport;

/// <summary>The key by which the server knows this installation.</summary>
public static class DeviceKeyHelper
{
    public static string GetDeviceKey() => Pending.Noted("");

    public static void SetDeviceKey(string newDeviceKey) => Pending.Note();

    /// <summary>Servers know this client by the type of its first edition.</summary>
    public static DeviceType GetDeviceType() => DeviceType.DeviceTypeAndroid;
}
