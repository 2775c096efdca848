/*
 * Gives the requests about users a common base without fields.
 */
namespace Orvane.Model.Shared.Apis.Users;

public class UserRequestApi : BaseRequestApi;
