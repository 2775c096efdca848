namespace Orvane.Game.Engine.Popups;

/// <summary>While the game waits for the server, or has lost it.</summary>
public static partial class AlertController
{
    private static readonly PerRun<int> serverLoadQueued = new();

    /// <summary>How many requests are under way that show the busy sign.</summary>
    public static int numberOfServerLoadQueued { get => serverLoadQueued.Value; private set => serverLoadQueued.Value = value; }

    private static ServerLoadIcon? LoadIcon => GameController.CurrentUIManager?.GetServerLoadIcon();

    /// <summary>Covers the screen during a request. Calls aren't counted: the first hiding ends it.</summary>
    public static void ShowWaitPanel(string? message = null, bool showLoadIcon = true) =>
        Host<WaitPanel>(waitPanel).ShowWaitPanel(message ?? "Please wait...".Translate(), showLoadIcon);

    public static void HideWaitPanel() => Find<WaitPanel>(waitPanel)?.HideWaitPanel();

    /// <summary>
    /// For a request that the player waits for: the screen is covered until the server has answered, and it says why it refuses. Only
    /// after a success the game goes on. What a refusal leads to follows its message.
    /// </summary>
    public static Action<Outcome> WaitThen(Action done, Action? refused = null, string? message = null)
    {
        ShowWaitPanel(message);
        return ended =>
        {
            HideWaitPanel();
            if (ended.Succeeded) done();
            else ShowError(ended.Message, refused);
        };
    }

    public static Action<Outcome<T>> WaitThen<T>(Action<T> done, Action? refused = null, string? message = null) where T : notnull
    {
        ShowWaitPanel(message);
        return ended =>
        {
            HideWaitPanel();
            if (ended.Succeeded) done(ended.Value);
            else ShowError(ended.Message, refused);
        };
    }

    /// <summary>
    /// The same for a screen that may be gone by then: <c>Ships.Rename(name, this.WaitThen(() => nameText.Value = name))</c>.
    /// </summary>
    public static Action<Outcome> WaitThen(this Component owner, Action done, Action? refused = null, string? message = null) =>
        WaitThen(() =>
        {
            if (owner.Object.Exists()) done();
        }, refused, message);

    public static Action<Outcome<T>> WaitThen<T>(this Component owner, Action<T> done, Action? refused = null,
        string? message = null) where T : notnull => WaitThen<T>(value =>
        {
            if (owner.Object.Exists()) done(value);
        }, refused, message);

    public static void ShowServerLoadIcon()
    {
        numberOfServerLoadQueued++;
        if (LoadIcon is not { } icon) return;
        icon.SetActiveState(true);
        if (icon.IsRunning) icon.Show();
    }

    public static void HideServerLoadIcon()
    {
        numberOfServerLoadQueued = Math.Max(0, numberOfServerLoadQueued - 1);
        if (numberOfServerLoadQueued > 0 || LoadIcon is not { } icon) return;
        icon.SetActiveState(true);
        icon.Hide();
    }

    public static void ResetServerLoadQueue() => numberOfServerLoadQueued = 0;

    /// <summary>
    /// The title and the button are translated; the message is shown as it is. Without a title the panel has the usual one.
    /// </summary>
    public static void ShowDisconnectPanel(string titleText = "TRY LOG IN AGAIN", string messageText = "",
        string reconnectText = "RECONNECT")
    {
        GameHooks.Current.ConnectionEnds();
        DisconnectionPanel panel = Host<DisconnectionPanel>(disconnectPanel);
        panel.titleText.Value = (titleText.Length > 0 ? titleText : "Disconnected").Translate();
        panel.messageText.Value = messageText;
        panel.reconnectText.Value = reconnectText.Translate();
        panel.ShowPanel();
        OvsDebug.LogWarning("Disconnect Panel displayed");
    }

    public static void HideDisconnectPanel() => disconnectPanel.Hide();
}
