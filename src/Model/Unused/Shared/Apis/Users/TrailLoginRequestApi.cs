/*
 * Adds a token to the device login, empty until it is set.
 */
namespace Orvane.Model.Shared.Apis.Users;

public sealed class TrailLoginRequestApi : DeviceLoginRequestApi
{
    public string Token { get; set; } = "";
}
