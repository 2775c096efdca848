using System.Xml.Linq;
using Orvane.Model.Records.Server;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// The texts of the game's panels and messages. The regional edition
/// asks for them; all others read those that came with the game.
/// </summary>
internal static class TranslationAnswers
{
    private const string Language = "zh-China";

    [Serves("/assets/ChinaTapTap/Files/zh-China.xml", Root = "Translations", Anonymous = true)]
    private static Reply GetTranslations(World world)
    {
        XElement texts = XElement.Load(Path.Combine(world.Options.Content, "designs", $"{TableOf(world)}.xml"));
        return new(texts.Elements("Text").Select(static (text, index) => new OvTranslation
        {
            TranslationId = index + 1,
            TranslationType = TranslationType.Client,
            SentenceKey = text.Attribute("key")?.Value ?? "",
            LanguageKey = Language,
            TranslatedValue = text.Value,
        }));
    }

    /// <summary>Their texts come with the game, and there is nothing newer.</summary>
    [ServesTexts]
    private static Reply GetNewer() => new();

    /// <summary>Changes with the texts.</summary>
    public static int VersionOf(World world) => world.Tables.VersionOf(TableOf(world));

    /// <summary>Beside the folder of the tables. Until somebody has translated them, the English ones.</summary>
    private static string TableOf(World world) =>
        $"../texts/{(File.Exists(Path.Combine(world.Options.Content, "texts", $"{Language}.xml")) ? Language : "en")}";
}
