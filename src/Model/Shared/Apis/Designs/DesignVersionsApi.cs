using System.Reflection;

namespace Orvane.Model.Shared.Apis.Designs;

/// <summary>A query for many tables at once. Each integer property is the version that is asked for; 0 leaves the table out.</summary>
public abstract class DesignVersionsApi : SettingRequestApi
{
    /// <summary>In the order of their declaration, which is that of the query.</summary>
    protected IEnumerable<(string Table, int Version)> Versions =>
        from property in GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
        orderby property.MetadataToken
        select (property.Name, (int)property.GetValue(this)!);

    protected virtual IEnumerable<(string Table, int Version)> Asked => Versions;

    public string ToQueryString() =>
        $"?LanguageKey={Uri.EscapeDataString(LanguageKey)}{string.Concat(Asked.Select(asked => $"&{asked.Table}={asked.Version}"))}";

    public string ToCacheKey() => ToQueryString();

    /// <summary>Below 1, there is nothing to ask for.</summary>
    public int GetVersionTotal() => Versions.Sum(version => version.Version);
}
