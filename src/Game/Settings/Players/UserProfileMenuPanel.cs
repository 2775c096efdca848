using Orvane.Game.Net.Account;

namespace Orvane.Game.Settings.Players;

/// <summary>The card of a player.</summary>
public sealed class UserProfileMenuPanel : MenuPanel<OvUser>
{
    protected override OvUser Usual => UserManager.Instance.user;
}
