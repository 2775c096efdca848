/*
 * Adds a ticket to the device login, empty until it is set.
 */
namespace Orvane.Model.Shared.Apis.Users;

public sealed class SteamDeviceLoginRequestApi : DeviceLoginRequestApi
{
    public string Ticket { get; set; } = "";
}
