using Orvane.Game.Regional.Channel.SignIn;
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

    /// <summary>The game's start is a return after a sign-in.</summary>
    public bool isReloadGame;

    // The addresses of the operator's services; one that is empty stands for no service.
    public string officialUrl => Configuration.Deployment.OperatorSite;
    public string phoneloginUrl => Configuration.Deployment.OperatorAccounts;
    public string smsUrl => Configuration.Deployment.OperatorMessages;
    public string authenticationUrl => Configuration.Deployment.OperatorNameChecks;
    public string logUrl => Configuration.Deployment.OperatorPresence;

    /// <summary>The channel of this build, made on first use. Every build has one.</summary>
    public static BaseChannelSDK Instance => instance.Value.Exists() ? instance.Value : instance.Value = Create();

    /// <summary>Starts the channel; the callback hears whether it could.</summary>
    public virtual void init(Action<bool>? callback) => callback?.Invoke(true);

    /// <summary>False when the channel signs no one in: the game then uses the device's key. Else the callback hears the outcome.</summary>
    public abstract bool Login(Action<bool, string?>? loginCallBack);

    public PlatformType GetPlatformType() => FeatureManager._pType;

    public virtual void joinQQGroup() { }

    /// <summary>Opens the channel's page for reviews.</summary>
    public virtual void Comment() { }

    /// <summary>The game forgets who played here and starts anew.</summary>
    public void SwitchAccount()
    {
        ClearCache();
        AlertController.ForceDisconnect(true);
    }

    public void QuitGame() => AlertController.ConfirmQuit();

    /// <summary>In lower case, as the operator's services sign.</summary>
    public string MD5Encrypt32(string text) => Checksums.Md5Sum(text);

    private static BaseChannelSDK Create() => Configuration.Deployment switch
    {
        { OperatorAccounts: "" } => Create<NoChannelSDK>(),
        { OperatorMessages: "" } => Create<MossvaleSDK>(),
        _ => Create<MossvalePhoneSDK>(),
    };

    private static T Create<T>() where T : BaseChannelSDK, new()
    {
        Stage stage = GameRun.Current.Stage;
        return stage.Create($"(singleton) {typeof(T).Name}", stage.Scenes.Lasting).Add<T>();
    }
}
