/*
 * Carries email, password and device key for a registration, without the login fields, as it
 * derives from UserRequestApi.
 */
namespace Orvane.Model.Shared.Apis.Users;

public sealed class RegisterUserRequestApi : UserRequestApi
{
    public string Email { get; set; } = "";
    public string Password { get; set; } = "";
    public string DeviceKey { get; set; } = "";
    public bool EmailNotificationEnabled { get; set; }
}
