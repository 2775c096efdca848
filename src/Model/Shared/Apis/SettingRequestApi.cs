/*
 * Carries a language key, "en" unless the caller sets another.
 */
namespace Orvane.Model.Shared.Apis;

public class SettingRequestApi : BaseRequestApi
{
    public string LanguageKey { get; set; } = "en";
}
