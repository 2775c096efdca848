namespace Orvane.Game.Engine.Popups;

/// <summary>While the game waits for the server, or has lost it.</summary>
public static partial class AlertController
{
    private static readonly PerRun<int> serverLoadQueued = new();

    /// <summary>The answers that the player waits for.</summary>
    private static readonly PerRun<HashSet<object>> awaited = new(static () => []);

    /// <summary>How many requests are under way that show the busy sign.</summary>
    public static int numberOfServerLoadQueued { get => serverLoadQueued.Value; private set => serverLoadQueued.Value = value; }

    private static ServerLoadIcon? LoadIcon => GameController.CurrentUIManager?.GetServerLoadIcon();

    /// <summary>
    /// Covers the screen during a request. Calls aren't counted: the first hiding ends it, whoever it comes from. Where a second press
    /// would pay once more, take <see cref="WaitForAnswer(Action{Outcome}, string?)"/>.
    /// </summary>
    public static void ShowWaitPanel(string? message = null, bool showLoadIcon = true) =>
        Host<WaitPanel>(waitPanel).ShowWaitPanel(message ?? "Please wait...".Translate(), showLoadIcon);

    /// <summary>An answer that the player waits for keeps the cover until it is here.</summary>
    public static void HideWaitPanel()
    {
        if (awaited.Value.Count == 0) Find<WaitPanel>(waitPanel)?.HideWaitPanel();
    }

    /// <summary>With the scene goes whatever was waited for there.</summary>
    internal static void StopWaiting()
    {
        awaited.Value.Clear();
        HideWaitPanel();
    }

    /// <summary>
    /// For a request that the player waits for: the screen is covered until the server has answered, whatever it says. Where only a
    /// success goes on, see <see cref="WaitThen(Action, Action?, string?)"/>.
    /// </summary>
    public static Action<Outcome> WaitForAnswer(Action<Outcome> answered, string? message = null)
    {
        Action uncover = Cover(message);
        return ended =>
        {
            uncover();
            answered(ended);
        };
    }

    public static Action<Outcome<T>> WaitForAnswer<T>(Action<Outcome<T>> answered, string? message = null) where T : notnull
    {
        Action uncover = Cover(message);
        return ended =>
        {
            uncover();
            answered(ended);
        };
    }

    /// <summary>The same for a screen that may be gone by then: the cover goes all the same.</summary>
    public static Action<Outcome> WaitForAnswer(this Component owner, Action<Outcome> answered, string? message = null) =>
        WaitForAnswer(owner.WhileHere(answered), message);

    public static Action<Outcome<T>> WaitForAnswer<T>(this Component owner, Action<Outcome<T>> answered, string? message = null)
        where T : notnull => WaitForAnswer(owner.WhileHere(answered), message);

    /// <summary>Only after a success the game goes on; otherwise the player reads why not. What a refusal leads to follows that.</summary>
    public static Action<Outcome> WaitThen(Action done, Action? refused = null, string? message = null) => WaitForAnswer(ended =>
    {
        if (ended.Succeeded) done();
        else ShowError(ended.Message, refused);
    }, message);

    public static Action<Outcome<T>> WaitThen<T>(Action<T> done, Action? refused = null, string? message = null) where T : notnull =>
        WaitForAnswer<T>(ended =>
        {
            if (ended.Succeeded) done(ended.Value);
            else ShowError(ended.Message, refused);
        }, message);

    /// <summary>
    /// The same for a screen that may be gone by then: <c>Ships.Rename(name, this.WaitThen(() => nameText.Value = name))</c>.
    /// </summary>
    public static Action<Outcome> WaitThen(this Component owner, Action done, Action? refused = null, string? message = null) =>
        WaitThen(() =>
        {
            if (owner.Object.Exists()) done();
        }, refused, message);

    public static Action<Outcome<T>> WaitThen<T>(this Component owner, Action<T> done, Action? refused = null) where T : notnull =>
        WaitThen<T>(value =>
        {
            if (owner.Object.Exists()) done(value);
        }, refused);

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

    /// <summary>The title and the button are translated; the message is shown as it is.</summary>
    public static void ShowDisconnectPanel(string titleText = "TRY LOG IN AGAIN", string messageText = "",
        string reconnectText = "RECONNECT")
    {
        GameHooks.Current.ConnectionEnds();
        DisconnectionPanel panel = Host<DisconnectionPanel>(disconnectPanel);
        panel.titleText.Value = titleText.Translate();
        panel.messageText.Value = messageText;
        panel.reconnectText.Value = reconnectText.Translate();
        panel.ShowPanel();
        OvsDebug.LogWarning("Disconnect Panel displayed");
    }

    public static void HideDisconnectPanel() => disconnectPanel.Hide();

    private static Action Cover(string? message)
    {
        ShowWaitPanel(message);
        // The answer may be here before the second half of a double click, which would pay once more.
        GameRun.Current.Stage.Pointer.SpendClick();
        object answer = new();
        awaited.Value.Add(answer);
        return () =>
        {
            awaited.Value.Remove(answer);
            HideWaitPanel();
        };
    }
}
