namespace Orvane.Game.Engine.Config.Languages;

/// <summary>
/// Gives the player's language to the game's texts. Their keys are the English sentences, so a text that nobody has translated
/// still reads well.
/// </summary>
public sealed partial class LocalizationManager : DesignManager<LocalizationManager>
{
    /// <summary>The language that requests ask for, such as "en". What is written here lasts until the next reading.</summary>
    public string CurrentServerLanguage { get => Pending.Noted("en"); set => Pending.Note(); }

    /// <summary>The stored translations are those of the current language.</summary>
    public bool ClientLanguageMatch => Pending.Noted(false);

    public string GetLocalizedText(string key) => GameRun.Current.Stage.Translate(key);

    public void ChangeLanguage(string newLanguage) => Pending.Note();

    /// <summary>"ChineseSimplified" is "zh-Hans".</summary>
    public string ConvertLanguageStringToServerLanguageKey(string language) => Pending.Noted("en");

    public string ConvertServerLanguageKeyToEngineLanguageKey(string serverKey) => Pending.Noted("en");
    public string ConvertServerLanguageKeyToCrowdinLanguageKey(string serverKey) => Pending.Noted("en");
    public string GetSupportedEngineLanguage(string languageKey) => Pending.Noted("en");
    public string GetSupportedServerLanguage(string languageKey) => Pending.Noted("en");

    /// <summary>The culture of a language, for its numbers.</summary>
    public string GetSupportedCountryCode(string languageKey) => Pending.Noted("en-US");

    public string GetCurrentCountryCode() => Pending.Noted("en-US");
    public string GetLocalizedLanguageName(string languageKey) => Pending.Noted("English");

    public void LoadTranslations(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadTranslations(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void ParseTranslations(string xml) => Pending.Note();
    public void ReadFromContainer(TranslationContainer container) => Pending.Note();
    public void ClearTranslations() => Pending.Note();
}
