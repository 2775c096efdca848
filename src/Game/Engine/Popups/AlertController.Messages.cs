namespace Orvane.Game.Engine.Popups;

/// <summary>Messages with one button.</summary>
public static partial class AlertController
{
    /// <summary>The player reads what went wrong, or may do so next. What it leads to comes after that.</summary>
    public static bool TellsOfError => alertPanel.IsOpen
        && (alertPanel.Waiting.Count > 0 || Find<AlertDialog>(alertPanel)!.TellsOfError);

    /// <summary>
    /// Title and message are shown as they are. The close action runs once, however the player closes the message. Messages are read
    /// one after the other.
    /// </summary>
    public static void ShowAlert(string title, string message, bool isError = false, Action? closeAction = null) =>
        ShowAlert(new(title, message, isError, closeAction));

    /// <summary>What something on the screen means, in words that are still to be translated.</summary>
    public static void Explain(string title, string message) => ShowAlert(title.Translate(), message.Translate());

    /// <summary>A message with a picture, a check box, a link or whatever else it can have.</summary>
    public static void ShowAlert(AlertContent content)
    {
        // It would cover why the session is over, and may lead into a new one, which ends that on another device.
        if (content.IsError && GameHooks.Current.IsSessionOver) return;
        if (content.IsError) OvsDebug.LogWarning("Error popup triggered.");
        Show<AlertPanel>(alertPanel, content, static (panel, content) => panel.ShowAlertPanel(content));
    }

    /// <summary>Why something went wrong, in words that the player reads as they stand.</summary>
    public static void ShowError(string message, Action? closeAction = null) =>
        ShowAlert("Oops".Translate(), message, isError: true, closeAction);

    /// <summary>
    /// Why a request was refused; nothing when it wasn't. Where that is
    /// all that a screen wants to know, it stands in the request itself.
    /// </summary>
    public static void ShowFailure(Outcome ended)
    {
        if (!ended.Succeeded) ShowError(ended.Message);
    }

    public static void ShowFailure<T>(Outcome<T> ended) where T : notnull => ShowFailure((Outcome)ended);

    /// <summary>Ends all messages. What they lead to comes to pass.</summary>
    public static void HideAlert()
    {
        for (int left = alertPanel.Waiting.Count; left >= 0; left--) Find<AlertDialog>(alertPanel)?.HideAlertPanel();
    }

    /// <summary>A message above a list of what the player got.</summary>
    public static void ShowRewardsAlert(string title, string message, List<OvResourceGroup>? resourceGroups, bool isError = false,
        Action? closeAction = null, string? okString = null, float delay = 0, Color? titleColor = null, bool canClickExterior = true) =>
        Show<RewardsAlertPanel>(rewardsAlertPanel, new(title, message, isError, closeAction, OkString: okString, Delay: delay,
            TitleColor: titleColor, CanClickExterior: canClickExterior), (panel, content) => panel.ShowAlertPanel(content, resourceGroups));

    public static void HideRewardsAlert() => Find<AlertDialog>(rewardsAlertPanel)?.HideAlertPanel();

    /// <summary>The player's keys can do no more than a click beside the message.</summary>
    private static void LeaveAlert() => Find<AlertDialog>(alertPanel)?.ExternalClicked();

    private static void Show<T>(Popup popup, AlertContent content, Action<T, AlertContent> show) where T : class
    {
        if (Configuration.Instance.IsBattleVerificationUser)
        {
            // Nobody sits before the account that verifies battles.
            if (content.CloseAction is { } closeAction) closeAction();
            else GameController.ReloadGame();
        }
        else if (!popup.IsOpen) show(Host<T>(popup), content with { CloseAction = () => Closed(popup, content.CloseAction) });
        // Nobody has to read twice why the same thing went wrong.
        else if (content.LeadsOn || !content.IsError
            || popup.Waiting.All(other => other.Message != content.Message) && ShownBy(popup) != content.Message)
            popup.Waiting.Enqueue((content.Message, () => Show(popup, content, show)));
    }

    private static string? ShownBy(Popup popup) => Find<AlertDialog>(popup)?.message.Value;

    private static void Closed(Popup popup, Action? closeAction)
    {
        closeAction?.Invoke();
        SoundManager.Click();
        // What the message has led to may be the next one.
        if (!popup.IsOpen && popup.Waiting.TryDequeue(out (string, Action Show) next)) next.Show();
    }
}
