using System.Collections;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Startup;

/// <summary>
/// The loading scene: the way from the start of the game, or from a failure, to the first scene to play in. It is a chain of
/// steps; the end of each starts the next one. A step that fails tells the player why, and their click begins anew.
/// </summary>
public sealed partial class DownloadSceneController : TempSingleton<DownloadSceneController>
{
    private static readonly PerRun<Progress> progress = new(() => new());

    private DateTime lastTimeCheck;

    /// <summary>What is still under way comes too late: nobody shall hear of it after the scene.</summary>
    private bool isLeaving;

    /// <summary>A scene that was loaded in the background waits for this before it begins.</summary>
    public static bool sceneComplete { get => progress.Value.IsComplete; set => progress.Value.IsComplete = value; }

    /// <summary>How often tables failed that came in one reply. In the end they are asked for one by one.</summary>
    private static int retryWithListAllDesignAPI { get => progress.Value.FailedBundles; set => progress.Value.FailedBundles = value; }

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
        if (Configuration.isChinaBuild)
        {
            Configuration.leftScreenAdaptationValue = Stage.Platform.Prefs.GetFloat("leftOffsetValue", 1);
            Configuration.rightScreenAdaptationValue = Stage.Platform.Prefs.GetFloat("rightOffsetValue", 1);
            Channel.ReportPlatformUserLoginInfo(BuriedPointEnum.StartLoadingScript);
            Channel.init(null);
            Channel.ReportPlatformUserLoginInfo(BuriedPointEnum.LoadingSDK);
        }
        sceneComplete = false;
        lastTimeCheck = LocalTime;
        SimpleManager.ResetDirectoryPaths();
        AssetFileManager.ResetDirectoryPaths(false);
        PreloadMusicAssets();
        SoundManager.Instance.ResetMusicSources();
        SoundManager.Instance.StopMusic();
        Channel.isReloadGame = IsReturning;
        PrepareScreen();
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
        if (HasFreeSpace())
        {
            ShowServer();
            PreloadSettings();
            return;
        }
        OvsDebug.LogError("Unsafe to start game.");
        AlertController.ShowAlert("Error".Translate(),
            "You have insufficient device storage space available. Please ensure you have at least 100mb free storage space and try again.".Translate(),
            closeAction: AlertController.ConfirmQuit);
    }

    /// <summary>Lets the next scenes begin with their tunes.</summary>
    private static void PreloadMusicAssets()
    {
        foreach (string tune in (string[])
            ["LoadingChristmas", "IntroShipSelection", "MainSceneChristmas", "Searching", "Battle", "Win", "Loose", "Story",
                "GameShow", "CheerfulAmbient"])
            SoundManager.Instance.PreloadMusic(tune);
    }

    /// <summary>Goes on with the action when a download ends.</summary>
    private Action<Outcome> Then(Action<Outcome> next) => this.WhileHere(ended =>
    {
        if (!isLeaving) Try(() => next(ended));
    });

    private Action<Outcome<T>> Then<T>(Action<Outcome<T>> next) where T : notnull => this.WhileHere<T>(ended =>
    {
        if (!isLeaving) Try(() => next(ended));
    });

    /// <summary>An error of the game itself ends the way like any other: nobody waits before a bar that doesn't move.</summary>
    private void Try(Action step, string? message = null)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Stage.Run.Log.Error(error);
            Stop("Error", message?.Translate() ?? error.Message);
        }
    }

    /// <summary>Tells the player why it doesn't go on. When they have read it, the game starts anew.</summary>
    private void Stop(string title, string message, bool deletesData = true) =>
        AlertController.ShowAlert(title.Translate(), message, closeAction: () => ReloadScene(deletesData));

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
        public int FailedBundles;
    }
}
