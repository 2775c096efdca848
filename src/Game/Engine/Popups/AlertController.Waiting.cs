namespace Orvane.Game.Engine.Popups;

/// <summary>While the game waits for the server, or has lost it.</summary>
public static partial class AlertController
{
    private static readonly PerRun<int> serverLoadQueued = new();

    /// <summary>How many requests are under way that show the busy sign.</summary>
    public static int numberOfServerLoadQueued { get => serverLoadQueued.Value; private set => serverLoadQueued.Value = value; }

    /// <summary>Covers a request. It does not count: the first hiding ends it.</summary>
    public static void ShowWaitPanel(string message, bool showLoadIcon = true) => Pending.Note();

    public static void HideWaitPanel() => Pending.Note();

    public static void ShowServerLoadIcon() => Pending.Note();
    public static void HideServerLoadIcon() => Pending.Note();
    public static void ResetServerLoadQueue() => numberOfServerLoadQueued = 0;

    /// <summary>The title and the button are translated; the message is shown as it is.</summary>
    public static void ShowDisconnectPanel(string titleText = "TRY LOG IN AGAIN", string messageText = "",
        string reconnectText = "RECONNECT") => Pending.Note();

    public static void HideDisconnectPanel() => Pending.Note();
}
