/*
 * Defines the requests with which a player logs in or registers, as a chain of classes that each
 * add fields. LoginRequestApi holds the common part, DeviceLoginRequestApi passes it on, and the
 * sealed classes add the tokens and ids of their own way in. Registration branches off earlier, at
 * UserRequestApi, and so has none of the login fields.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.Apis.Users;

public class UserRequestApi : BaseRequestApi;

/// <summary>What every login tells the server; the classes below add what their way in needs.</summary>
public class LoginRequestApi : UserRequestApi
{
    public string DeviceKey { get; set; } = "";
    public string AdvertisingKey { get; set; } = "";
    /// <summary>
    /// Until it is set this is the first day of year 1, the default of DateTime.
    /// </summary>
    public DateTime ClientDateTime { get; set; }
    public bool IsJailBroken { get; set; }
    public string Checksum { get; set; } = "";
    public DeviceType DeviceType { get; set; }
    public bool Signal { get; set; }
    public string LanguageKey { get; set; } = "";
    public string RefreshToken { get; set; } = "";
    public UserDeviceInfoModel? UserDeviceInfo { get; set; }
}

/// <summary>
/// Adds no field itself; one put here would reach the four sealed logins below.
/// </summary>
public class DeviceLoginRequestApi : LoginRequestApi;

public sealed class AndroidDeviceLoginRequestApi : DeviceLoginRequestApi
{
    public string AppsFlyerId { get; set; } = "";

    /// <summary>The device limits the tracking by advertisers.</summary>
    public bool Lat { get; set; }
}

public sealed class SteamDeviceLoginRequestApi : DeviceLoginRequestApi
{
    public string Ticket { get; set; } = "";
}

public sealed class TrailLoginRequestApi : DeviceLoginRequestApi
{
    public string Token { get; set; } = "";
}

public sealed class PlatformLoginRequestApi : DeviceLoginRequestApi
{
    public string PlatformToken { get; set; } = "";
    public PlatformType PlatformType { get; set; }
    public string PlatformUserId { get; set; } = "";
    public UserSourceAdsPlatformType UserSourceAdsPlatformType { get; set; }
    public string AdsPlatformUserId { get; set; } = "";
}

public sealed class RegisterUserRequestApi : UserRequestApi
{
    public string Email { get; set; } = "";
    public string Password { get; set; } = "";
    /// <summary>
    /// Declared again because LoginRequestApi, which has the other one, isn't a base of this class.
    /// </summary>
    public string DeviceKey { get; set; } = "";
    public bool EmailNotificationEnabled { get; set; }
}
