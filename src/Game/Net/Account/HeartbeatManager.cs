using System.Collections;
using Orvane.Game.Adventure.Story;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Game.Net.Transport.Realtime;

namespace Orvane.Game.Net.Account;

/// <summary>
/// Tells the server every minute that the player is still there, and ends a session that nobody uses or the server has
/// forgotten. Its times are this device's, in UTC.
/// </summary>
public sealed partial class HeartbeatManager : SingletonManager<HeartbeatManager>
{
    /// <summary>The time between two heartbeats, in seconds.</summary>
    public const int HEARTBEAT_INTERVAL = 60;

    private const float FirstDelay = 30, RetryDelay = 5;
    private const int MostFailures = 3;

    private static readonly TimeSpan longestIdleness = TimeSpan.FromMinutes(45), longestSilence = TimeSpan.FromMinutes(3);

    /// <summary>Beats are requests, not messages on a socket.</summary>
    private bool useOldHeartbeatApi;

    /// <summary>Runs from the start until somebody stops it.</summary>
    private Routine? heartbeatRoutine;

    /// <summary>There is something to find out: the next beat doesn't wait for its time.</summary>
    private bool isDue;

    /// <summary>The player reads that the server is gone, while the heart goes on looking for it.</summary>
    public bool IsCutOff { get; private set; }

    /// <summary>The heart has stopped. Only a new session lets it beat again.</summary>
    public bool IsAtRest { get; private set; }

    public DateTime lastInputTime { get; private set; }
    public DateTime lastHeartbeatTime { get; private set; }

    /// <summary>The last sign that the session lives, or the moment in which it was put to rest.</summary>
    public DateTime lastRegisteredTime { get; private set; }

    protected override string ServiceName => nameof(UserManager);

    private static UserManager Users => UserManager.Instance;
    private static bool IsLoading => GameController.CurrentScene == GameSceneName.LoadingScene;
    private static bool IsTest => Configuration.Instance is { TestMode: true, IsProdEnvironment: false };

    /// <summary>With a delay, the first beat comes after half a minute. A heart that beats already goes on as it does.</summary>
    public void InitializeHeartbeat(bool delay)
    {
        if (heartbeatRoutine is { IsDone: false } || IsTest) return;
        IsAtRest = false;
        StopHeartbeatCheck();
        webSocketHeartbeatAttemptFailed = false;
        useOldHeartbeatApi = !SettingsManager.Instance.settings.IsFlagEnabled(SettingFlags.UseHeartbeatWebsocket);
        heartbeatRoutine = StartRoutine(HeartbeatCheckTimer(delay ? FirstDelay : 0));
    }

    /// <summary>Whoever reads that the server is gone still waits for it.</summary>
    public void ReinitializeHeartbeat()
    {
        bool wasCutOff = IsCutOff;
        StopHeartbeatCheck();
        InitializeHeartbeat(false);
        IsCutOff = wasCutOff;
    }

    public void StopHeartbeatCheck()
    {
        lastInputTime = lastRegisteredTime = My.DeviceTime;
        IsCutOff = false;
        heartbeatRoutine?.Stop();
        heartbeatRoutine = null;
        if (webSocket is { } socket) DisconnectClient(socket);
        webSocket = null;
    }

    /// <summary>Ends a session that nobody comes back to. What is still refused in it is no news.</summary>
    public void Rest()
    {
        StopHeartbeatCheck();
        IsAtRest = true;
    }

    /// <summary>True when the server will have forgotten the session.</summary>
    public bool ShouldForceReload() => My.DeviceTime - lastRegisteredTime >= longestSilence;

    public void ForceRestart()
    {
        StopHeartbeatCheck();
        GameController.ReloadGame();
    }

    /// <summary>The line for notices breaks the moment the server is gone, so nobody waits for the next beat to find out.</summary>
    protected override void Awake() => PusherManager.Instance.eventPusherStateChanged += state =>
    {
        if (state == PusherConnectionState.WaitingToReconnect) BeatSoon();
    };

    /// <summary>The next beat tells the player what there is to know.</summary>
    public void BeatSoon() => isDue = true;

    protected override void Update()
    {
        if (Stage.Pointer.IsDown() || Stage.Keyboard.IsAnyDown) lastInputTime = My.DeviceTime;
    }

    /// <summary>
    /// A window that nobody looks at plays on, and so its heart goes on beating. Only a computer that slept falls silent.
    /// </summary>
    protected override void OnFocus(bool focused)
    {
        AlertController.ResetServerLoadQueue();
        AlertController.HideServerLoadIcon();
    }

    protected override void onDestroySingleton() => StopHeartbeatCheck();

    private IEnumerator HeartbeatCheckTimer(float delay)
    {
        if (!useOldHeartbeatApi) yield return StartHeartbeatConnection();
        yield return Yielders.Get(0.1f);
        lastInputTime = lastRegisteredTime = My.DeviceTime;
        // Whoever closes the computer right after the start has slept, too: only the first beat waits.
        lastHeartbeatTime = My.DeviceTime.AddSeconds(delay - HEARTBEAT_INTERVAL);
        int failures = 0;
        bool isBeating = false;
        while (true)
        {
            yield return null;
            if (GameController.CurrentScene == GameSceneName.QuizScene) continue;
            if (EndsSession()) yield break;
            // A clock that was put back asks for the server's time at once.
            bool isTooEarly = !isDue && My.DeviceTime >= lastHeartbeatTime
                && My.DeviceTime < lastHeartbeatTime.AddSeconds(HEARTBEAT_INTERVAL);
            if (isBeating || failures == 0 && isTooEarly) continue;
            if (failures > 0) yield return Yielders.Get(RetryDelay);
            lastHeartbeatTime = My.DeviceTime;
            isDue = false;
            if (Users.userLogin.accessToken.Length == 0)
            {
                Disconnect();
                yield break;
            }
            isBeating = true;
            CheckHeartbeat(End);
        }

        void End(Outcome ended, OvQuiz? quiz)
        {
            isBeating = false;
            if (quiz != null && GameController.CurrentScene == GameSceneName.MainScene) AlertController.TriggerUserAuthenticationSequence();
            else if (ended.Succeeded || ended.Error.IsRefusal)
            {
                failures = 0;
                GoOn();
            }
            else if (++failures > MostFailures) TellOfSilence();
        }
    }

    /// <summary>True when the game has to begin anew, or nobody plays any more.</summary>
    private bool EndsSession()
    {
        if (ShouldForceReload()) ForceRestart();
        else if (My.DeviceTime - lastInputTime >= longestIdleness) Disconnect("", "Wake up captain!".Translate(), "Reload");
        else return false;
        return true;
    }

    /// <summary>Whoever loses their place meanwhile has to begin anew.</summary>
    public void TellOfSilence()
    {
        // Why the session is over stays to be read.
        if (IsCutOff || IsAtRest) return;
        if (IsLoading || !My.Place.IsKept)
        {
            Disconnect();
            return;
        }
        IsCutOff = true;
        AlertController.ShowDisconnectPanel("Disconnected",
            "The server doesn't answer. The game goes on as soon as it is back.".Translate());
    }

    /// <summary>The server is back and still knows the session; what it has changed since is asked for.</summary>
    public void GoOn()
    {
        if (!IsCutOff) return;
        IsCutOff = false;
        AlertController.HideDisconnectPanel();
        ChangeManager.Instance.Doubt();
        ReinitializeHeartbeat();
    }

    /// <summary>
    /// The player has to begin anew. Nothing beats until then: a game that came back by itself would throw out the one for which
    /// it was closed. The loading scene has its own words for it.
    /// </summary>
    private void Disconnect(string title = "TRY LOG IN AGAIN", string message = "", string button = "RECONNECT")
    {
        StopHeartbeatCheck();
        if (IsLoading || IsAtRest) return;
        IsAtRest = true;
        AlertController.ShowDisconnectPanel(title, message, button);
    }
}
