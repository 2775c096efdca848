/*
 * Maps one language between the names that different sides use for it. A device's name leads
 * through serverLanguageKeys to the server's key, and that key leads through ByKey to the codes
 * for texts, files and numbers: "Portuguese" gives "pt", which gives the texts "pt", the file
 * "pt-PT" and the culture "pt-BR". The same server key finds, in localizedLanguageText, the name
 * to show, which is itself still to be translated. LocalizationManager falls back to English for a
 * key that a table lacks. The tables are frozen once built, so threads can read them without a
 * lock.
 */
using System.Collections.Frozen;

namespace Orvane.Game.Engine.Config.Languages;

/// <summary>What the languages are called by the device, the server, the shipped texts, the translation files and the cultures.</summary>
internal static class ServerLanguages
{
    /// <summary>
    /// Find and GetLocalizedLanguageName index their tables with this key to get the fallback, and
    /// do so even when the wanted language is there. Without an "en" entry in ByKey or
    /// localizedLanguageText, each such lookup would throw.
    /// </summary>
    public const string English = "en";

    /// <summary>The language's code among the shipped texts, its key in translation files, and the culture of its numbers.</summary>
    public readonly record struct Codes(string Text, string File, string? Culture);

    /// <summary>
    /// Keys are compared exactly, so "zh-hans" isn't found and is read as English. A key written
    /// twice here would raise no error; the later entry would win. The columns must not be mixed
    /// up: "zh-CN" is the file of "zh-Hans" but the text code of "zh-China". Several keys may share
    /// codes, as "pt" and "pt-PT" do, which differ only in the culture. A language counts as
    /// shipped only if the game has texts under its Text code, so an entry alone doesn't offer it.
    /// </summary>
    public static FrozenDictionary<string, Codes> ByKey { get; } = new Dictionary<string, Codes>
    {
        ["af"] = new("af", "af", "af-ZA"),
        ["ar"] = new("ar", "ar", "ar-SA"),
        ["eu"] = new("eu", "eu", "eu-ES"),
        ["be"] = new("be", "be", "be-BY"),
        ["bg"] = new("bg", "bg", "bg-BG"),
        ["ca"] = new("ca", "ca", "ca-ES"),
        ["zh-Hans"] = new("zh-CHS", "zh-CN", "zh-CN"),
        ["zh-Hant"] = new("zh-CHT", "zh-TW", "zh-TW"),
        ["zh-China"] = new("zh-CN", "zh-China", null),
        ["cs"] = new("cs", "cs", "cs-CZ"),
        ["da"] = new("da", "da", "da-DK"),
        ["nl"] = new("nl", "nl", "nl-NL"),
        ["en"] = new("en", "en", "en-US"),
        ["et"] = new("et", "et", "et-EE"),
        ["fo"] = new("fo", "fo", "fo-FO"),
        ["fi"] = new("fi", "fi", "fi-FI"),
        ["fr"] = new("fr", "fr", "fr-FR"),
        ["de"] = new("de", "de", "de-DE"),
        ["el"] = new("el", "el", "el-GR"),
        ["he"] = new("he", "he", "he-IL"),
        ["hu"] = new("hu", "hu", "hu-HU"),
        ["is"] = new("is", "is", "is-IS"),
        ["id"] = new("id", "id", "id-ID"),
        ["it"] = new("it", "it", "it-IT"),
        ["ja"] = new("ja", "ja", "ja-JP"),
        ["ko"] = new("ko", "ko", "ko-KR"),
        ["lv"] = new("lv", "lv", "lv-LV"),
        ["lt"] = new("lt", "lt", "lt-LT"),
        ["no"] = new("no", "no", "nn-NO"),
        ["pl"] = new("pl", "pl", "pl-PL"),
        ["pt"] = new("pt", "pt-PT", "pt-BR"),
        ["pt-PT"] = new("pt", "pt-PT", "pt-PT"),
        ["ro"] = new("ro", "ro", "ro-RO"),
        ["ru"] = new("ru", "ru", "ru-RU"),
        ["sr"] = new("sr", "sr", "sr-Cyrl-CS"),
        ["sk"] = new("sk", "sk", "sk-SK"),
        ["sl"] = new("sl", "sl", "sl-SI"),
        ["es"] = new("es", "es-ES", "es-ES"),
        ["es-ES"] = new("es", "es-ES", "es-ES"),
        ["sv"] = new("sv", "sv-SE", "sv-SE"),
        ["sv-SE"] = new("sv", "sv-SE", "sv-SE"),
        ["th"] = new("th", "th", "th-TH"),
        ["tr"] = new("tr", "tr", "tr-TR"),
        ["uk"] = new("uk", "uk", "uk-UA"),
        ["vi"] = new("vi", "vi", "vi-VN"),
    }.ToFrozenDictionary();

    /// <summary>The server's key by the name that the device has for the language.</summary>
    public static FrozenDictionary<string, string> serverLanguageKeys { get; } = new Dictionary<string, string>
    {
        [""] = "en", ["Afrikaans"] = "af", ["Arabic"] = "ar", ["Basque"] = "eu", ["Belarusian"] = "be", ["Bulgarian"] = "bg",
        ["Catalan"] = "ca", ["Chinese"] = "zh-Hans", ["ChineseSimplified"] = "zh-Hans",
        ["ChineseTraditional"] = "zh-Hant", ["Czech"] = "cs", ["Danish"] = "da", ["Dutch"] = "nl", ["English"] = "en", ["Estonian"] = "et",
        ["Faroese"] = "fo", ["Finnish"] = "fi", ["French"] = "fr", ["German"] = "de", ["Greek"] = "el", ["Hebrew"] = "he",
        ["Hungarian"] = "hu", ["Icelandic"] = "is", ["Indonesian"] = "id", ["Italian"] = "it", ["Japanese"] = "ja", ["Korean"] = "ko",
        ["Latvian"] = "lv", ["Lithuanian"] = "lt", ["Norwegian"] = "no", ["Polish"] = "pl", ["Portuguese"] = "pt", ["Romanian"] = "ro",
        ["Russian"] = "ru", ["SerboCroatian"] = "sr", ["Slovak"] = "sk", ["Slovenian"] = "sl", ["Spanish"] = "es", ["Swedish"] = "sv",
        ["Thai"] = "th", ["Turkish"] = "tr", ["Ukrainian"] = "uk", ["Vietnamese"] = "vi", ["Unknown"] = "en",
    }.ToFrozenDictionary();

    /// <summary>What the player reads in a list of languages, as a key of the text table.</summary>
    public static FrozenDictionary<string, string> localizedLanguageText { get; } = new Dictionary<string, string>
    {
        [""] = "English", ["en"] = "English", ["zh-China"] = "Chinese(Simp.)", ["zh-Hans"] = "Chinese(Simp.)",
        ["zh-Hant"] = "Chinese(Trad.)", ["ar"] = "Arabic", ["af"] = "Afrikaans", ["cs"] = "Czech", ["nl"] = "Dutch", ["fr"] = "French",
        ["de"] = "German", ["id"] = "Indonesian", ["it"] = "Italian", ["ja"] = "Japanese", ["ko"] = "Korean", ["pt"] = "Portuguese",
        ["pl"] = "Polish", ["ru"] = "Russian", ["es"] = "Spanish", ["sv"] = "Swedish", ["th"] = "Thai", ["tr"] = "Turkish",
        ["vi"] = "Vietnamese",
    }.ToFrozenDictionary();
}
