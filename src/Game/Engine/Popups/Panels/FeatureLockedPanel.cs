namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>Says why a feature is closed, and takes the code that opens it.</summary>
public sealed class FeatureLockedPanel : Component, IKeyListener
{
    public Text titleText = null!, descriptionText = null!, actionButtonText = null!;
    public Text[] codeInputBoxText = [];
    public SceneObject codeInputPanel = null!, numpadPanel = null!, laterButton = null!, submitButton = null!;

    private Action? callback;
    private Action<bool>? closeActionDel;
    private Action<string, Action<Outcome>>? verificationAction;
    private int currentCodeInputIndex;
    private bool forceClosed;

    /// <summary>The panel waits for a code.</summary>
    public bool IsCodeVerification { get; private set; }

    private bool IsWhole => currentCodeInputIndex == codeInputBoxText.Length;

    /// <summary>
    /// The close action hears whether the player left; otherwise the code was right, or the feature's button was pressed.
    /// </summary>
    public void SetContent(string title, string desc, string buttonText, Action? action, Action<bool>? closeAction, bool codeVerification,
        Action<string, Action<Outcome>>? newVerificationAction)
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        // What is typed now is for the code, not for a field beneath.
        Stage.Selection.Select(null);
        // Whoever comes back to a question finds what they had typed. For another one it would be a wrong code.
        if (titleText.Value != title) ForgetCode();
        titleText.Value = title;
        descriptionText.Value = desc;
        actionButtonText.Value = buttonText;
        callback = action;
        closeActionDel = closeAction;
        verificationAction = newVerificationAction;
        IsCodeVerification = codeVerification;
        forceClosed = false;
        Object.Interactable = true;
        foreach (SceneObject part in new[] { codeInputPanel, numpadPanel, laterButton, submitButton })
            part.Active = codeVerification;
    }

    public void ButtonClicked()
    {
        SoundManager.Click();
        if (callback == null) return;
        callback();
        if (!IsCodeVerification) ClosePanel();
    }

    /// <summary>Whoever has sent a code stays until the answer comes.</summary>
    public void ExternalClicked()
    {
        if (Object.Interactable) ForceClosePanel();
    }

    public void ForceClosePanel()
    {
        forceClosed = true;
        ClosePanel();
    }

    public void ClosePanel()
    {
        Object.Active = false;
        Action<bool>? closed = closeActionDel;
        closeActionDel = null;
        closed?.Invoke(forceClosed);
    }

    public void NumpadClicked(string numpadString) => NumpadInput(numpadString);

    public void NumpadInput(string numpadString)
    {
        if (currentCodeInputIndex < codeInputBoxText.Length) codeInputBoxText[currentCodeInputIndex++].Value = numpadString;
    }

    public void BackspaceClicked() => DeleteLastInput();

    public void DeleteLastInput()
    {
        if (currentCodeInputIndex > 0) codeInputBoxText[--currentCodeInputIndex].Value = "";
    }

    public void SubmitVerificationCodeClicked() => SubmitVerificationCode();

    /// <summary>The panel is locked until the answer comes. A code that isn't whole is none yet.</summary>
    public void SubmitVerificationCode()
    {
        if (verificationAction == null || !IsWhole) return;
        Object.Interactable = false;
        verificationAction(string.Concat(codeInputBoxText.Select(box => box.Value)), VerificationCompleted);
    }

    /// <summary>Closes the panel, or tells why the code is wrong.</summary>
    public void VerificationCompleted(Outcome outcome)
    {
        if (outcome.Succeeded)
        {
            ForgetCode();
            ClosePanel();
            return;
        }
        Object.Interactable = true;
        AlertController.ShowError(outcome.Message);
    }

    public bool OnKey(Key key)
    {
        if (!IsCodeVerification || !Object.Interactable) return false;
        if (KeyCodes.DigitOf(key) is { } digit) NumpadInput($"{digit}");
        else if (key == Key.Backspace) DeleteLastInput();
        else if (key is Key.Enter or Key.PadEnter) SubmitVerificationCode();
        else return false;
        return true;
    }

    protected override void Start() => Follow(() => IsWhole, isWhole => submitButton.Get<Button>()!.Interactable = isWhole);

    private void ForgetCode()
    {
        currentCodeInputIndex = 0;
        foreach (Text box in codeInputBoxText) box.Value = "";
    }
}
