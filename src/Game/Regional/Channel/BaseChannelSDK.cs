using System.Text.Json.Nodes;
using Orvane.Game.Regional.Channel.SignIn;
using Orvane.Game.Regional.Channel.Store;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Settings.Account;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Regional.Channel;

/// <summary>
/// The channel through which the game came to the player: it may sign players in, take their payments and hear what they do.
/// Each channel has a class of its own; what a channel does not do, this one leaves undone.
/// </summary>
public abstract partial class BaseChannelSDK : Component
{
    private static readonly PerRun<BaseChannelSDK?> instance = new();

    /// <summary>The game's start is a return after a sign-in.</summary>
    public bool isReloadGame;

    // The addresses of the operator's services; one that is empty stands for no service.
    public string officialUrl => Configuration.Deployment.OperatorSite;
    public string phoneloginUrl => Configuration.Deployment.OperatorAccounts;
    public string smsUrl => Configuration.Deployment.OperatorMessages;
    public string authenticationUrl => Configuration.Deployment.OperatorNameChecks;
    public string logUrl => Configuration.Deployment.OperatorPresence;
    public string purchaseUrl => Configuration.Deployment.OperatorPayments;
    public string eventUrl => Configuration.Deployment.OperatorStatistics;

    /// <summary>The channel of this build, made on first use. Every build has one.</summary>
    public static BaseChannelSDK Instance => instance.Value.Exists() ? instance.Value : instance.Value = Create();

    /// <summary>The operator's number for this game.</summary>
    protected virtual string GameId => "101";

    protected INativeSDK Native { get; } = new ServerSDK();

    /// <summary>Starts the channel; the callback hears whether it could.</summary>
    public virtual void init(Action<bool>? callback) => callback?.Invoke(true);

    /// <summary>False when the channel signs no one in: the game then uses the device's key. Else the callback hears the outcome.</summary>
    public abstract bool Login(Action<bool, string?>? loginCallBack);

    public PlatformType GetPlatformType() => FeatureManager._pType;

    /// <summary>Brings the player to the others' group, on a service outside the game.</summary>
    public virtual void joinQQGroup() { }

    /// <summary>Opens the channel's page for reviews.</summary>
    public virtual void Comment() { }

    /// <summary>The game forgets who played here and starts anew.</summary>
    public void SwitchAccount()
    {
        ClearCache();
        AccountChange.AfterAccountChange(clearCache: true);
    }

    public void QuitGame() => AlertController.ConfirmQuit();

    /// <summary>The middle half of the text's checksum, in upper case.</summary>
    public string MD5Encrypt16(string text) => Checksums.Md5Sum(text)[8..24].ToUpperInvariant();

    /// <summary>The content as it is signed.</summary>
    public string GetSignString(JsonObject content) => UtilCS.GetOrderString(content);

    /// <summary>The seconds since 1970.</summary>
    public long GetTimeStampSecond() => GameRun.Current.Time.GetUtcNow().ToUnixTimeSeconds();

    public long GetTimeStampSecond(DateTime utcDate) =>
        new DateTimeOffset(DateTime.SpecifyKind(utcDate, DateTimeKind.Utc)).ToUnixTimeSeconds();

    protected void JoinGroup() => Native.JoinGroup(ActivityConfigManager.Instance.GetQQGroupCodeKey(), static isThere =>
    {
        if (!isThere) AlertController.ShowAlert("Oops".Translate(), "未安装手Q或安装的版本不支持".Translate());
    });

    private static BaseChannelSDK Create() => !Edition.Current.HasChannel ? Create<NoChannelSDK>() : FeatureManager._pType switch
    {
        PlatformType.TapTap_HaoYou or PlatformType.TapTap_4399 or PlatformType.TapTap_Tiktok or PlatformType.TapTap_Channel17
            or PlatformType.TapTap_PC => Create<TapTapSDK>(),
        PlatformType.TapTap => Create<MossvaleTapTapAndroidSDK>(),
        // Without phones there are accounts with names.
        PlatformType.ChinaGame_PC or PlatformType.ChinaGame_Android when Configuration.Deployment.OperatorMessages.Length == 0 =>
            Create<MossvaleSDK>(),
        PlatformType.ChinaGame_PC or PlatformType.ChinaGame_Android => Create<MossvaleAndroidSDK>(),
        _ => Create<NoChannelSDK>(),
    };

    private static T Create<T>() where T : BaseChannelSDK, new()
    {
        Stage stage = GameRun.Current.Stage;
        return stage.Create($"(singleton) {typeof(T).Name}", stage.Scenes.Lasting).Add<T>();
    }
}
