using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Engine.Popups;

/// <summary>Questions that the player answers.</summary>
public static partial class AlertController
{
    /// <summary>"Yes" or "No". With a countdown, in seconds, "Yes" works only when it is over.</summary>
    /// <param name="loses">Yes gives something up, and is red.</param>
    public static void ShowOptionPanel(string title, string message, Action? yesAction, Action? noAction = null,
        float countdownTime = 0, SpriteDesign? sprite = null, bool loses = false) =>
        ShowQuestion(title, message, "Yes".Translate(), "No".Translate(), sprite, countdownTime,
            ok => RunChosen(ok, yesAction, noAction), loses);

    /// <summary>The action is told which button was pressed: true for the first.</summary>
    public static void ShowOptionPanel(string title, string message, Action<bool>? yesAction, string? yesString = null,
        string? noString = null, SpriteDesign? sprite = null, float countdownTime = 0, bool loses = false) =>
        ShowQuestion(title, message, yesString, noString, sprite, countdownTime, yesAction, loses);

    /// <summary>Asks before a deed that loses or binds something, with all that it does. What is harmless is done at once.</summary>
    public static void Ask(Toll toll, string title, string question, Action yes, Action? no = null, float countdown = 0,
        SpriteDesign? sprite = null)
    {
        if (toll.Asks) ShowOptionPanel(title, toll.Below(question), yes, no, countdown, sprite, toll.Loses);
        else yes();
    }

    /// <summary>
    /// The same about a work that goes on while the player reads: the question tells what would be lost now, and ends with the work.
    /// </summary>
    /// <param name="left">How many seconds the work still takes.</param>
    public static void Ask(Func<Toll> toll, Func<double> left, string title, string question, Action yes, float countdown = 0,
        SpriteDesign? sprite = null)
    {
        Toll first = toll();
        Ask(first, title, question, yes, countdown: countdown, sprite: sprite);
        if (first.Asks) KeepOptionPanel(() => left() > 0 ? (toll().Below(question), "") : null);
    }

    /// <summary>Before a menu closes over something that the player has changed in it and not saved.</summary>
    public static void AskToDiscard(Action leave) => ShowOptionPanel("Unsaved changes".Translate(),
        "You have unsaved changes. You will lose these if you exit. Are you sure you want to exit?".Translate(), leave, loses: true);

    /// <summary>Asks for a text.</summary>
    public static void ShowOptionPanel(string title, string message, Action<string>? yesAction, string? yesString = null,
        string? noString = null, string inputFieldPlaceholderText = "", string giantString = "", bool loses = false)
    {
        OptionPanel panel = Host<OptionPanel>(optionPanel);
        panel.ShowOptionPanel(title, message, yesString, noString, null, 0, ok =>
        {
            if (ok) yesAction?.Invoke(panel.inputField.Value);
        }, showInputField: true, inputFieldPlaceholderText, giantString, loses);
    }

    /// <summary>
    /// One button for each option; its action runs first, then the other with its index. The list can close itself after so many
    /// seconds, as if it had been canceled.
    /// </summary>
    public static void ShowOptionPanel(string title, string message, AlertOptionButton[] buttons, Action<int>? optionAction = null,
        Action? cancelAction = null, float autoCancel = 0, bool showCancelButton = true) =>
        Host<OptionPanel>(optionPanel).ShowOptionPanel(title, message, buttons, optionAction, cancelAction, autoCancel, showCancelButton);

    /// <summary>Offers to buy what is missing for its price in ridudiv.</summary>
    public static void ShowMissingResourceOptionPanel(string title, OvResourceGroup leftoverCost, OvResourceGroup ridudivCost,
        Action? yesAction, Action? noAction = null, float countdownTime = 0, SpriteDesign? sprite = null) =>
        ShowMissingResourceOptionPanel(title, RewardExtensions.GetRewardRidudivCostString(leftoverCost, ridudivCost), leftoverCost,
            ridudivCost, yesAction, noAction, countdownTime, sprite);

    /// <summary>The message may name the pictures of both: "[reward-sprite]" and "[cost-sprite]".</summary>
    public static void ShowMissingResourceOptionPanel(string title, string message, OvResourceGroup leftoverCost,
        OvResourceGroup ridudivCost, Action? yesAction, Action? noAction = null, float countdownTime = 0, SpriteDesign? sprite = null)
    {
        OptionPanel panel = Host<OptionPanel>(optionPanel);
        panel.content.SetPicture("reward-sprite", leftoverCost.GetSpriteForReward()?.EngineSprite);
        panel.content.SetPicture("cost-sprite", ridudivCost.GetSpriteForReward()?.EngineSprite);
        ShowOffer(panel, title, message, ridudivCost, "No".Translate(), sprite, countdownTime, ok => RunChosen(ok, yesAction, noAction));
    }

    /// <summary>The button shows the price.</summary>
    public static void ShowPurchaseOptionPanel(string title, OvResourceGroup item, string message, Action<bool>? yesAction = null,
        string? noString = null, SpriteDesign? sprite = null, float countdownTime = 0) =>
        ShowOffer(Host<OptionPanel>(optionPanel), title, message, item, noString, sprite, countdownTime, yesAction);

    /// <summary>
    /// The open question is about something that goes on: its words and its price follow, and it closes when there are none.
    /// </summary>
    public static void KeepOptionPanel(Func<(string Words, string Price)?> now) => Find<OptionPanel>(optionPanel)?.Keep(now);

    public static void HideOptionPanel() => Find<OptionPanel>(optionPanel)?.HideOptionPanel(-1);

    /// <summary>What it costs the player, and then what it costs others.</summary>
    private static string[] PricesOfClosing
    {
        get
        {
            string[] guests = Configuration.Deployment.Guests(My.User.Id);
            string? ofOthers = guests.Length == 0 ? null : "Others are playing here, too, and can't go on until you are back: {0}."
                .Translate(string.Join(", ", guests.Select(static name => name.Length > 0 ? name : "somebody new".Translate())));
            return [.. new[] { GameController.CurrentSceneController?.PriceOfClosing, ofOthers }.OfType<string>()];
        }
    }

    public static void ShowQuitDialog()
    {
        string question = "Are you sure you want to quit the game?".Translate();
        ShowOptionPanel("Exit".Translate(), string.Join("\n\n", [question, .. PricesOfClosing]), static ok =>
        {
            if (ok) ConfirmQuit();
        }, "Yes".Translate(), "No".Translate(), loses: true);
        Find<OptionPanel>(optionPanel)?.AsksToQuit = true;
    }

    /// <summary>
    /// The player closes the window. False when that has a price: then they are asked first. Whoever does it again means it. A fight may
    /// wait for the answer to another question, so that one stays open.
    /// </summary>
    public static bool LetsWindowClose()
    {
        if (PricesOfClosing.Length == 0) return true;
        if (optionPanel.IsOpen) return Find<OptionPanel>(optionPanel)!.AsksToQuit;
        ShowQuitDialog();
        return false;
    }

    public static void ConfirmQuit()
    {
        PlayerPrefsHelper.Save();
        GameRun.Current.End();
        OvsDebug.LogWarning("Application Quit");
    }

    public static void HideEscapeMenu()
    {
        if (escapePanel.Exists()) escapePanel.Active = false;
        HideGreyScreen();
    }

    private static void ShowQuestion(string title, string message, string? yesString, string? noString,
        SpriteDesign? sprite, float countdownTime, Action<bool>? answer, bool loses) =>
        Host<OptionPanel>(optionPanel)
            .ShowOptionPanel(title, message, yesString, noString, sprite, countdownTime, answer, showInputField: false, "", "", loses);

    private static void ShowOffer(OptionPanel panel, string title, string message, OvResourceGroup price,
        string? noString, SpriteDesign? sprite,
        float countdownTime, Action<bool>? answer) =>
        panel.ShowOptionPanel(title, message, price.resourceType, price.quantity.ToWholeString(), noString, sprite, countdownTime,
            answer, showInputField: false, "");

    /// <summary>A yes without an action of its own counts as a no.</summary>
    private static void RunChosen(bool ok, Action? yesAction, Action? noAction) =>
        (ok && yesAction != null ? yesAction : noAction)?.Invoke();
}
