/*
 * Adds to a device login the token, type and user id of a platform, and separately the type and
 * user id of an ads platform.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.Apis.Users;

public sealed class PlatformLoginRequestApi : DeviceLoginRequestApi
{
    public string PlatformToken { get; set; } = "";
    public PlatformType PlatformType { get; set; }
    public string PlatformUserId { get; set; } = "";
    public UserSourceAdsPlatformType UserSourceAdsPlatformType { get; set; }
    public string AdsPlatformUserId { get; set; } = "";
}
