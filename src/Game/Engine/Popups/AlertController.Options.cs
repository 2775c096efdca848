namespace Orvane.Game.Engine.Popups;

/// <summary>Questions.</summary>
public static partial class AlertController
{
    /// <summary>"Yes" or "No". With a countdown, in seconds, "Yes" works only when it is over.</summary>
    public static void ShowOptionPanel(string title, string message, Action? yesAction, Action? noAction = null,
        float countdownTime = 0, SpriteDesign? sprite = null) => Pending.Note();

    /// <summary>The action is told which button was pressed: true for the first.</summary>
    public static void ShowOptionPanel(string title, string message, Action<bool>? yesAction, string? yesString = null,
        string? noString = null, SpriteDesign? sprite = null, float countdownTime = 0) => Pending.Note();

    /// <summary>Asks for a text.</summary>
    public static void ShowOptionPanel(string title, string message, Action<string>? yesAction, string? yesString = null,
        string? noString = null, string inputFieldPlaceholderText = "", string giantString = "") => Pending.Note();

    /// <summary>
    /// One button for each option; its action runs first, then the other with its index. The list can close itself after so many
    /// seconds, as if it had been cancelled.
    /// </summary>
    public static void ShowOptionPanel(string title, string message, AlertOptionButton[] buttons, Action<int>? optionAction = null,
        Action? cancelAction = null, float autoCancel = 0, bool showCancelButton = true) => Pending.Note();

    /// <summary>Offers to buy what is missing for its price in ridudiv.</summary>
    public static void ShowMissingResourceOptionPanel(string title, OvResourceGroup leftoverCost, OvResourceGroup ridudivCost,
        Action? yesAction, Action? noAction = null, float countdownTime = 0, SpriteDesign? sprite = null) => Pending.Note();

    /// <summary>The message may name the pictures of both: "[reward-sprite]" and "[cost-sprite]".</summary>
    public static void ShowMissingResourceOptionPanel(string title, string message, OvResourceGroup leftoverCost,
        OvResourceGroup ridudivCost, Action? yesAction, Action? noAction = null, float countdownTime = 0, SpriteDesign? sprite = null) =>
        Pending.Note();

    /// <summary>The button shows the price.</summary>
    public static void ShowPurchaseOptionPanel(string title, OvResourceGroup item, string message, Action<bool>? yesAction = null,
        string? noString = null, SpriteDesign? sprite = null, float countdownTime = 0) => Pending.Note();

    public static void HideOptionPanel() => Pending.Note();

    public static void ShowQuitDialog() => Pending.Note();
    public static void PromptQuitDialogue() => Pending.Note();
    public static void ConfirmQuit() => Pending.Note();
    public static void HideEscapeMenu() => Pending.Note();
}
