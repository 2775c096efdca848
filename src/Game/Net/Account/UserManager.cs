namespace Orvane.Game.Net.Account;

/// <summary>The player's account: who is signed in, and all that the server does for them as a user.</summary>
public sealed partial class UserManager : DesignManager<UserManager>
{
    public OvUser user = new();
    public UserLogin userLogin = new();
}
