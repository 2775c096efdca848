namespace Orvane.LocalServer;

/// <summary>
/// Marks the one method that answers for the texts of all languages in which the game can be had, by the names of their files.
/// </summary>
internal sealed class ServesTextsAttribute : ServesEachAttribute
{
    private static readonly string[] languages =
        ["af", "ar", "cs", "de", "en", "es-ES", "fr", "id", "it", "ja", "ko", "nl", "pl", "pt-PT", "ru", "sv-SE", "th",
            "tr", "vi", "zh-CN", "zh-TW"];

    /// <summary>Where games look: a server that others run is "Production", and the game's own has the other name.</summary>
    private static readonly string[] folders = ["Production", "ChinaTapTap"];

    public override IEnumerable<ServesAttribute> Marks =>
        from folder in folders
        from language in languages
        select new ServesAttribute($"/assets/{folder}/Files/{language}.xml") { Root = "Translations", Anonymous = true };
}
