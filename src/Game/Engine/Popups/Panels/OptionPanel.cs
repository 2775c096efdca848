using System.Collections;

namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>Asks the player: yes or no, for a text, for a purchase, or for one of several options.</summary>
public sealed class OptionPanel : Component, IKeyListener
{
    private const int No = -1, Yes = 0;

    public Text title = null!, giantText = null!;

    /// <summary>Names in brackets are shown as pictures.</summary>
    public Text content = null!;

    public Image icon = null!, okPurchaseImage = null!;
    public SceneObject singleOptionButtonContainer = null!, optionButtonContainer = null!;
    public Button okButton = null!, lossButton = null!, okPurchaseButton = null!, noButton = null!, optionCancelButton = null!;
    public Text okButtonText = null!, lossButtonText = null!, okPurchaseButtonText = null!, noButtonText = null!;
    public TextField inputField = null!;
    public Template optionButtonTemplate = null!;

    private Button[] YesButtons => [okButton, lossButton, okPurchaseButton];

    private readonly List<Button> optionButtons = [];
    private AlertOptionButton[]? currentButtons;

    /// <summary>The scene that asks.</summary>
    private SceneObject? asker;

    private Action<bool>? _doneAction;
    private Action<int>? _optionAction;
    private Action? _cancelAction;
    private Routine? timer, keeper;

    /// <summary>The open question is whether to leave the game.</summary>
    public bool AsksToQuit { get; set; }

    public bool IsOpen() => Object.Active;

    /// <summary>
    /// One button for each option. Its own action runs before the other, which hears its index. After so many seconds the list cancels
    /// itself.
    /// </summary>
    public void ShowOptionPanel(string? newTitle, string? contentString, AlertOptionButton[] buttons, Action<int>? optionAction,
        Action? cancelAction, float autoCancel, bool showCancelButton)
    {
        Open(newTitle, contentString, buttons);
        _optionAction = optionAction;
        _cancelAction = cancelAction;
        foreach (SceneObject part in new[] { icon.Object, giantText.Object, inputField.Object }) part.Active = false;
        while (optionButtons.Count < buttons.Length) optionButtons.Add(CreateOption(optionButtons.Count));
        for (int i = 0; i < optionButtons.Count; i++)
        {
            optionButtons[i].Object.Active = i < buttons.Length;
            if (i < buttons.Length) optionButtons[i].Object.GetBelow<Text>()!.Value = buttons[i].buttonText;
        }
        optionCancelButton.Object.Active = showCancelButton;
        if (autoCancel > 0) timer = Run(CancelLater(autoCancel));
    }

    /// <summary>"Yes" or "No", or other words for them. "Yes" can be held back for some seconds.</summary>
    /// <param name="loses">Yes gives something up. What needs time to think always does.</param>
    public void ShowOptionPanel(string? newTitle, string? contentString, string? yesString, string? noString, SpriteDesign? sprite,
        float delay, Action<bool>? afterAction, bool showInputField, string inputFieldPlaceholderText, string giantString,
        bool loses = false)
    {
        ShowQuestion(newTitle, contentString, noString, sprite, afterAction, showInputField, inputFieldPlaceholderText);
        giantText.Object.Active = !string.IsNullOrWhiteSpace(giantString);
        giantText.Value = giantString;
        bool warns = loses || delay > 0;
        ShowYesButton(warns ? lossButton : okButton, warns ? lossButtonText : okButtonText,
            string.IsNullOrEmpty(yesString) ? "Yes".Translate() : yesString, delay);
    }

    /// <summary>The button for yes shows a price.</summary>
    public void ShowOptionPanel(string? newTitle, string? contentString, CurrencyType currencyType, string? yesString, string? noString,
        SpriteDesign? sprite, float delay, Action<bool>? afterAction, bool showInputField, string inputFieldPlaceholderText)
    {
        ShowQuestion(newTitle, contentString, noString, sprite, afterAction, showInputField, inputFieldPlaceholderText);
        giantText.Object.Active = false;
        okPurchaseImage.SetPicture(currencyType.Sign);
        ShowYesButton(okPurchaseButton, okPurchaseButtonText, string.IsNullOrEmpty(yesString) ? "0" : yesString, delay);
    }

    /// <summary>Words and price of the question change with time; without any it is over.</summary>
    public void Keep(Func<(string Words, string Price)?> now) => keeper = Run(KeepUp(now));

    /// <summary>The answer: the index of an option, 0 for yes, -1 for no and for cancel.</summary>
    public void HideOptionPanel(int index)
    {
        if (!IsOpen()) return;
        SoundManager.Click();
        timer?.Stop();
        keeper?.Stop();
        // An action may ask the next question here.
        AlertOptionButton[]? buttons = currentButtons;
        Action<bool>? done = _doneAction;
        Action<int>? chosen = _optionAction;
        Action? cancelled = _cancelAction;
        currentButtons = null;
        _doneAction = null;
        _optionAction = null;
        _cancelAction = null;
        Object.Active = false;
        if (buttons == null) done?.Invoke(index != No);
        else if (index == No) cancelled?.Invoke();
        else
        {
            buttons[index].onClickAction?.Invoke();
            chosen?.Invoke(index);
        }
    }

    public bool OnKey(Key key)
    {
        bool confirms = key is Key.Enter or Key.PadEnter;
        if (!confirms && key != Key.Escape) return false;
        if (AlertController.IsCovered(Object)) return true;
        // Enter chooses no option for the player, and it is no way around a countdown.
        if (confirms && (currentButtons != null || !YesButtons.First(static button => button.Object.Active).Interactable)) return true;
        AlertController.UpdateInputDelayDate();
        HideOptionPanel(confirms ? Yes : No);
        return true;
    }

    /// <summary>When its scene has gone, a question can't be answered any more, and neither of its actions runs.</summary>
    protected override void Update() => Object.Active = asker.Exists();

    /// <summary>Without a message, the panel keeps the last one.</summary>
    private void Open(string? newTitle, string? contentString, AlertOptionButton[]? buttons)
    {
        timer?.Stop();
        keeper?.Stop();
        currentButtons = buttons;
        _doneAction = null;
        _optionAction = null;
        _cancelAction = null;
        Stage.IgnoreInput(AlertController.UnheardSeconds);
        asker = Stage.Scenes.Active;
        AsksToQuit = false;
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        Object.Active = true;
        title.Value = newTitle ?? "";
        if (contentString != null) content.Value = contentString;
        singleOptionButtonContainer.Active = buttons == null;
        optionButtonContainer.Active = buttons != null;
        optionCancelButton.Object.Active = false;
    }

    private void ShowQuestion(string? newTitle, string? contentString, string? noString, SpriteDesign? sprite, Action<bool>? afterAction,
        bool showInputField, string placeholder)
    {
        Open(newTitle, contentString, null);
        _doneAction = afterAction;
        noButtonText.Value = string.IsNullOrEmpty(noString) ? "No".Translate() : noString;
        icon.Object.Active = sprite != null;
        icon.SetImageSprite(sprite);
        inputField.Object.Active = showInputField;
        inputField.Value = "";
        inputField.Hint = placeholder;
        if (showInputField) inputField.Select();
    }

    private void ShowYesButton(Button yes, Text label, string words, float delay)
    {
        foreach (Button button in YesButtons) button.Object.Active = button == yes;
        timer = Run(ButtonCountdown.Steps(yes, label, delay, words));
    }

    private Button CreateOption(int index)
    {
        Button button = optionButtonTemplate.Create<Button>(optionButtonContainer);
        button.Click = () => HideOptionPanel(index);
        return button;
    }

    private IEnumerator KeepUp(Func<(string Words, string Price)?> now)
    {
        while (now() is var (words, price))
        {
            content.Value = words;
            okPurchaseButtonText.Value = price;
            yield return null;
        }
        HideOptionPanel(No);
    }

    private IEnumerator CancelLater(float seconds)
    {
        yield return Yielders.Get(seconds);
        HideOptionPanel(No);
    }
}
