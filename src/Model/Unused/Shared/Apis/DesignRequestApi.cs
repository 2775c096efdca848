/*
 * Adds a language key to a request, "en" until set otherwise.
 */
namespace Orvane.Model.Shared.Apis;

public class DesignRequestApi : BaseRequestApi
{
    public string LanguageKey { get; set; } = "en";
}
