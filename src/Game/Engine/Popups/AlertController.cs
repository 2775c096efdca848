namespace Orvane.Game.Engine.Popups;

/// <summary>
/// All popups of the game. They lie on one canvas above the menus, which outlives every scene, and while one is open, screens
/// take no input. Each kind has a file of its own: <c>Messages</c> (ShowAlert, ShowError, ShowFailure), <c>Options</c> (questions),
/// <c>Waiting</c> (WaitForAnswer, WaitThen, no connection), <c>Toasts</c> (Announce), <c>Features</c> (what is locked yet),
/// <c>Composed</c> (alerts of any template), <c>Transitions</c>, <c>Alarm</c>, and <c>Popups</c> for what they have in common.
/// </summary>
public static partial class AlertController
{
    /// <summary>So long nobody can have read what has just opened: a press meant what was there before, or was the second of two.</summary>
    internal const float UnheardSeconds = 0.4f;

    private const double SecondsAfterKey = 0.5;

    private static readonly PerRun<AlertCanvas?> alertCanvas = new();
    private static readonly PerRun<SceneObject?> settings = new(), escape = new();
    private static readonly PerRun<double> inputDelayDate = new();

    /// <summary>The settings, when the player opened them before having a ship.</summary>
    public static SceneObject? settingsPanel { get => settings.Value; set => settings.Value = value; }

    /// <summary>The menu of the Escape key.</summary>
    public static SceneObject? escapePanel { get => escape.Value; set => escape.Value = value; }

    /// <summary>Any popup that takes the input.</summary>
    public static bool IsAnyAlertOpen => IsEnforcedAlertOpen() || IsOptionalAlertOpen();

    /// <summary>No popup is open, and none has just answered to a key.</summary>
    public static bool IsInputAvailable => !IsAnyAlertOpen && Now - inputDelayDate.Value > SecondsAfterKey;

    /// <summary>
    /// Any popup at all: also those that leave the keys to the screen beneath, and the curtain, as soon as it has to close.
    /// </summary>
    public static bool CoversScreen => IsAnyAlertOpen || SharedManager.Instance.IsLeaving
        || popups.Value.Any(static popup => popup is { DimsScreen: true, IsOpen: true });

    private static SceneObject? Topmost
    {
        get
        {
            SceneObject? top = FocusedAlert?.Object;
            foreach (Popup popup in popups.Value)
                if (popup.IsInFront && (top == null || popup.Item!.Index > top.Index)) top = popup.Item;
            return top;
        }
    }

    private static double Now => GameRun.Current.Stage.Clock.RealNow;

    private static AlertCanvas Canvas
    {
        get
        {
            if (alertCanvas.Value.Exists()) return alertCanvas.Value;
            Stage stage = GameRun.Current.Stage;
            return alertCanvas.Value = stage.Templates.Create("Alert Canvas", stage.Scenes.Lasting).Get<AlertCanvas>()!;
        }
    }

    /// <summary>True for popups that only their caller can end: waiting, downloading, no connection.</summary>
    public static bool IsEnforcedAlertOpen() =>
        !IsFocusedAlertUserDismissible || popups.Value.Any(static popup => popup is { IsEnforced: true, IsOpen: true });

    /// <summary>True for popups that the player can leave.</summary>
    public static bool IsOptionalAlertOpen() =>
        FocusedAlert is { UserDismissible: true } || popups.Value.Any(static popup => popup is { Leave: not null, IsOpen: true });

    public static void SetupAlertCanvas()
    {
        GameHooks.Current.PopupAppears();
        _ = Canvas;
    }

    /// <summary>Grays the screen without a popup, until it is hidden again.</summary>
    public static void ShowGreyScreen()
    {
        SetupAlertCanvas();
        isGreyAlone.Value = true;
    }

    /// <summary>A popup that is open keeps its gray screen.</summary>
    public static void HideGreyScreen() => isGreyAlone.Value = false;

    /// <summary>A popup has used a key: nobody else hears of it, and for half a second screens do not react to keys.</summary>
    public static void UpdateInputDelayDate()
    {
        inputDelayDate.Value = Now;
        GameRun.Current.Stage.Keyboard.UsePresses();
    }

    /// <summary>Closes the topmost popup, if the player can leave it.</summary>
    public static void CloseOptionalAlert()
    {
        if (!IsOptionalAlertOpen()) return;
        UpdateInputDelayDate();
        if (FocusedAlert is { } composed && composed.Object == Topmost) composed.DismissAlert();
        else if (popups.Value.Find(static popup => popup.Item == Topmost) is { } top) (top.Leave ?? top.LeaveUnasked)?.Invoke();
    }

    /// <summary>True for a popup or a screen that has another popup above it: keys aren't for it.</summary>
    public static bool IsCovered(SceneObject item) => Topmost is { } top && top != item;

    /// <summary>
    /// Answers the key that cancels: the topmost popup over a gray screen
    /// ends, or stays when it must be answered. False when there is none.
    /// </summary>
    internal static bool CloseUnaskedAlert()
    {
        if (popups.Value.Where(static popup => popup is { DimsScreen: true, IsOpen: true })
            .MaxBy(static popup => popup.Item!.Index) is not { } open)
            return false;
        UpdateInputDelayDate();
        open.LeaveUnasked?.Invoke();
        return true;
    }

    /// <summary>The game starts anew, which puts right whatever they tell of.</summary>
    internal static void ForgetWaitingMessages()
    {
        foreach (Popup popup in popups.Value) popup.Waiting.Clear();
    }

    /// <summary>Why the connection has ended stays to be read until the server is back or the game starts anew.</summary>
    public static void CloseAllAlertPanels()
    {
        HideWaitPanel();
        HideOptionPanel();
        HideAlert();
        HideFeatureLockPanel();
        StopAlarm();
        HideAllAlerts();
    }
}
