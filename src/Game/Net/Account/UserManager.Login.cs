namespace Orvane.Game.Net.Account;

/// <summary>Signing in, and the accounts between which a player can choose.</summary>
public sealed partial class UserManager
{
    /// <summary>A secret: it signs the player in without a password.</summary>
    public string refreshToken { get => Pending.Noted(""); set => Pending.Note(); }

    /// <summary>Signs in with the device's key. The error code tells the loading scene what to offer.</summary>
    public void DownloadUserLogin(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);

    /// <summary>Signs in with what the regional channel says of the player.</summary>
    public void DownloadPlatformUserLogin(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);

    /// <summary>Fetches the player's record again.</summary>
    public void GetCurrentUser(SimpleManager.DownloadDelegate? del) => Pending.Fail(del);

    /// <summary>The callback gets the identifier, whether it may be used to follow the player, and an error.</summary>
    public void GetAdvertisingKey(Action<string, bool, string> callback)
    {
        Pending.Note();
        callback("", false, Pending.Failure);
    }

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
