namespace Orvane.Game.Settings.Options;

/// <summary>
/// The languages to choose from, each as its speakers write it. Players may talk in more of them than they can read the game in.
/// </summary>
public sealed class LanguagePanel : MenuPanel<LanguageQuestion>
{
    private static readonly (string Name, string Text)[] Languages =
    [
        ("English", "English"), ("Russian", "Русский"), ("Spanish", "Español"), ("Swedish", "Svenska"),
        ("Thai", "ไทย"), ("Turkish", "Türkçe"), ("Vietnamese", "Tiếng Việt"), ("French", "Français"), ("German", "Deutsch"),
        ("Indonesian", "Bahasa Indonesia"), ("Italian", "Italiano"),
        ("Japanese", "日本語"), ("Korean", "한국어"), ("Polish", "Polski"), ("Arabic", "عربى"), ("Afrikaans", "Afrikaans"),
        ("ChineseSimplified", "简体中文"), ("ChineseTraditional", "繁體中文"), ("Czech", "Čeština"),
        ("Dutch", "Nederlands"), ("Portuguese", "Português"),
    ];

    private SceneObject LanguageButtonPanelParent = null!;
    private Template LanguageButtonTemplate = null!;

    protected override LanguageQuestion Usual => new(static _ => { });

    public void AddLanguage(string languageAPI, string languageText)
    {
        Button button = LanguageButtonTemplate.Create<Button>(LanguageButtonPanelParent);
        button.Object.Name = languageAPI;
        button.Object.GetBelow<Text>()!.Value = languageText;
        button.Click = () =>
        {
            Subject.onLanguageSelected(languageAPI);
            HandleClose();
        };
    }

    protected override void Start()
    {
        foreach ((string name, string text) in Languages)
            if (Subject.IsForTalk || CanBeRead(name)) AddLanguage(name, text);
    }

    private static bool CanBeRead(string name)
    {
        string key = ServerLanguages.serverLanguageKeys[name];
        return LocalizationManager.Instance.GetSupportedServerLanguage(key) == key;
    }
}
