using Orvane.Game.Net.Transport;
using Orvane.Model.Shared.Apis.Users;

namespace Orvane.Game.Net.Account;

/// <summary>The accounts between which a player can choose, and how each is protected.</summary>
public sealed partial class UserManager
{
    /// <summary>Hears whether there is a new key now.</summary>
    public void GenerateNewDeviceKeyFromServer(Action<bool>? endAction)
    {
        string? key = null;
        Send(Request.Post("/UserService/GenerateKey").With("deviceKey", deviceKey).Secure(), _ => endAction?.Invoke(key != null), reply =>
        {
            key = reply["key"];
            if (key != null) DeviceKeyHelper.SetDeviceKey(key);
        }, "GenerateKey");
    }

    /// <summary>The device belongs to a new player from now on.</summary>
    public void NewAccount(Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/NewAccount").With("deviceKey", deviceKey).Authorized(), endAction);

    public void SetAuthenticationTypeOnServer(AuthenticationType authType, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/SetAuthenticationType").With("authenticationType", authType).With("refreshToken", refreshToken)
            .Authorized().Secure(), endAction);

    public void LoginExistingAccount(string email, string password, Action<Outcome>? del) =>
        Send(Request.Post("/UserService/UserEmailPasswordAuthorize4").With("deviceKey", deviceKey)
            .With("email", email).With("password", password).With("languageKey", LocalizationManager.Instance.CurrentServerLanguage)
            .With("isWeb", Configuration.Instance.IsUsingWebPlayer)
            .Signed("deviceKey email clientDateTime accessToken key").Secure(), del, TakeRefreshToken);

    public void UserKeyPasswordAuthorize(string deviceKey, string password, Action<Outcome>? del)
    {
        string? code = null;
        Send(Request.Post("/UserService/UserKeyPasswordAuthorize").With("deviceKey", deviceKey).With("password", password).Secure(),
            ended => del?.Invoke(ended.Error ?? Unexplained(code)), reply =>
            {
                code = reply["errorCode"];
                TakeRefreshToken(reply);
            });
    }

    public void RegisterAccount(string email, string password, bool emailNotificationEnabled, Action<Outcome>? del)
    {
        RegisterUserRequestApi contract = new()
        {
            AccessToken = Guid.TryParse(userLogin.accessToken, out Guid token) ? token : default,
            Email = email,
            Password = password,
            DeviceKey = deviceKey,
            EmailNotificationEnabled = emailNotificationEnabled,
        };
        Send(Request.Post("/UserService/RegisterUser4").With(contract).Secure(), del, TakeRefreshToken);
    }

    /// <summary>Asks for the mail with the code that sets a new password.</summary>
    public void SendPasswordCode(string email, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/SendPasswordCode").With("email", email).Secure(), endAction);

    public void SetPassword(string email, string code, string password, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/SetPassword").With("email", email).With("code", code).With("password", password).Secure(),
            endAction);

    /// <summary>Asks for the mail with the code.</summary>
    public void VerifyEmail(Action<Outcome>? endAction) => Send(Request.Post("/UserService/VerifyEmail").Signed().Secure(), endAction);

    public void VerifyEmailVerificationCode(string emailVerificationCode, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/VerifyEmailVerificationCode").With("emailVerificationCode", emailVerificationCode)
            .Authorized().Secure(), endAction);

    /// <summary>Asks for the code that deletes the account once it is confirmed.</summary>
    public void DeleteAccount(Action<Outcome<string>>? del) =>
        Send(Request.Post("/UserService/DeleteAccount").Signed().Secure(), del, static reply => reply["code"] ?? "");

    public void ConfirmAccountDeletionCode(string verificationCode, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/ConfirmAccountDeletionCode").With("verificationCode", verificationCode).Authorized().Secure(),
            endAction);

    /// <summary>The regional edition has its own page for it, whose answer the caller reads.</summary>
    public void DeleteChinaAccount(Action<Outcome<string>>? del)
    {
        DateTime time = My.Now;
        AskOperator($"{Configuration.Instance.SSLServerURL}/php/setting/delUser.php", new()
        {
            ["argument"] = $"{BuildInfo.Version}|{Channel.GetPlatformType()}",
            ["clientDateTime"] = $"{time:s}",
            ["checksum"] = Request.ChecksumAt(time),
            ["accessToken"] = userLogin.accessToken,
        }, del, null);
    }

    private void TakeRefreshToken(Reply reply)
    {
        if (reply["refreshToken"] is not { } token) return;
        refreshToken = token;
        PlayerPrefsHelper.Save();
    }
}
