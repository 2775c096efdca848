using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Settings.Account;
using Orvane.Game.Settings.Pages;
using Orvane.Game.Store.Offers;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Settings.Options;

/// <summary>What the gear opens: sound, language, the account, help, and the way to all other settings.</summary>
public sealed partial class OptionsMenuPanel : MenuPanel, IKeyListener
{
    private SceneObject mainPanel = null!, redeemCodeButton = null!, accountButtons = null!, languageButton = null!,
        contactUsButton = null!, contactUsPanel = null!, webPageButtons = null!, regionalPanel = null!;

    private Text registerButtonText = null!, languageButtonText = null!, versionText = null!, musicText = null!, soundText = null!;
    private Slider musicSlider = null!, soundSlider = null!;
    private string changedLanguage = "en";

    private static UserManager Users => UserManager.Instance;
    private static bool HasEmail => !string.IsNullOrWhiteSpace(My.User.Email);

    /// <summary>The guide's last lesson is about this menu.</summary>
    private static bool IsLesson => TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep == TutorialStep.TapOption;

    public override void ShowMenu()
    {
        base.ShowMenu();
        changedLanguage = GameLanguage.Current;
        SoundManager sounds = SoundManager.Instance;
        musicSlider.Show(sounds.MusicVolume);
        soundSlider.Show(sounds.SoundVolume);
        musicText.Value = sounds.MusicVolume.ShareInPercent();
        soundText.Value = sounds.SoundVolume.ShareInPercent();
        registerButtonText.Value = (HasEmail ? "New Account" : "Register").Translate();
        languageButtonText.Value = LocalizationManager.Instance.GetLocalizedLanguageName(changedLanguage);
        versionText.Value = $"{"versionSymbol".Translate()}{BuildInfo.Version}.{BuildInfo.BUILD_NUMBER}";
        ShowPart(mainPanel);
        redeemCodeButton.Active = ActivityConfigManager.Instance.GetIsCDK();
        accountButtons.Active = languageButton.Active = My.Place.Standing.HasAccount;
        regionalPanel.Active = Edition.Current.HasChannel;
        if (Edition.Current.HasChannel)
        {
            // The channel signs players in, and has their accounts.
            foreach (SceneObject part in new[] { languageButton, accountButtons, webPageButtons, contactUsButton }) part.Active = false;
            ShowContactLines();
        }
        else if (My.Place.Standing.HasAccount) GuideToAccount();
    }

    public void UpdateMusicVolume()
    {
        SoundManager.Instance.MusicVolume = musicSlider.Value;
        musicText.Value = musicSlider.Value.ShareInPercent();
    }

    public void UpdateSoundVolume()
    {
        SoundManager.Instance.SoundVolume = soundSlider.Value;
        soundText.Value = soundSlider.Value.ShareInPercent();
    }

    public void ShowLanguagePanel() => LanguagePanel.Open(new LanguageQuestion(ChangeLocalizationLanguage));

    /// <summary>The game begins anew in another language, so it waits for the "Ok".</summary>
    public void ChangeLocalizationLanguage(string selectedLanguage)
    {
        SoundManager.Click();
        changedLanguage = LocalizationManager.Instance.ConvertLanguageStringToServerLanguageKey(selectedLanguage);
        languageButtonText.Value = LocalizationManager.Instance.GetLocalizedLanguageName(changedLanguage);
    }

    public void ConfirmOptions()
    {
        HandleClose();
        GameLanguage.ChangeGameLanguage(changedLanguage);
    }

    public void OpenSettings() => CloseMenu(static () =>
    {
        if (SettingsMenuPanel.Open() is { } settings) SettingsMenuPanel.IntroSceneControllerCheck(settings);
    });

    public void RedeemCodeButtonClicked() => CodeRedeemPanel.Open();

    public void ContactUsButtonClicked()
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        ShowSocialButtons();
        ShowPart(contactUsPanel);
    }

    public void CloseContactUs() => ShowPart(mainPanel);

    public void SendSupportEmail(int type)
    {
        if (type != 1 || Configuration.GetDiscordLink().Length == 0) SupportDesk.UserSendEmail(type);
        else AlertController.ShowOptionPanel("Game Feedback".Translate(),
            "Please join our discord community to provide any feedback or suggestions you may have. Would you like to go there now?".Translate(),
            static () => WebPages.Open(Configuration.GetDiscordLink()));
    }

    public override void CloseMenu(Action? endAction)
    {
        base.CloseMenu(endAction);
        if (!My.Place.Standing.Learns || !IsLesson) return;
        TutorialManager.Instance.BroadcastDoTutorial();
        Users.UpdateTutorialStep(TutorialStep.EndPhase);
    }

    public override void HandleClose()
    {
        PlayerPrefsHelper.Save();
        base.HandleClose();
    }

    public bool OnKey(Key key)
    {
        if (key is not (Key.Enter or Key.PadEnter) || !isShown || !isFocused || !AlertController.IsInputAvailable) return false;
        if (formPanel.Active)
        {
            SoundManager.Click();
            ConfirmLoginRegister();
        }
        else ConfirmOptions();
        return true;
    }

    private static void GuideToAccount()
    {
        if (My.User.HasUserRegisterAccount) return;
        if (IsLesson) TutorialManager.Instance.ShowStepAgain();
        else TutorialManager.Instance.ShowTip(TutorialTip.Account);
    }

    private void ShowPart(SceneObject part)
    {
        foreach (SceneObject one in new[] { mainPanel, formPanel, contactUsPanel }) one.Active = one == part;
    }
}
