namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>The message on every panel that shows one: what it says, what may stand beside it, and the button that closes it.</summary>
public sealed partial class AlertDialog : Component, IKeyListener
{
    public Text title = null!, message = null!, buttonText = null!;
    public Button button = null!;
    public Image? icon, TitleIcon;

    /// <summary>Covers the title's bar where nothing stands in it.</summary>
    public SceneObject? untitledFrame;

    public SceneObject? checkBoxPanel, requirementsFrame;
    public Toggle? checkBox;
    public Text? checkBoxText;
    public RequirementsPanel? requirementsPanel;

    private Action? closeAction;
    private Action<bool>? checkBoxAction;
    private Routine? countdown;

    /// <summary>How many seconds pass between two numbers on a button that is held back; with 0 it counts with every frame.</summary>
    public float CountdownStep { get; set; }

    /// <summary>Enter and Escape close it, too.</summary>
    public bool HearsKeys { get; set; } = true;

    /// <summary>Runs whenever the message has closed, before whoever waits for that.</summary>
    public Action? Hidden { get; set; }

    /// <summary>A click beside the message closes it.</summary>
    public bool externalClickable { get; private set; } = true;

    public bool TellsOfError { get; private set; }

    /// <summary>Whoever waited for the end of the last message isn't called any more.</summary>
    public void ShowAlertPanel(AlertContent content)
    {
        externalClickable = content.CanClickExterior;
        TellsOfError = content.IsError;
        closeAction = content.CloseAction;
        checkBoxAction = content.CheckBoxAction;
        SoundManager.Instance.PlaySound(content.IsError ? "error.ogg" : "menuOpen.ogg");
        Object.Active = true;
        Stage.IgnoreInput(AlertController.UnheardSeconds);

        title.Value = content.Title;
        ShowPart(untitledFrame, content.Title.Length == 0);
        title.Color = content.TitleColor ?? Color.White;
        message.Value = content.Message;
        icon.SetImageSprite(content.Sprite);
        icon.SetImageSprite(content.Picture);
        ShowPart(icon?.Object, (content.Sprite, content.Picture) != default);
        // The title's line has one height.
        TitleIcon.SetPicture(content.TitleIcon);
        ShowPart(TitleIcon?.Object, content.TitleIcon != null);
        ShowPart(requirementsFrame, content.Requirements != null);
        if (content.Requirements != null) requirementsPanel?.InitializeRequirementsDisplay(content.Requirements);
        ShowPart(checkBoxPanel, checkBoxAction != null);
        checkBox?.IsOn = false;
        checkBoxText?.Value = content.CheckBoxMessage;

        countdown?.Stop();
        string words = string.IsNullOrEmpty(content.OkString) ? "Ok".Translate() : content.OkString;
        countdown = Run(ButtonCountdown.Steps(button, buttonText, content.Delay, words, CountdownStep));
    }

    public void HideAlertPanel()
    {
        bool isTicked = checkBox is { IsOn: true };
        // An action may show the next message here.
        Action<bool>? ticked = checkBoxAction;
        Action? closed = closeAction;
        checkBoxAction = null;
        closeAction = null;
        Object.Active = false;
        Hidden?.Invoke();
        ticked?.Invoke(isTicked);
        closed?.Invoke();
    }

    public void ExternalClicked()
    {
        if (externalClickable) HideAlertPanel();
    }

    /// <summary>Enter is for the button, Escape for the place beside the message, and what lies beneath hears of neither.</summary>
    public bool OnKey(Key key)
    {
        bool confirms = key is Key.Enter or Key.PadEnter;
        if (!HearsKeys || !confirms && key != Key.Escape || AlertController.IsCovered(Object)) return true;
        AlertController.UpdateInputDelayDate();
        if (!confirms) ExternalClicked();
        else if (button.Interactable) HideAlertPanel();
        return true;
    }

    private static void ShowPart(SceneObject? part, bool isShown)
    {
        part?.Active = isShown;
    }
}
