/*
 * Describes device and client as plain text, empty until set, for a login to carry in its optional
 * UserDeviceInfo.
 */
namespace Orvane.Model.Shared.Apis.Users;

public sealed class UserDeviceInfoModel : BaseModel
{
    public string OsVersion { get; set; } = "";
    public string Locale { get; set; } = "";
    public string DeviceName { get; set; } = "";
    public string OSBuild { get; set; } = "";
    public string ClientBuild { get; set; } = "";
    public string ClientVersion { get; set; } = "";
}
