using System.Text.Json.Serialization.Metadata;

namespace Orvane.Model.Shared.Json;

/// <summary>A record that travels as JSON holds what its XML would hold, under the same names.</summary>
internal static class RecordJson
{
    public static void KeepMarked(JsonTypeInfo type)
    {
        if (!type.Type.IsSubclassOf(typeof(OvObject))) return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var property = type.Properties[i];
            if (property.AttributeProvider?.GetCustomAttributes(typeof(WireAttribute), true) is [WireAttribute mark]) property.Name = mark.Name ?? property.Name;
            else type.Properties.RemoveAt(i);
        }
    }
}
