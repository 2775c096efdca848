/*
 * Checks how a server language code becomes a culture code, given the languages set up first.
 */
namespace Orvane.Game.Tests.Engine.Config.Languages;

public sealed partial class LocalizationTests
{
    [Theory]
    [InlineData("fr", "fr-FR")]
    [InlineData("pt", "pt-BR")]
    [InlineData("zh-Hant", "en-US")]
    [InlineData("sv", "sv-SE")]
    [InlineData("en", "en-US")]
    public void A_language_with_texts_has_a_country(string server, string culture)
    {
        // zh-Hant does not match zh-CHT here, so it gets en-US.
        Benches.Speaking("fr", "pt", "zh-CHT", "sv");
        Assert.Equal(culture, Languages.GetSupportedCountryCode(server));
    }
}
