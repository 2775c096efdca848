using Orvane.Model.Rules;
using static Orvane.Game.Engine.Config.Languages.ServerLanguages;

namespace Orvane.Game.Engine.Config.Languages;

/// <summary>
/// Gives the player's language to the game's texts. Their keys are the English sentences, so a text that nobody has translated
/// still reads well.
/// </summary>
public sealed partial class LocalizationManager : DesignManager<LocalizationManager>, IOutlivesPlayer
{
    private const string RegionalFile = "zh-China";

    /// <summary>Replaced as a whole: workers may look texts up while new translations are read.</summary>
    private volatile Dictionary<string, OvTranslation> translationDictionary = [];

    /// <summary>The language that requests ask for, such as "en".</summary>
    public string CurrentServerLanguage => HasOneLanguage ? Edition.Current.Language! : FindLanguage();

    /// <summary>
    /// The regional edition speaks its own language alone. Until somebody has written it down, it is read like the other one.
    /// </summary>
    public bool HasOneLanguage => Edition.Current.Language is { } only && IsShipped(only);

    /// <summary>The stored translations are those of the current language.</summary>
    public bool ClientLanguageMatch => CurrentServerLanguage == Stage.Platform.Prefs.GetText("CurrentServerLanguage", English);

    public string GetLocalizedText(string key)
    {
        string? text = translationDictionary.TryGetValue(key, out OvTranslation? translation)
            ? translation.TranslatedValue : Stage.Texts.Find(key);
        if (string.IsNullOrEmpty(text)) return Sentence.Fill(key, LanguageNumbers.Format);
        text = Sentence.Fill(text, LanguageNumbers.Format);
        return Stage.Texts.Language == "ar" ? ArabicText.Shape(text) : text;
    }

    /// <summary>Changes the texts alone: a choice of the player is stored as "LastServerLanguage", too.</summary>
    public void ChangeLanguage(string newLanguage) => Stage.Texts.SwitchTo(GetSupportedEngineLanguage(newLanguage));

    /// <summary>"ChineseSimplified" is "zh-Hans".</summary>
    public string ConvertLanguageStringToServerLanguageKey(string language) =>
        HasOneLanguage ? RegionalFile : GetSupportedServerLanguage(serverLanguageKeys.GetValueOrDefault(language, English));

    public string ConvertServerLanguageKeyToEngineLanguageKey(string serverKey) => Find(serverKey).Text;

    public string ConvertServerLanguageKeyToCrowdinLanguageKey(string serverKey) =>
        serverKey == Edition.Current.Language ? RegionalFile : Find(serverKey).File;

    public string GetSupportedEngineLanguage(string languageKey) => IsShipped(languageKey) ? Find(languageKey).Text : English;

    public string GetSupportedServerLanguage(string languageKey) => IsShipped(languageKey) ? languageKey : English;

    public string GetLocalizedLanguageName(string languageKey) =>
        GetLocalizedText(localizedLanguageText.GetValueOrDefault(languageKey, localizedLanguageText[English]));

    protected override void Awake()
    {
        Stage.Texts.SwitchTo(ConvertServerLanguageKeyToEngineLanguageKey(CurrentServerLanguage));
        // Texts of templates, too, can come from the server.
        Stage.Translate = GetLocalizedText;
    }

    /// <summary>The language's texts came with the game: a new file of texts makes a new language.</summary>
    private bool IsShipped(string languageKey) => Stage.Texts.Has(Find(languageKey).Text);

    private static Codes Find(string serverKey) => ByKey.GetValueOrDefault(serverKey, ByKey[English]);

    /// <summary>What the player chose last, else what the server knows of them, else what their device speaks.</summary>
    private string FindLanguage()
    {
        string chosen = Stage.Platform.Prefs.GetText("LastServerLanguage");
        bool isForced = GameHooks.Current.Settings.IsFlagEnabled(SettingFlags.ForceClientLanguageKey);
        if (!isForced && chosen.Length > 0) return chosen;
        string known = GameHooks.Current.User.LanguageKey;
        return isForced || known.Length == 0
            ? ConvertLanguageStringToServerLanguageKey(Runtime.Languages.NameOf(Stage.Platform.Device.Locale)) : known;
    }
}
