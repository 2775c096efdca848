using System.Collections;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Startup;

/// <summary>
/// The loading scene: the way from the start of the game, or from a failure, to the first scene to play in. A stage that fails tells
/// the player why, and their click begins anew.
/// </summary>
public sealed partial class DownloadSceneController : TempSingleton<DownloadSceneController>
{
    private static readonly PerRun<Progress> progress = new(() => new());

    private DateTime lastTimeCheck;

    /// <summary>What is still under way comes too late: nobody shall hear of it after the scene.</summary>
    private bool isLeaving;

    /// <summary>A scene that was loaded in the background waits for this before it begins.</summary>
    public static bool sceneComplete { get => progress.Value.IsComplete; set => progress.Value.IsComplete = value; }

    private static BaseChannelSDK Channel => BaseChannelSDK.Instance;
    private static Setting Settings => SettingsManager.Instance.settings;
    /// <summary>The game was started anew while it ran, so the player has seen the opening.</summary>
    private static bool IsReturning => !string.IsNullOrEmpty(Channel.GetPlatformUserID());

    protected override void Awake() => init();

    /// <summary>The switches of this build may change while the game starts. Nobody waits for that.</summary>
    protected override void Start() => FeatureManager.FetchEngineRemoteConfig();

    /// <summary>Begins from nothing, whatever was before.</summary>
    private void init()
    {
        FeatureManager.ignoreServerUrl = true;
        OvsDebug.LogWarning("Non-standard build detected. Ignoring RemoteConfig server url...");
        FeatureManager.onAPIUrlFetched += StartAnew;
        if (Edition.Current.HasChannel)
        {
            Configuration.leftScreenAdaptationValue = Stage.Platform.Prefs.GetFloat("leftOffsetValue", 1);
            Configuration.rightScreenAdaptationValue = Stage.Platform.Prefs.GetFloat("rightOffsetValue", 1);
            GameHooks.Current.ReportStep(BuriedPointEnum.StartLoadingScript);
            Channel.init(null);
            GameHooks.Current.ReportStep(BuriedPointEnum.LoadingSDK);
        }
        sceneComplete = false;
        OvsDebug.Log($"Save Location: {Configuration.Instance.DeviceStoragePath}");
        lastTimeCheck = LocalTime;
        SimpleManager.ResetDirectoryPaths();
        AssetFileManager.ResetDirectoryPaths(false);
        PreloadMusicAssets();
        SoundManager.Instance.StopMusic();
        Channel.isReloadGame = IsReturning;
        PrepareScreen();
        OvsDebug.Log("DownloadSceneController Initialize...");
        _ = OvsInputManager.Instance;
        FormerGame.ClearOldUserData();
        TaskManager.Instance.CanCreateTaskNotifications = false;
        AddressablesManager.Instance.init(GetMenuPanel());
        Run(CheckReady());
    }

    private IEnumerator CheckReady()
    {
        yield return ShowSplash();
        StartDownloadScene();
    }

    private void StartDownloadScene()
    {
        bool isDecember = My.DeviceTime.Month == 12;
        SoundManager.Instance.PlayMusic(isDecember ? "LoadingChristmas" : "Loading");
        ShowServer();
        _ = TakeWay();
    }

    /// <summary>Lets the next scenes begin with their tunes.</summary>
    private static void PreloadMusicAssets()
    {
        foreach (string tune in (string[])
            ["LoadingChristmas", "IntroShipSelection", "MainSceneChristmas", "Searching", "Battle", "Win", "Loose", "Story",
                "GameShow", "CheerfulAmbient"])
            SoundManager.Instance.PreloadMusic(tune);
    }

    /// <summary>Starts this scene again, from the server's data instead of the device's when that is deleted.</summary>
    public void ReloadScene(bool deleteData)
    {
        isLeaving = true;
        StopRoutines();
        AlertController.ForgetWaitingMessages();
        if (deleteData) StoredData.DeleteDataFiles();
        operation?.Discard();
        Stage.Scenes.Load(nameof(GameSceneName.LoadingScene));
    }

    private static void StartAnew() => GameController.ReloadGame();

    protected override void OnDestroy() => FeatureManager.onAPIUrlFetched -= StartAnew;

    private sealed class Progress
    {
        public bool IsComplete, WasToldOfMaintenance;

        /// <summary>How often tables failed that came in one reply. In the end they are asked for one by one.</summary>
        public int FailedBundles;
    }
}
