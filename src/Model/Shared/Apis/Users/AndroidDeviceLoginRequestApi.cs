namespace Orvane.Model.Shared.Apis.Users;

public sealed class AndroidDeviceLoginRequestApi : DeviceLoginRequestApi
{
    public string AppsFlyerId { get; set; } = "";

    /// <summary>The device limits the tracking by advertisers.</summary>
    public bool Lat { get; set; }
}
