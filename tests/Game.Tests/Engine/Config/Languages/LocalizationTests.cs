/*
 * Checks which text a key turns into and which language the game speaks. The tests go through the
 * LocalizationManager singleton and the Translate extension, on a bench that xunit builds anew for
 * each test by making a new instance of the class. Parsed translations, the account's language
 * key, preferences, setting flags and the deployment are shared state which a test changes step by
 * step, so the order of its lines matters.
 */
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Tests.Engine.Config.Languages;

public sealed partial class LocalizationTests
{
    private readonly Bench bench = Benches.Shipped();
    private static LocalizationManager Languages => LocalizationManager.Instance;

    [Fact]
    public void A_text_comes_from_the_server_or_with_the_game_or_is_its_own_key()
    {
        Assert.Equal("d", "daysSymbol".Translate());
        Assert.Equal("Nobody translated this.", "Nobody translated this.".Translate());

        Languages.ParseTranslations("""
            <Translations>
              <Translation SentenceKey="daysSymbol" TranslatedValue="old"/>
              <Translation SentenceKey="daysSymbol" TranslatedValue=" Tage"/>
              <Translation SentenceKey="hoursSymbol" TranslatedValue=""/>
            </Translations>
            """);
        // Of two entries with the same key the later one wins, and its leading space is kept.
        Assert.Equal(" Tage", "daysSymbol".Translate());
        // An empty value does not blank the text: the key comes back instead.
        Assert.Equal("hoursSymbol", "hoursSymbol".Translate());
        Assert.Equal(" Tage", bench.Stage.Translate("daysSymbol"));

        Languages.ClearTranslations();
        // Clearing drops only what was parsed, so the text that ships with the game shows again.
        Assert.Equal("d", "daysSymbol".Translate());
        Assert.DoesNotContain(bench.Log, line => line.Level == LogLevel.Error);
    }

    /// <summary>
    /// The same key can read differently by number: 28 and 11 give days and hours, 0 and 11 drop
    /// the days, and 0 alone gives a sentence without a number. Whole numbers are grouped, so 1200
    /// reads 1,200.
    /// </summary>
    [Theory]
    [InlineData("剩余：{0}天{1}时", "28d 11h left", 28, 11)]
    [InlineData("剩余：{0}天{1}时", "11h left", 0, 11)]
    [InlineData("剩余：{0}天", "Less than an hour left", 0, 0)]
    [InlineData("Lv.{0} {1}", "Lv.1,200 3", 1200, 3)]
    public void A_text_may_have_a_pattern_for_a_whole_number(string key, string read, int first, int second) =>
        Assert.Equal(read, key.Translate(first, second));

    [Fact]
    public void A_translation_with_wrong_braces_gives_way_to_its_key()
    {
        Languages.ParseTranslations("""
            <Translations><Translation SentenceKey="Lv.{0} {1}" TranslatedValue="Stufe {0 {1}"/></Translations>
            """);
        // "{0 {1}" is no valid format, so the key serves as the format and still receives both
        // arguments.
        Assert.Equal("Lv.3 Mule", "Lv.{0} {1}".Translate(3, "Mule"));
    }

    [Theory]
    [InlineData("French", "fr", "fr", "fr")]
    [InlineData("Portuguese", "pt", "pt", "pt-PT")]
    [InlineData("ChineseTraditional", "zh-Hant", "zh-CHT", "zh-TW")]
    [InlineData("Swedish", "sv", "sv", "sv-SE")]
    [InlineData("Danish", "en", "en", "en")] // nobody has written its texts
    [InlineData("Klingon", "en", "en", "en")]
    public void A_language_with_texts_has_a_name_for_everybody(string device, string server, string shipped, string file)
    {
        // Danish is not among the languages given texts here, so it ends up as English just like
        // the unknown Klingon.
        Benches.Speaking("fr", "pt", "zh-CHT", "sv");
        Assert.Equal(server, Languages.ConvertLanguageStringToServerLanguageKey(device));
        Assert.Equal(shipped, Languages.GetSupportedEngineLanguage(server));
        Assert.Equal(file, Languages.ConvertServerLanguageKeyToCrowdinLanguageKey(server));
    }

    [Fact]
    public void The_players_choice_counts_before_their_account_and_that_before_their_device_unless_the_server_says_otherwise()
    {
        bench.Device.Locale = "de-DE";
        Assert.Equal("de", Languages.CurrentServerLanguage);

        My.User.LanguageKey = "fr";
        Assert.Equal("fr", Languages.CurrentServerLanguage);

        bench.Stage.Platform.Prefs.Set("LastServerLanguage", "ko");
        Assert.Equal("ko", Languages.CurrentServerLanguage);

        // "ko" and "fr" are both still set, so getting "de" again shows that the flag passes over
        // them to the device.
        SettingsManager.Instance.settings.Flags = (long)SettingFlags.ForceClientLanguageKey;
        Assert.Equal("de", Languages.CurrentServerLanguage);

        // The regional edition has one language, if somebody has written it down.
        Configuration.Deployment = new() { IsRegional = true };
        Assert.Equal("de", Languages.CurrentServerLanguage);
        Benches.Speaking("zh-CHS");
        Configuration.Deployment = new() { IsRegional = true };
        // Before zh-CHS had texts the regional edition left the choice at "de"; now it decides.
        Assert.Equal("zh-Hans", Languages.CurrentServerLanguage);
        Assert.Equal("zh-China", Languages.ConvertServerLanguageKeyToCrowdinLanguageKey("zh-Hans"));
    }
}
