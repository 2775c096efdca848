using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Engine.Config;

/// <summary>The game's server, its files, its chat and its pages.</summary>
public sealed partial class Configuration
{
    private const string ServerConfigKey = "configServer";

    /// <summary>Some servers have two addresses, and some addresses are empty.</summary>
    private static (ServerEnum Server, string Address)[] Servers =>
    [
        (ServerEnum.Prod, Deployment.ProdURL), (ServerEnum.Dev, Deployment.DevURL), (ServerEnum.Staging, Deployment.StagingURL),
        (ServerEnum.Test, Deployment.TestURL), (ServerEnum.Backup, Deployment.BackupURL), (ServerEnum.China, Deployment.ChinaURL),
        (ServerEnum.ChinaDev, Deployment.ChinaDevURL), (ServerEnum.Prod2, Deployment.Prod2URL),
        (ServerEnum.ChinaTapTap, Deployment.TapTapURL), (ServerEnum.ChinaDev, Deployment.ChinaDevURL2),
        (ServerEnum.Prod1, Deployment.ProdURL),
    ];

    /// <summary>
    /// The name of a <see cref="ServerEnum"/>; it begins the keys of all that is stored for one server. A stored name counts before
    /// the address when the settings say so.
    /// </summary>
    public string Server =>
        (Stored("OverrideFirebase") == 1 ? ServerOfName(Prefs.GetText(ServerConfigKey, nameof(ServerEnum.Prod))) : GetServerType())
            .ToString();

    /// <summary>The same name for all production servers.</summary>
    public string ServerName => Server is "Prod1" or "Prod2" ? "Prod" : Server;

    public bool IsProdEnvironment => ServerName is "Prod" or "China" or "ChinaTapTap";

    /// <summary>The regional edition, or a player whose device or language belongs there.</summary>
    public bool IsChinaUser => isChinaBuild || Stage.Platform.Device.Locale.EndsWith("-CN", StringComparison.Ordinal)
        || LocalizationManager.Instance.CurrentServerLanguage is "zh-China" or "zh-Hans";

    /// <summary>The game server's base address.</summary>
    public string ServerUrl => FeatureManager.ApiUrl;

    public string SSLServerURL => Secure(ServerUrl);

    /// <summary>Tried when the server does not answer.</summary>
    public string DefaultFallbackServerUrl => Server == "Prod" ? Deployment.ProdRawURL : ServerUrl;

    public string FallbackSSLServerURL => Secure(DefaultFallbackServerUrl);

    /// <summary>Where files are fetched.</summary>
    public string AssetDownloadUrl =>
        Settings.IsFlagEnabled(SettingFlags.UseAliyunOSS) ? OSSAssetDownloadUrl
        : Server == "Dev" ? S3AssetDownloadUrl : CloudFrontAssetDownloadUrl;

    public string CloudFrontAssetDownloadUrl => (IsChinaUser ? Deployment.RegionalFileHost : Deployment.FileHost) + "/";
    public string S3AssetDownloadUrl => Deployment.DevFileHost + "/";
    public string OSSAssetDownloadUrl => Deployment.StorageFileHost + "/";

    /// <summary>The chat of a language: the one that the player chose, or their own.</summary>
    public string PublicChatChannelName
    {
        get
        {
            string chosen = Prefs.GetText("LocalPublicChatChannelLanguage");
            string language = string.IsNullOrWhiteSpace(chosen) ? LocalizationManager.Instance.CurrentServerLanguage : chosen;
            return $"{ChannelNames.Public}{(language.Length > 0 ? language : "en")}";
        }
    }

    public string GlobalChatChannel => ChannelNames.Global;

    public string AppStoreLink => Deployment.StorePages.GetValueOrDefault(FeatureManager._pType, Deployment.StorePage);

    public string ChecksumKey => Deployment.Keys.Key;

    private static Setting Settings => GameHooks.Current.Settings;

    public ServerEnum GetServerType()
    {
        foreach ((ServerEnum server, string address) in Servers)
            if (address.Length > 0 && address == ServerUrl) return server;
        return ServerEnum.Prod;
    }

    /// <summary>Empty for a name that no server has.</summary>
    public string GetServerUrlFromName(string name) => Array.Find(Servers, known => $"{known.Server}" == name).Address ?? "";

    public void ChangeServer(string targetServer)
    {
        FeatureManager.ignoreServerUrl = true;
        FeatureManager.ApiUrl = GetServerUrlFromName(targetServer);
        AssetFileManager.ResetDirectoryPaths(true);
        SimpleManager.ResetDirectoryPaths(true);
    }

    private static ServerEnum ServerOfName(string name) =>
        Enum.TryParse(name, out ServerEnum server) && server.ToString() == name ? server : ServerEnum.Dev;

    /// <summary>A server on this computer has no certificate, and needs none.</summary>
    private static string Secure(string address) => Uri.TryCreate(address, UriKind.Absolute, out Uri? server) && server.IsLoopback
        ? address : address.Replace("http:", "https:", StringComparison.Ordinal);
}
