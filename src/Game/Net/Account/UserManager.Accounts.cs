using System.Runtime.CompilerServices;
using System.Xml.Linq;
using Orvane.Model.Shared.Apis.Users;
using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Net.Account;

/// <summary>The accounts between which a player can choose, and how each is protected.</summary>
public sealed partial class UserManager
{
    /// <summary>Hears whether there is a new key now.</summary>
    public void GenerateNewDeviceKeyFromServer(Action<bool>? endAction)
    {
        string? key = null;
        Send(Request.Post("/UserService/GenerateKey").With("deviceKey", deviceKey).Secure(), reply =>
        {
            key = reply["key"];
            if (key != null) DeviceKeyHelper.SetDeviceKey(key);
        }, _ => endAction?.Invoke(key != null));
    }

    /// <summary>The device belongs to a new player from now on.</summary>
    public void NewAccount(Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/UserService/NewAccount").With("deviceKey", deviceKey).Authorised(), null, endAction);

    public void SetAuthenticationTypeOnServer(AuthenticationType authType, Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/UserService/SetAuthenticationType").With("authenticationType", authType).With("refreshToken", refreshToken).Authorised().Secure(),
            reply => reply.Each<OvUser>(TakeAuthentication), endAction);

    public void LoginExistingAccount(string email, string password, SimpleManager.DownloadDelegate? del) =>
        Send(Request.Post("/UserService/UserEmailPasswordAuthorize4").With("deviceKey", deviceKey).With("email", email).With("password", password)
                .With("languageKey", LocalizationManager.Instance.CurrentServerLanguage).With("isWeb", Configuration.Instance.IsUsingWebPlayer)
                .Signed("deviceKey email clientDateTime accessToken key").Secure(),
            TakeRefreshToken, del);

    public void UserKeyPasswordAuthorize(string deviceKey, string password, SimpleManager.DownloadDelegate? del)
    {
        string? code = null;
        Send(Request.Post("/UserService/UserKeyPasswordAuthorize").With("deviceKey", deviceKey).With("password", password).Secure(), reply =>
        {
            code = reply["errorCode"];
            TakeRefreshToken(reply);
        }, error =>
        {
            error ??= Unexplained(code);
            del?.Invoke(error?.Message ?? $"{nameof(UserKeyPasswordAuthorize)} Success", error == null, CodeOf(error));
        });
    }

    public void RegisterAccount(string email, string password, bool emailNotificationEnabled, SimpleManager.DownloadDelegate? del)
    {
        RegisterUserRequestApi contract = new()
        {
            AccessToken = Guid.TryParse(userLogin.accessToken, out Guid token) ? token : default,
            Email = email,
            Password = password,
            DeviceKey = deviceKey,
            EmailNotificationEnabled = emailNotificationEnabled,
        };
        Send(Request.Post("/UserService/RegisterUser4").With(contract).Secure(), reply =>
        {
            TakeRefreshToken(reply);
            reply.Each<OvUser>(TakeAuthentication);
        }, error =>
        {
            if (error == null) user.Email = email;
            del?.Invoke(error?.Message ?? $"{nameof(RegisterAccount)} Success", error == null);
        });
    }

    /// <summary>Asks for the mail with the code.</summary>
    public void VerifyEmail(Action<OvServerMessage?>? endAction) => Send(Request.Post("/UserService/VerifyEmail").Signed().Secure(), null, endAction);

    public void VerifyEmailVerificationCode(string emailVerificationCode, Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/UserService/VerifyEmailVerificationCode").With("emailVerificationCode", emailVerificationCode).Authorised().Secure(), null, endAction);

    /// <summary>Asks for the code that deletes the account once it is confirmed.</summary>
    public void DeleteAccount(Action<OvServerMessage?, string>? del)
    {
        string code = "";
        Send(Request.Post("/UserService/DeleteAccount").Signed().Secure(), reply => code = reply["code"] ?? "", error => del?.Invoke(error, code));
    }

    public void ConfirmAccountDeletionCode(string verificationCode, Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/UserService/ConfirmAccountDeletionCode").With("verificationCode", verificationCode).Authorised().Secure(), null, endAction);

    /// <summary>The regional edition has its own page for it, whose answer the caller reads.</summary>
    public void DeleteChinaAccount(SimpleManager.DownloadDelegate? del)
    {
        DateTime time = SharedManager.Instance.CurrentTime();
        AskOperator($"{Configuration.Instance.SSLServerURL}/php/setting/delUser.php", new()
        {
            ["argument"] = $"{BuildInfo.Version}|{Channel.GetPlatformType()}",
            ["clientDateTime"] = $"{time:s}",
            ["checksum"] = CheckSumPasswordWithString(userLogin.accessToken) + TimeCheckSumForDate(time),
            ["accessToken"] = userLogin.accessToken,
        }, del, null);
    }

    /// <summary>The end action gets whether the game has to start anew, and an error.</summary>
    public void UserGooglePlayAuthorize(string authorizationCode, string googlePlayerId, Action<bool, OvServerMessage?>? endAction) =>
        Link(Request.Post("/UserService/UserGooglePlayAuthorize").With("deviceKey", deviceKey).With("googlePlayerId", googlePlayerId)
            .With("authorizationCode", authorizationCode).Signed("clientDateTime accessToken key", false), endAction);

    public void UserNowGGAuthorize(string token, Action<bool, OvServerMessage?>? endAction) =>
        Link(Request.Post("/UserService/UserNowGGAuthorize").With("deviceKey", deviceKey).With("token", token).Authorised(), endAction);

    public void FacebookAuthorize(DateTime FacebookExpiry, string FacebookToken) =>
        Send(Request.Post("/UserService/UserFacebookAuthorize").With("facebookToken", FacebookToken).With("expires", FacebookExpiry)
            .With("deviceKey", deviceKey).Authorised().Secure());

    public void GameCenterAuthorize(string gameCenterId, string gameCenterName, OvsDownloadObjectCompletionHandler<bool>? handler) =>
        Link(Request.Post("/UserService/UserGameCenterAuthorize").With("gameCenterId", gameCenterId).With("gameCenterName", gameCenterName)
                .With("deviceKey", deviceKey).Authorised().Secure(),
            (reloads, error) => handler?.Invoke(reloads, error?.Message ?? "", error == null));

    /// <summary>Binds an account elsewhere to the player's. Whoever had bound it before signs in as the player of that time.</summary>
    private void Link(Request request, Action<bool, OvServerMessage?>? endAction, [CallerMemberName] string name = "")
    {
        bool reloads = false;
        Send(request, reply =>
        {
            reloads = bool.TryParse(reply["RequireReload"], out bool value) && value;
            reply.Each("AuthorizationCodeResult", xml =>
            {
                OvUser linked = ParseUser(new XElement(XElement.Parse(xml)) { Name = "User" }.ToString());
                if (linked.Id == 0) throw new WireException("The account that was linked has no id.");
                Replace(linked);
            });
        }, error => endAction?.Invoke(reloads, error), name);
    }

    private void TakeAuthentication(OvUser changed) => (user.AuthenticationType, user.UpdateDate) = (changed.AuthenticationType, changed.UpdateDate);

    private void TakeRefreshToken(Reply reply)
    {
        if (reply["refreshToken"] is not { } token) return;
        refreshToken = token;
        PlayerPrefsHelper.Save();
    }
}
