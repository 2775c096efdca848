using Orvane.Game.Startup;
using Orvane.Model.Rules;

namespace Orvane.Game.Regional.Channel;

/// <summary>
/// The channel through which the game came to the player: it may sign players in, take their payments and hear what they do.
/// Each channel has a class of its own; what a channel does not do, this one leaves undone.
/// </summary>
public abstract partial class BaseChannelSDK : Component
{
    private static readonly PerRun<BaseChannelSDK?> instance = new();
    private string? token, userId, platformUserId;
    private RestartType restartType = RestartType.Default;

    /// <summary>The game's start is a return after a sign-in.</summary>
    public bool isReloadGame;

    /// <summary>The addresses of the operator's services; one that is empty stands for no service.</summary>
    public string officialUrl = "", logUrl = "", phoneloginUrl = "", smsUrl = "", authenticationUrl = "";

    /// <summary>The channel of this build, made on first use. Every build has one.</summary>
    public static BaseChannelSDK Instance => instance.Value.Exists() ? instance.Value : instance.Value = Create();

    /// <summary>Starts the channel.</summary>
    public virtual void init(Action<bool>? callback) => Pending.Note();

    /// <summary>False when the channel signs no one in: the game then uses the device's key. Else the callback hears the outcome.</summary>
    public abstract bool Login(Action<bool, string?>? loginCallBack);

    public virtual void Logout() => Pending.Note();

    /// <summary>Forgets the player, also what is stored of them.</summary>
    public void ClearCache() => Pending.Note();

    public PlatformType GetPlatformType() => FeatureManager._pType;

    public virtual string? GetToken() => token;
    public virtual void SetToken(string? value) => token = value;

    /// <summary>Keeps the token for the next start, enciphered.</summary>
    public void SaveToken(string? value) => Pending.Note();

    /// <summary>The player's id in the game.</summary>
    public virtual string? GetUserID() => userId;

    public virtual void SetUserID(string? value) => userId = value;

    /// <summary>The player's id on the channel; none until the channel has signed them in.</summary>
    public virtual string? GetPlatformUserID() => platformUserId;

    public virtual void SetPlatformUserID(string? value) => platformUserId = value;
    public virtual string GetAdsUserid() => "";
    public virtual int GetChannelID() => 0;
    public RestartType GetRestartType() => restartType;
    public void SetRestartType(RestartType value) => restartType = value;

    public virtual void joinQQGroup() { }

    /// <summary>Opens the channel's page for reviews.</summary>
    public virtual void Comment() { }

    public void QuitGame(bool clearCache = false) => Pending.Note();

    /// <summary>In lower case, as the operator's services sign.</summary>
    public string MD5Encrypt32(string text) => Checksums.Md5Sum(text);

    private static NoChannelSDK Create()
    {
        Pending.Note();
        Stage stage = GameRun.Current.Stage;
        return stage.Create($"(singleton) {nameof(NoChannelSDK)}", stage.Scenes.Lasting).Add<NoChannelSDK>();
    }
}
