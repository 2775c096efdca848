using Orvane.Game.Regional.Channel.Ciphers;
using Orvane.Game.Regional.Channel.Store;

namespace Orvane.Game.Regional.Channel;

/// <summary>Whom the channel has signed in, and what the device keeps of them for the next start.</summary>
public abstract partial class BaseChannelSDK
{
    private const string TokenKey = "MvToken", PhoneNumberKey = "MvPhoneNumber", OpenIdKey = "TapOpenid", StoreNameKey = "TapUserName";

    private Action<bool, string?>? loginCallBack;
    private string? token, userId, platformUserId;
    private RestartType restartType = RestartType.Default;

    /// <summary>The player has signed out, so the next sign-in asks who plays.</summary>
    protected bool isLogout { get; set; }

    public string phoneNumber { get; private set; } = "";

    /// <summary>These settings open the player's account, so they are kept apart.</summary>
    private static Prefs Keys => GameRun.Current.Stage.Platform.Keys;

    public string? GetToken() => token;
    public void SetToken(string? value) => token = value;
    public void SetPhoneNumber(string value) => phoneNumber = value;

    /// <summary>The player's id in the game.</summary>
    public string? GetUserID() => userId;

    public void SetUserID(string? value) => userId = value;

    /// <summary>The player's id on the channel; null until the channel has signed them in.</summary>
    public string? GetPlatformUserID() => platformUserId;

    public void SetPlatformUserID(string? value) => platformUserId = value;
    public virtual string GetAdsUserid() => "";
    public virtual int GetChannelID() => 0;
    public RestartType GetRestartType() => restartType;
    public void SetRestartType(RestartType value) => restartType = value;

    /// <summary>Keeps the token for the next start.</summary>
    public void SaveToken(string? value) => SaveSecret(TokenKey, value);

    /// <summary>The last way of signing in is kept for the next time.</summary>
    public void SavePhoneNumber(string value)
    {
        SaveSecret(PhoneNumberKey, value);
        SaveSecret(OpenIdKey, null);
        SaveSecret(StoreNameKey, null);
    }

    public void SaveStoreUser(StoreUser user)
    {
        SaveSecret(PhoneNumberKey, null);
        SaveSecret(OpenIdKey, user.OpenId);
        SaveSecret(StoreNameKey, user.Name);
    }

    /// <summary>Empty when there is none, or none that can be read.</summary>
    public string LoadToken() => Load(TokenKey);

    public string LoadPhoneNumber() => Load(PhoneNumberKey);

    /// <summary>Null unless the player has signed in by the store.</summary>
    protected static StoreUser? LoadStoreUser() => Load(OpenIdKey) is { Length: > 0 } id ? new(id, "", Load(StoreNameKey)) : null;

    /// <summary>Whoever starts the game next has to sign in. The phone number stays.</summary>
    public void Logout()
    {
        token = userId = platformUserId = null;
        SaveToken(null);
        isLogout = true;
    }

    /// <summary>Only the latest of those who wait for a sign-in hears of it, and once.</summary>
    protected void Expect(Action<bool, string?>? asked) => loginCallBack = asked ?? loginCallBack;

    protected void InvokeLoginCallBack(bool success, string? message)
    {
        Action<bool, string?>? asked = loginCallBack;
        loginCallBack = null;
        asked?.Invoke(success, message);
    }

    /// <summary>Forgets the player, also what is stored of them.</summary>
    public void ClearCache()
    {
        token = userId = platformUserId = null;
        phoneNumber = "";
        payCallBack = null;
        loginCallBack = null;
        foreach (string key in new[] { TokenKey, PhoneNumberKey, OpenIdKey, StoreNameKey }) SaveSecret(key, null);
    }

    private static string Load(string key) => StoredValueCipher.DecryptString(Keys.GetText(key));

    private static void SaveSecret(string key, string? value)
    {
        if (string.IsNullOrEmpty(value) && !Keys.Has(key)) return;
        if (string.IsNullOrEmpty(value)) Keys.Remove(key);
        else Keys.Set(key, StoredValueCipher.EncryptString(value));
        Keys.Save();
    }
}
