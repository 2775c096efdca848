/*
 * Gives the country code that belongs to the current server language.
 */
namespace Orvane.Game.Engine.Config.Languages;

public sealed partial class LocalizationManager
{
    public string GetCurrentCountryCode() => GetSupportedCountryCode(CurrentServerLanguage);
}
