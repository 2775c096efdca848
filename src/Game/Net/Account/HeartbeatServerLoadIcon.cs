namespace Orvane.Game.Net.Account;

/// <summary>Watches over the connection: red when the server has not been heard of for two beats, and then it asks for a new one.</summary>
public sealed partial class HeartbeatServerLoadIcon : Component
{
    private const float FadeSeconds = 0.5f;

    private static readonly TimeSpan heartbeatCheckInterval = TimeSpan.FromSeconds(2 * HeartbeatManager.HEARTBEAT_INTERVAL);

    private DateTime begun, lastHeartbeatRestartAttempt;
    private bool isActive;

    public bool connectionProblems { get; private set; }

    /// <summary>Before the first beat the time counts from the icon's own beginning.</summary>
    private DateTime LastHeard => HeartbeatManager.Instance.lastHeartbeatTime > begun ? HeartbeatManager.Instance.lastHeartbeatTime : begun;

    public void Show(bool isDisconnected)
    {
        if (isActive) return;
        isActive = true;
        Object.Get<Image>()!.Color = isDisconnected ? ColorHelper.Red : Color.White;
        Object.Fade(1, FadeSeconds);
    }

    public void Hide()
    {
        if (!isActive || connectionProblems) return;
        isActive = false;
        Object.Get<Image>()!.Color = Color.White;
        Object.Fade(0, FadeSeconds);
    }

    protected override void Awake()
    {
        begun = lastHeartbeatRestartAttempt = My.DeviceTime;
        Object.Alpha = 0;
    }

    protected override void OnEnable()
    {
        if (AlertController.numberOfServerLoadQueued > 0) Show(false);
    }

    protected override void Update()
    {
        connectionProblems = My.DeviceTime - LastHeard > heartbeatCheckInterval;
        if (!connectionProblems)
        {
            Hide();
            return;
        }
        Show(true);
        // A session that is over can't be saved: the heart starts the game anew.
        if (My.DeviceTime - lastHeartbeatRestartAttempt <= heartbeatCheckInterval || !Configuration.Instance.HasFocus
            || HeartbeatManager.Instance.ShouldForceReload() || HeartbeatManager.Instance.IsAtRest) return;
        lastHeartbeatRestartAttempt = My.DeviceTime;
        HeartbeatManager.Instance.ReinitializeHeartbeat();
    }
}
