namespace Orvane.Game.Settings.Account;

/// <summary>Asks for consent before the first video that brings a reward. The answer is kept.</summary>
public sealed partial class ConsentDialogPanel : Component, IKeyListener
{
    private Button consentButton = null!;
    private Text consentButtonText = null!;
    private Action<bool>? _doneAction;
    private Routine? countdown;

    /// <summary>The player can agree after so many seconds. The action gets the answer.</summary>
    public void ShowConsentPanel(float delay = 0, Action<bool>? afterAction = null)
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        Object.Active = true;
        _doneAction = afterAction;
        countdown = Run(ButtonCountdown.Steps(consentButton, consentButtonText, delay, "I Agree".Translate()));
    }

    public void HideOptionPanel()
    {
        countdown?.Stop();
        consentButton.Interactable = false;
        Object.Active = false;
    }

    public void ConsentConfirmed(bool consent)
    {
        SoundManager.Click();
        HideOptionPanel();
        Stage.Platform.Prefs.Set("ConsentAcquired", 1);
        Stage.Platform.Prefs.Set("ConsentAllowed", consent ? 1 : 0);
        PlayerPrefsHelper.Save();
        Action<bool>? done = _doneAction;
        _doneAction = null;
        done?.Invoke(consent);
    }

    public void OpenPrivacyURL() => Open(WebPage.Privacy);
    public void ShowEULA() => Open(WebPage.Terms);

    public bool OnKey(Key key)
    {
        if (key is not (Key.Enter or Key.PadEnter)) return false;
        AlertController.UpdateInputDelayDate();
        if (consentButton.Interactable) ConsentConfirmed(true);
        return true;
    }

    private static void Open(WebPage page)
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        Options.WrittenPagePanel.ShowPage(page);
    }
}
