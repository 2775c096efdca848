using System.Text.Json.Serialization.Metadata;
using Orvane.Model.Designs.Metadata;

namespace Orvane.Model.Shared.Json;

/// <summary>A record that travels as JSON holds what its XML would hold, under the same names.</summary>
internal static class RecordJson
{
    public static void KeepMarked(JsonTypeInfo type)
    {
        if (!type.Type.IsSubclassOf(typeof(OvObject))) return;
        for (int i = type.Properties.Count - 1; i >= 0; i--)
        {
            JsonPropertyInfo property = type.Properties[i];
            if (property.AttributeProvider?.GetCustomAttributes(typeof(WireAttribute), true) is [WireAttribute mark])
                property.Name = mark.Name ?? property.Name;
            else type.Properties.RemoveAt(i);
        }
    }

    /// <summary>Senders write null for what they don't have; the object keeps its own.</summary>
    public static void PassNulls(JsonTypeInfo type)
    {
        foreach (JsonPropertyInfo property in type.Properties)
        {
            if (property.PropertyType.IsValueType || property.IsSetNullable || property.Set is not { } set) continue;
            property.Set = (record, value) =>
            {
                if (value != null) set(record, value);
            };
        }
    }

    /// <summary>Metadata holds the ids of designs; the designs themselves are found, not written.</summary>
    public static void DropLinks(JsonTypeInfo type)
    {
        if (!type.Type.IsSubclassOf(typeof(OvJsonObject))) return;
        for (int i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i] is { Set: null } property && property.PropertyType.IsSubclassOf(typeof(OvObject)))
                type.Properties.RemoveAt(i);
    }
}
