namespace Orvane.Game.Engine.Config;

/// <summary>
/// What this build of the game offers, and where its server is. A switch with a key can be set from outside while the game
/// runs; until then, and for the others always, it is as written here.
/// </summary>
public static partial class FeatureManager
{
    private static readonly PerRun<PlatformType?> pType = new();

    private static readonly PerRun<string?> apiURL = new();
    private static readonly PerRun<bool> keepsServer = new();

    /// <summary>The channel through which this build reaches its players.</summary>
    public static PlatformType _pType { get => pType.Value ?? Configuration.Deployment.Channel; set => pType.Value = value; }

    /// <summary>The address with which the game started.</summary>
    public static string OriginalAPIUrl => Configuration.Deployment.TapTapURL;

    /// <summary>The base address of the game server.</summary>
    public static string ApiUrl { get => apiURL.Value ?? OriginalAPIUrl; set => apiURL.Value = value; }

    /// <summary>The chosen server stays, whatever the settings from outside say.</summary>
    public static bool ignoreServerUrl { get => keepsServer.Value; set => keepsServer.Value = value; }

    /// <summary>The server on which players try the regional edition out.</summary>
    public static bool IsPublicTest => IsAt(Configuration.Deployment.ChinaDevURL2);

    public static bool IsTapTapEnvironment =>
        _pType is PlatformType.TapTap or PlatformType.TapTap_4399 or PlatformType.TapTap_Android1;

    public static bool hazardsEnabled => true;
    public static bool galaxyMapEnabled => true;
    public static bool showBoostButton => false;
    public static bool peventDisableBoostAds => true;
    public static bool marketButtonDisabledNoResearch => false;
    public static bool peventMarketing => false;
    public static bool showSubscriptionCrossout => false;
    public static bool enableLighting => true;
    public static bool galaxyFreeRush => true;
    public static bool enableAutoCollectExplorationGift => true;
    public static bool enableScrollViewAI => Remote("EnableScrollViewAI", true);
    public static bool enableTranslationTable => true;
    public static bool showRoomTargetingFrame => true;
    public static bool hideTutorialShipUpgrade => true;
    public static TaskProgressionDisplay taskProgressionDisplay => TaskProgressionDisplay.Always;
    public static bool showDamageText => true;
    public static bool showIAPValueBadge => true;
    public static bool showAllShopRooms => true;
    public static bool useNewChecksum => true;
    public static bool showNewPlayers => false;

    public static float usernameValidationInterval => Remote("UsernameValidationInterval", 1.5f);
    public static bool useAdvancedMarketFilters => Remote("UseAdvancedMarketFilters", false);
    public static bool showTestServerNotification => Remote("ShowTestServerNotification", false);
    public static bool enableSpeechify => Remote("EnableSpeechify", false);
    public static string supportedSpeechifyLanguages => Remote("SupportedSpeechifyLanguages", "en");
    public static bool enableTargetingLine => Remote("EnableTargetingLine", true);
    public static bool enableTrueVSDisplay => Remote("EnableTrueVSDisplay", true);
    public static bool alwaysDownloadTaskDesigns => Remote("AlwaysDownloadTaskDesigns", true);
    public static bool showAITutorial => Remote("ShowAITutorial", true);
    public static bool disableDesyncReplay => Remote("DisableDesyncReplay", false);
    public static bool allowSkipTutorial => Remote("AllowSkipTutorial", false);
    public static bool showPvPTutorialGuideArrow => Remote("ShowPvPTutorialGuideArrow", true);
    public static bool enableRewardedVideoAds => Remote("EnableRewardedVideoAds", false);

    /// <summary>The kind of server, as the operator's statistics want it.</summary>
    public static string ServerType() => IsAt(Configuration.Deployment.ChinaDevURL) ? "0" : IsPublicTest ? "2" : "1";

    private static bool IsAt(string address) => address.Length > 0 && address == ApiUrl;
}
