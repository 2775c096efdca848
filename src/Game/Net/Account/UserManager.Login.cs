using System.Runtime.CompilerServices;
using Orvane.Game.Battle.Service;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;
using Orvane.Model.Shared.Apis.Users;
using UserLogin = Orvane.Model.Records.Account.UserLogin;

namespace Orvane.Game.Net.Account;

/// <summary>Signing in.</summary>
public sealed partial class UserManager
{
    private const string LanguageKey = "LastServerLanguage";

    /// <summary>A secret: it signs the player in without a password.</summary>
    public string refreshToken { get => DeviceKeyHelper.RefreshToken; set => DeviceKeyHelper.RefreshToken = value; }

    private Prefs Prefs => Stage.Platform.Prefs;

    /// <summary>Looks for the player's captain of the time when the game knew servers by their addresses only.</summary>
    public void FindFormerKey(Action<Outcome> endAction)
    {
        string[] addresses = DeviceKeyHelper.FormerAddresses;
        if (addresses.Length == 0) endAction(default);
        else Send(Request.Post("/UserService/FindDeviceKey").With("deviceKeys", string.Join(',', addresses.Select(DeviceKeyHelper.KeyAt)))
            .Secure(), endAction, reply =>
            {
                if (int.TryParse(reply["number"], out int number)) DeviceKeyHelper.TakeFrom(addresses[number]);
            });
    }

    /// <summary>Signs in with the device's key. The error code tells the loading scene what to offer.</summary>
    public void DownloadUserLogin(Action<Outcome>? handler) => SignIn(
        Request.Post("/UserService/DeviceLogin16").Secure(),
        new AndroidDeviceLoginRequestApi { Lat = CheckIfUserLimitAdTracking() },
        login => loginRewardsString = login.RewardString ?? (login.UserId == user.Id ? loginRewardsString : ""),
        handler);

    /// <summary>Signs in with what the regional channel says of the player.</summary>
    public void DownloadPlatformUserLogin(Action<Outcome>? handler)
    {
        BaseChannelSDK channel = BaseChannelSDK.Instance;
        PlatformLoginRequestApi contract = new()
        {
            PlatformToken = channel.GetToken() ?? "",
            PlatformType = channel.GetPlatformType(),
            PlatformUserId = channel.GetPlatformUserID() ?? "",
            UserSourceAdsPlatformType = UserSourceAdsPlatformType.NoReportingUser,
            AdsPlatformUserId = channel.GetAdsUserid(),
        };
        SignIn(Request.Post("/UserService/UserLogin"), contract,
            login => channel.SetPlatformUserID(login.PlatformUserId ?? channel.GetPlatformUserID()), ended =>
            {
                handler?.Invoke(ended);
                if (ended.Succeeded) ReportUserLoginInfo(null);
            });
    }

    /// <summary>Fetches the player's record again.</summary>
    public void GetCurrentUser(Action<Outcome>? del) =>
        Send(Request.Get("/UserService/GetCurrentUser").Authorized().Secure().TellingStatus(), del, static reply => reply.Keep());

    /// <summary>The callback gets the identifier, whether it may be used to follow the player, and an error. Computers have none.</summary>
    public void GetAdvertisingKey(Action<string, bool, string> callback) =>
        callback("", false, "RequestAdvertisingIdentifierAsync was unsuccessful.");

    public bool CheckIfUserLimitAdTracking() => false;

    private void SignIn(Request request, LoginRequestApi contract, Action<UserLogin> apply, Action<Outcome>? done,
        [CallerMemberName] string name = "")
    {
        Introduce(contract);
        string? code = null;
        Send(request.With(contract).TellingStatus(), ended => done?.Invoke(ended.Error ?? Unexplained(code)), reply =>
        {
            code = reply["errorCode"];
            if (reply.Find<UserLogin>() is { } login)
            {
                userLogin = login;
                isGreeted = stationLogin;
                BaseChannelSDK.Instance.SetUserID($"{login.UserId}");
                if (login.refreshToken is { } token) refreshToken = token;
                apply(login);
            }
            if (reply.Find<OvUser>() is { } player) SetPlayer(player);
            if (reply.Find<OvBattle>() is { } battle)
                BattleManager.Instance.TakeUp(battle, reply.Find<OvMissionEvent>(), reply.Find<OvSystemMarker>());
            currentQuiz = reply.Find<OvQuiz>() ?? currentQuiz;
        }, name);
    }

    /// <summary>Says from which device the player comes, and what they have of their last session.</summary>
    private void Introduce(LoginRequestApi contract)
    {
        DateTime time = My.DeviceTime;
        string key = deviceKey;
        contract.DeviceKey = key;
        contract.AdvertisingKey = advertisingKey;
        contract.ClientDateTime = time;
        contract.Checksum = $"{key}{time:s}{deviceType}{Configuration.Instance.ChecksumKey}"
            .TarnwickEncryptString(FeatureManager.useNewChecksum);
        contract.DeviceType = deviceType;
        contract.Signal = stationLogin;
        contract.LanguageKey = LocalizationManager.Instance.CurrentServerLanguage;
        contract.RefreshToken = refreshToken;
        contract.UserDeviceInfo = new()
        {
            OsVersion = Stage.Platform.Device.System,
            Locale = Stage.Platform.Device.Locale,
            DeviceName = Stage.Platform.Device.Model,
            OSBuild = "0",
            ClientBuild = $"{BuildInfo.BUILD_NUMBER}",
            ClientVersion = BuildInfo.Version,
        };
    }

    /// <summary>From now on the game goes by the server's clock, and speaks the player's language.</summary>
    private void SetPlayer(OvUser player)
    {
        user = player;
        SetClock(player.LastLoginDate);
        if (player.LanguageKey.Length > 0) Prefs.Set(LanguageKey, player.LanguageKey);
        PlayerPrefsHelper.Save();
    }

    /// <summary>Dates travel in whole seconds: less than one is no difference.</summary>
    internal void SetClock(DateTime serverTime)
    {
        if (serverTime <= GameDate.Origin) return;
        TimeSpan difference = serverTime - My.DeviceTime;
        if ((difference - user.serverTimeDiff).Duration() >= TimeSpan.FromSeconds(1)) user.serverTimeDiff = difference;
    }

    /// <summary>The error of a reply that refuses with a code alone.</summary>
    private static OvServerMessage? Unexplained(string? code) => int.TryParse(code, out int number) && number != 0
        ? new("An XML Parse error has occurred. Please try again.".Translate(), (ErrorCode)number)
        : null;
}
