namespace Orvane.Game.Engine.Config;

/// <summary>The game's server, its files, its chat and its pages.</summary>
public sealed partial class Configuration
{
    public static string DevURL => Deployment.DevURL;
    public static string StagingURL => Deployment.StagingURL;
    public static string TestURL => Deployment.TestURL;
    public static string BackupURL => Deployment.BackupURL;
    public static string ProdURL => Deployment.ProdURL;
    public static string Prod1URL => Deployment.ProdURL;
    public static string Prod2URL => Deployment.Prod2URL;
    public static string ProdRawURL => Deployment.ProdRawURL;
    public static string ChinaURL => Deployment.ChinaURL;
    public static string ChinaDevURL => Deployment.ChinaDevURL;
    public static string ChinaDevURL2 => Deployment.ChinaDevURL2;
    public static string TapTapURL => Deployment.TapTapURL;

    /// <summary>The name of a <see cref="ServerEnum"/>; it begins the keys of all that is stored for one server.</summary>
    public string Server => GetServerType().ToString();

    /// <summary>The same name for all production servers.</summary>
    public string ServerName => Server is "Prod1" or "Prod2" ? "Prod" : Server;

    public bool IsProdEnvironment => ServerName is "Prod" or "China" or "ChinaTapTap";
    public bool IsChinaServer => Server is "China" or "ChinaDev" or "ChinaTapTap";
    public bool IsChinaUser => Pending.Noted(isChinaBuild);

    /// <summary>The game server's base address, and its forms for web players and for when it does not answer.</summary>
    public string DefaultServerUrl => Pending.Noted(TapTapURL);

    public string SSLServerURL => Pending.Noted(DefaultServerUrl);
    public string ServerUrl => DefaultServerUrl;
    public string DefaultFallbackServerUrl => Server == "Prod" ? ProdRawURL : DefaultServerUrl;
    public string FallbackSSLServerURL => Pending.Noted(DefaultFallbackServerUrl);
    public string FallbackServerUrl => DefaultFallbackServerUrl;

    /// <summary>Where files are fetched; these addresses end in a slash.</summary>
    public string AssetDownloadUrl => Pending.Noted(CloudFrontAssetDownloadUrl);

    public string CloudFrontAssetDownloadUrl => Pending.Noted("");
    public string S3AssetDownloadUrl => Pending.Noted("");
    public string OSSAssetDownloadUrl => Pending.Noted("");

    public string PusherAPIKey => Pending.Noted("");
    public string PusherCluster => IsChinaServer ? "ap3" : "mt1";
    public string PublicChatChannelName => Pending.Noted("public-en");
    public string GlobalChatChannel => "public-global";
    public string AppStoreLink => Pending.Noted("");

    /// <summary>Mixed into the checksums of requests.</summary>
    public string TarnChecksum => Deployment.Keys.TextSalt;

    public string ChecksumKey => Deployment.Keys.Key;

    /// <summary>The page of the game's community.</summary>
    public string GetDiscordLink() => Pending.Noted("");

    public ServerEnum GetServerType() => Pending.Noted(ServerEnum.ChinaTapTap);

    /// <summary>Empty for a name that no server has.</summary>
    public string GetServerUrlFromName(string name) => Pending.Noted("");

    public void ChangeServer(string targetServer) => Pending.Note();
}
