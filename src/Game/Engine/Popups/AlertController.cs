namespace Orvane.Game.Engine.Popups;

/// <summary>
/// All popups of the game. They lie on one canvas above the menus, and while one is open, screens take no input. Each kind has
/// a file of its own.
/// </summary>
public static partial class AlertController
{
    private static readonly PerRun<SceneObject?> settings = new();

    /// <summary>The settings, when the player opened them before having a ship.</summary>
    public static SceneObject? settingsPanel { get => settings.Value; set => settings.Value = value; }

    /// <summary>Any popup that takes the input.</summary>
    public static bool IsAnyAlertOpen => IsEnforcedAlertOpen() || IsOptionalAlertOpen();

    /// <summary>No popup is open, and none has just answered to a key.</summary>
    public static bool IsInputAvailable => Pending.Noted(true);

    /// <summary>One that only its caller can end: waiting, downloading, no connection.</summary>
    public static bool IsEnforcedAlertOpen() => Pending.Noted(false);

    /// <summary>One that the player can leave.</summary>
    public static bool IsOptionalAlertOpen() => Pending.Noted(false);

    public static void SetupAlertCanvas() => Pending.Note();
    public static void ShowGreyScreen() => Pending.Note();
    public static void HideGreyScreen() => Pending.Note();

    /// <summary>A popup has used a key: for half a second screens do not react to it.</summary>
    public static void UpdateInputDelayDate() => Pending.Note();

    public static void CloseOptionalAlert() => Pending.Note();

    /// <summary>Presses the button of the panel that tells of a lost connection.</summary>
    public static void InvokeEnforcedAlert() => Pending.Note();

    public static void CloseAllAlertPanels() => Pending.Note();

    /// <summary>Starts the game again, mostly when the player closes the alert that told of a failure.</summary>
    public static void ForceDisconnect(bool clearCache = false) => GameController.ReloadGame(clearCache);
}
