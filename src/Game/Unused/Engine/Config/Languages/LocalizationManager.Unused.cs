using static Orvane.Game.Engine.Config.Languages.ServerLanguages;

namespace Orvane.Game.Engine.Config.Languages;

public sealed partial class LocalizationManager
{
    private const string StandardCulture = "en-US";

    public string GetCurrentCountryCode() => GetSupportedCountryCode(CurrentServerLanguage);

    /// <summary>The culture of a language, for its numbers.</summary>
    public string GetSupportedCountryCode(string languageKey)
    {
        // Asked for by the shipped texts' code, so a language whose code is no key of the server counts as English.
        string code = Find(languageKey).Text;
        return Stage.Texts.Has(code) && ByKey.TryGetValue(code, out Codes codes) ? codes.Culture ?? StandardCulture : StandardCulture;
    }
}
