/*
 * Turns a locale into a language name by its first part alone, except for Chinese, where the other
 * parts choose between two names.
 */
using System.Collections.Frozen;

namespace Orvane.Runtime;

/// <summary>Languages by their English names, as the game's settings know them.</summary>
public static class Languages
{
    public const string Unknown = "Unknown";

    /// <summary>
    /// Keys are matched exactly, in lower case; several may share a name, as nb, nn and no do.
    /// </summary>
    private static readonly FrozenDictionary<string, string> names = new Dictionary<string, string>
    {
        ["af"] = "Afrikaans", ["ar"] = "Arabic", ["be"] = "Belarusian", ["bg"] = "Bulgarian", ["bs"] = "SerboCroatian",
        ["ca"] = "Catalan", ["cs"] = "Czech", ["da"] = "Danish", ["de"] = "German", ["el"] = "Greek", ["en"] = "English",
        ["es"] = "Spanish", ["et"] = "Estonian", ["eu"] = "Basque", ["fi"] = "Finnish", ["fo"] = "Faroese", ["fr"] = "French",
        ["he"] = "Hebrew", ["hr"] = "SerboCroatian", ["hu"] = "Hungarian", ["id"] = "Indonesian", ["is"] = "Icelandic",
        ["it"] = "Italian", ["ja"] = "Japanese", ["ko"] = "Korean", ["lt"] = "Lithuanian", ["lv"] = "Latvian",
        ["nb"] = "Norwegian", ["nl"] = "Dutch", ["nn"] = "Norwegian", ["no"] = "Norwegian", ["pl"] = "Polish",
        ["pt"] = "Portuguese", ["ro"] = "Romanian", ["ru"] = "Russian", ["sk"] = "Slovak", ["sl"] = "Slovenian",
        ["sr"] = "SerboCroatian", ["sv"] = "Swedish", ["th"] = "Thai", ["tr"] = "Turkish", ["uk"] = "Ukrainian",
        ["vi"] = "Vietnamese",
    }.ToFrozenDictionary();

    private static readonly string[] traditionalChinese = ["Hant", "TW", "HK", "MO"];

    /// <summary>The language of a locale such as "pt-BR".</summary>
    public static string NameOf(string locale)
    {
        string[] parts = locale.Split('-');
        // Chinese is decided before the table, which has no entry for it: zh-Hant and zh-TW give
        // ChineseTraditional, zh-CN and a bare zh ChineseSimplified.
        if (parts[0] == "zh") return parts.Any(traditionalChinese.Contains) ? "ChineseTraditional" : "ChineseSimplified";
        // For pt-BR only pt is looked up. A code without an entry gives Unknown, and so does
        // pt_BR, since only a hyphen splits.
        return names.GetValueOrDefault(parts[0], Unknown);
    }
}
