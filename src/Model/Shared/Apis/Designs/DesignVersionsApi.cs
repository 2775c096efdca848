using System.Reflection;
using System.Text.Json.Serialization;
using Orvane.Model.Designs;

namespace Orvane.Model.Shared.Apis.Designs;

/// <summary>A query for many tables at once. Each integer property is the version that is asked for; 0 leaves the table out.</summary>
public abstract partial class DesignVersionsApi : SettingRequestApi
{
    /// <summary>The tables that can be asked for, in the order of the query.</summary>
    [JsonIgnore]
    public IEnumerable<DesignTableEntry> Tables => Fields.Select(TableOf).OfType<DesignTableEntry>();

    /// <summary>The versions in the order of their declaration, which is that of the query.</summary>
    protected IEnumerable<(string Table, int Version)> Versions => Fields.Select(version => (version.Name, (int)version.GetValue(this)!));

    protected virtual IEnumerable<(string Table, int Version)> Asked => Versions;

    private IEnumerable<PropertyInfo> Fields =>
        GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
            .OrderBy(property => property.MetadataToken);

    public void SetVersions(Func<DesignTableEntry, int> versionOf)
    {
        foreach (PropertyInfo field in Fields)
            if (TableOf(field) is { } table) field.SetValue(this, versionOf(table));
    }

    public string ToQueryString() =>
        $"?LanguageKey={Uri.EscapeDataString(LanguageKey)}{string.Concat(Asked.Select(asked => $"&{asked.Table}={asked.Version}"))}";

    /// <summary>Below 1, there is nothing to ask for.</summary>
    public int GetVersionTotal() => Versions.Sum(version => version.Version);

    /// <summary>
    /// "ListAllShipDesignVersion" and "ListFileVersion" ask for the
    /// tables of ShipDesignVersion and FileVersion. Assets have none.
    /// </summary>
    private static DesignTableEntry? TableOf(PropertyInfo field)
    {
        string version = field.Name["List".Length..];
        return DesignTableCatalog.Tables.FirstOrDefault(table => table.Version == version || "All" + table.Version == version);
    }
}
