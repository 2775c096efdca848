namespace Orvane.Game.Net.Account;

/// <summary>The accounts between which a player can choose, and how each is protected.</summary>
public sealed partial class UserManager
{
    /// <summary>Hears whether there is a new key now.</summary>
    public void GenerateNewDeviceKeyFromServer(Action<bool>? endAction)
    {
        Pending.Note();
        endAction?.Invoke(false);
    }

    public void NewAccount(Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void SetAuthenticationTypeOnServer(AuthenticationType authType, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void LoginExistingAccount(string email, string password, SimpleManager.DownloadDelegate? del) => Pending.Fail(del);
    public void UserKeyPasswordAuthorize(string deviceKey, string password, SimpleManager.DownloadDelegate? del) => Pending.Fail(del);

    public void RegisterAccount(string email, string password, bool emailNotificationEnabled, SimpleManager.DownloadDelegate? del) =>
        Pending.Fail(del);

    public void VerifyEmail(Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void VerifyEmailVerificationCode(string emailVerificationCode, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Asks for the code that deletes the account once it is confirmed.</summary>
    public void DeleteAccount(Action<OvServerMessage?, string>? del)
    {
        Pending.Note();
        del?.Invoke(new(Pending.Failure), "");
    }

    public void ConfirmAccountDeletionCode(string verificationCode, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void DeleteChinaAccount(SimpleManager.DownloadDelegate? del) => Pending.Fail(del);
}
