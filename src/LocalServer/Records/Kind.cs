using System.Collections.Concurrent;
using System.Collections.Frozen;
using System.Globalization;
using System.Reflection;
using Orvane.Model.Designs;

namespace Orvane.LocalServer;

/// <summary>How records of a class are filed: under the name of their element, each by its own id.</summary>
internal sealed class Kind
{
    private static readonly ConcurrentDictionary<Type, Kind> known = new();
    private static readonly FrozenSet<string> tables = DesignTableCatalog.Tables.Select(table => table.Table).ToFrozenSet();
    private readonly PropertyInfo id;

    private Kind(Type type)
    {
        Name = type.GetCustomAttribute<WireAttribute>()?.Name ?? type.Name;
        id = type.GetProperty(Name + "Id") ?? type.GetProperty("Id")
            ?? throw new InvalidOperationException($"{type.Name} has neither {Name}Id nor Id, so it can't be kept.");
    }

    public string Name { get; }

    /// <summary>These are rows of the game's tables, not what players own.</summary>
    public bool IsTable => tables.Contains(Name + "s");

    public static Kind Of(Type type) => known.GetOrAdd(type, static type => new(type));

    public long IdOf(OvObject record) => Convert.ToInt64(id.GetValue(record), CultureInfo.InvariantCulture);

    public void SetId(OvObject record, long value) =>
        id.SetValue(record, Convert.ChangeType(value, id.PropertyType, CultureInfo.InvariantCulture));
}
