/*
 * Uses the query string as cache key, so equal queries share one.
 */
namespace Orvane.Model.Shared.Apis.Designs;

public abstract partial class DesignVersionsApi
{
    public string ToCacheKey() => ToQueryString();
}
