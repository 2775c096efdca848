namespace Orvane.LocalServer;

/// <summary>
/// Marks the one method that answers for the texts of all languages in which the game can be had, by the names of their files.
/// </summary>
internal sealed class ServesTextsAttribute : ServesEachAttribute
{
    private static readonly string[] languages =
        ["af", "ar", "cs", "de", "en", "es-ES", "fr", "id", "it", "ja", "ko", "nl", "pl", "pt-PT", "ru", "sv-SE", "th",
            "tr", "vi", "zh-CN", "zh-TW"];

    public override IEnumerable<ServesAttribute> Marks =>
        languages.Select(static language =>
            new ServesAttribute($"/assets/Production/Files/{language}.xml") { Root = "Translations", Anonymous = true });
}
