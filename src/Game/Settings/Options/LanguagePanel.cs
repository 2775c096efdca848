namespace Orvane.Game.Settings.Options;

/// <summary>The languages to choose from, each as its speakers write it.</summary>
[Template("OptionsMenuLanguagePanel")]
public sealed class LanguagePanel : MenuPanel
{
    private static readonly (string Name, string Text)[] Languages =
    [
        ("English", "English"), ("Russian", "Русский"), ("Spanish", "Español"), ("Swedish", "Svenska"), ("Thai", "ไทย"), ("Turkish", "Türkçe"),
        ("Vietnamese", "Tiếng Việt"), ("French", "Français"), ("German", "Deutsch"), ("Indonesian", "Bahasa Indonesia"), ("Italian", "Italiano"),
        ("Japanese", "日本語"), ("Korean", "한국어"), ("Polish", "Polski"), ("Arabic", "عربى"), ("Afrikaans", "Afrikaans"),
        ("ChineseSimplified", "简体中文"), ("ChineseTraditional", "繁體中文"), ("Czech", "Čeština"), ("Dutch", "Nederlands"), ("Portuguese", "Português"),
    ];

    private SceneObject LanguageButtonPanelParent = null!;
    private Template LanguageButtonTemplate = null!;

    /// <summary>Gets the language's name and what the player read.</summary>
    public Action<string, string>? onLanguageSelected;

    public void AddLanguage(string languageAPI, string languageText)
    {
        Button button = LanguageButtonTemplate.Create<Button>(LanguageButtonPanelParent);
        button.Object.Name = languageAPI;
        button.Object.GetBelow<Text>()!.Value = languageText.Translate();
        button.Click = () =>
        {
            onLanguageSelected?.Invoke(languageAPI, languageText);
            HandleClose();
        };
    }

    protected override void Start()
    {
        foreach (var (name, text) in Languages) AddLanguage(name, text);
    }
}
