/*
 * Runs the general page of the settings, where only the language waits in the buffer:
 * OpenLanguagePanel puts it into clonedHashMap, and Commit brings it into force through
 * OnHashMapApply. The other choices act at once. Bank offers are stored on the device, while ads,
 * galaxy map and enhanced security go through RequestChange, so their buttons change only once the
 * server has agreed. Changing the server, changing the account and restarting leave the page
 * altogether. Awake has to fill the buffer, because UpdateButtonStates reads the language from it.
 */
using Orvane.Game.Adventure.Story;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Channel.Store;
using Orvane.Game.Settings.Account;
using Orvane.Game.Settings.Options;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Settings.Pages;

/// <summary>The language, and what the account wants to see.</summary>
public sealed partial class GeneralSettingsTab : SerializableSettingTab
{
    private const string Language = "LanguageKey";

    /// <summary>
    /// Label is what the player reads and Name is what Configuration knows the server by. They
    /// differ for one entry: "TapTap" is shown, "ChinaTapTap" is looked up and switched to.
    /// </summary>
    private static readonly (string Label, string Name)[] servers =
    [
        ("Dev", "Dev"), ("Prod", "Prod"), ("Staging", "Staging"), ("Backup", "Backup"), ("China", "China"),
        ("ChinaDev", "ChinaDev"), ("TapTap", "ChinaTapTap"),
    ];

    private Text adsToggleButtonText = null!, languageButtonText = null!, languageDesc = null!, enhancedSecurityButtonText = null!,
        enhancedSecurityDesc = null!, galaxyMapOptInButtonText = null!, serverChangeButtonText = null!, showBankOffersButtonText = null!,
        quizText = null!, restartDesc = null!;

    private SceneObject adsToggleContainer = null!, serverChangeContainer = null!, forceQuizContainer = null!,
        showBankOffersContainer = null!, changeAccountContainer = null!;

    private static UserManager Users => UserManager.Instance;
    /// <summary>
    /// Read anew from My.User on each use, so after a successful request it already tells the new
    /// state.
    /// </summary>
    private static bool IsProtected => My.User.AuthenticationType == AuthenticationType.JWT;

    /// <summary>The servers with an address. One without would make every later request fail.</summary>
    private static (string Label, string Name)[] ReachableServers =>
        [.. servers.Where(static server => Settings.GetServerUrlFromName(server.Name).Length > 0)];

    public void ToggleAds() => ToggleStatus(UserStatus.DisableAds);
    public void ToggleGalaxyMap() => ToggleStatus(UserStatus.DisableGalaxyMap);

    public void ToggleBankOffers()
    {
        // Flipped before Store, because Store redraws the page and the button text reads this
        // field.
        Configuration.showAllBankOffers = !Configuration.showAllBankOffers;
        Store("ShowAllBankOffers", Configuration.showAllBankOffers);
    }

    public void OpenLanguagePanel()
    {
        LanguagePanel.Open(new LanguageQuestion(name =>
        {
            SetBufferVariable(Language, LocalizationManager.Instance.ConvertLanguageStringToServerLanguageKey(name));
            // SetBufferVariable only reports a pending change to the panel, so the button with the
            // new language has to be redrawn here.
            UpdateButtonStates();
        }));
    }

    /// <summary>With enhanced security, each new session begins with the password.</summary>
    public void ToggleEnhancedSecurity()
    {
        // Worked out before the request goes out, while IsProtected still tells the old state: a
        // protected account asks for Basic, any other for JWT.
        AuthenticationType wanted = IsProtected ? AuthenticationType.Basic : AuthenticationType.JWT;
        RequestChange("Setting Mode...".Translate(), done => Users.SetAuthenticationTypeOnServer(wanted, done), "Oops", () =>
        {
            // Runs only after the server has agreed. The restart is needed only if protection was
            // just switched on and no refresh token is held; switching it off ends here without a
            // message.
            if (IsProtected && string.IsNullOrEmpty(Users.refreshToken))
                AlertController.ShowAlert("Enhanced Security Enabled".Translate(),
                    "The game will now restart and you'll need to enter your account password.".Translate(),
                    closeAction: static () => GameController.ReloadGame());
        });
    }

    public void ChangeServerClicked()
    {
        AlertController.ShowOptionPanel("Change Server".Translate(), "Choose a server to change to:".Translate(),
            [.. ReachableServers.Select(server => new AlertOptionButton(server.Label, () => ChangeServer(server.Name)))]);
    }

    public void ForceRestart()
    {
        BaseChannelSDK.Instance.ClearCache();
        GameController.ReloadGame(true);
    }

    /// <summary>For players whom a channel signed in, and would sign in again by itself.</summary>
    public void ChangeAccount()
    {
        BaseChannelSDK.Instance.Logout();
        AccountChange.AfterAccountChange(clearCache: true);
    }

    public void ForceQuiz() => AlertController.TriggerUserAuthenticationSequence();

    public override void UpdateButtonStates()
    {
        // The account keeps flags for what is disabled, so the flag is negated to say whether ads
        // are on. The galaxy map below works the same way.
        adsToggleButtonText.Value = StateOf("Ads", !Has(UserStatus.DisableAds));
        enhancedSecurityButtonText.Value = StateOf("Enhanced Security", IsProtected);
        galaxyMapOptInButtonText.Value = StateOf("Galaxy Map", !Has(UserStatus.DisableGalaxyMap));
        // Shows the buffered language, which may not be applied yet. The key must exist, or the
        // lookup throws, so OnHashMapInitialize has to run before the first redraw.
        languageButtonText.Value = $"{"Language".Translate()}: "
            + $"{LocalizationManager.Instance.GetLocalizedLanguageName((string)clonedHashMap[Language])}";
        showBankOffersButtonText.Value = (Configuration.showAllBankOffers ? "Bank Offers: All" : "Bank Offers: Valid Only").Translate();
        base.UpdateButtonStates();
    }

    public override void OnHashMapInitialize()
    {
        // Set before the base call, which copies these values into the buffer and redraws from the
        // copy.
        originalHashMap = new() { [Language] = GameLanguage.Current };
        base.OnHashMapInitialize();
    }

    public override void OnHashMapApply(Dictionary<string, object> map)
    {
        // Comes before OnHashMapInitialize, which reads GameLanguage.Current back into both maps.
        // If the change hasn't taken effect by then, the page returns to the old language and
        // nothing is left pending.
        GameLanguage.ChangeGameLanguage((string)map[Language]);
        base.OnHashMapApply(map);
        // Until the server has agreed, the old one holds.
        OnHashMapInitialize();
    }

    protected override void Awake()
    {
        adsToggleContainer.Active = false;
        enhancedSecurityDesc.Value = "Password login enforced when session expires/invalidates".Translate();
        serverChangeButtonText.Value = "Current Server: {0}".Translate(Settings.Server);
        languageDesc.Value = "The language can only be changed in the ship management screen.".Translate();
        // With a single reachable server there is nothing to change to, so the row stays hidden.
        serverChangeContainer.Active = ReachableServers.Length > 1;
        quizText.Value = "Ask me".Translate();
        // That channel knows its players by their device.
        changeAccountContainer.Active = BaseChannelSDK.Instance is { } channel and not TapTapSDK
            && !string.IsNullOrEmpty(channel.GetToken());
        // The channel's sign-in goes with the files.
        if (changeAccountContainer.Active) restartDesc.Value = "Downloads everything again, and asks who you are.".Translate();
        if (Edition.Current.HasChannel) BeginRegional();
        // Fills the buffer and through it draws the buttons for the first time.
        OnHashMapInitialize();
    }

    /// <summary>
    /// Sends the opposite of the flag as it stands. If DisableAds is clear, true is sent, and after
    /// the server's yes the button reads "Ads: Disabled". If the server refuses, an alert appears
    /// and the button stays as it was.
    /// </summary>
    private void ToggleStatus(UserStatus status)
    {
        SoundManager.Click();
        RequestChange("Updating...".Translate(), done => Users.SetUserStatusState(status, !Has(status), done));
    }

    /// <summary>
    /// The switch comes first, so that the deletion further down meets the new server's folders.
    /// Tutorial states, version numbers, notifications and the realtime connection belong to the
    /// old session and are reset before LoadAgain, which must stay last.
    /// </summary>
    private static void ChangeServer(string serverName)
    {
        // The folders of the new server hold nothing that can be used.
        Settings.ChangeServer(serverName);
        TutorialManager.Instance.ResetStates();
        StoredData.ClearPlayerPrefVersionNumbers();
        NotificationController.Instance().CancelAllNotifications();
        PusherManager.Instance.ResetPusher();
        StoredData.DeleteDataFiles();
        GameController.LoadAgain();
    }

    /// <summary>
    /// Tests one bit among several. With a UserStatus of 6, a flag of 4 leaves 4 and counts as set,
    /// while a flag of 1 leaves 0 and doesn't.
    /// </summary>
    private static bool Has(UserStatus status) => (My.User.UserStatus & (int)status) != 0;
}
