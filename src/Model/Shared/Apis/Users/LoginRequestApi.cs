using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.Apis.Users;

/// <summary>What every login tells the server; each way in adds what it needs.</summary>
public class LoginRequestApi : UserRequestApi
{
    public string DeviceKey { get; set; } = "";
    public string AdvertisingKey { get; set; } = "";
    public DateTime ClientDateTime { get; set; }
    public bool IsJailBroken { get; set; }
    public string Checksum { get; set; } = "";
    public DeviceType DeviceType { get; set; }
    public bool Signal { get; set; }
    public string LanguageKey { get; set; } = "";
    public string RefreshToken { get; set; } = "";
    public UserDeviceInfoModel? UserDeviceInfo { get; set; }
}
