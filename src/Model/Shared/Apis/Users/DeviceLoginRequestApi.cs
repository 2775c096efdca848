/*
 * Adds nothing to LoginRequestApi and serves as a base for more specific logins.
 */
namespace Orvane.Model.Shared.Apis.Users;

public class DeviceLoginRequestApi : LoginRequestApi;
