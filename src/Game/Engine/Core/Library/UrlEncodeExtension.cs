/*
 * Turns an object into JSON nodes, walks them down to the leaves and stores each leaf under its
 * path, for a dictionary or a form body. Null members and empty lists leave no field.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvane.Game.Engine.Core.Library;

/// <summary>Flattens a record into the fields of a form: "crew[0].name".</summary>
public static class UrlEncodeExtension
{
    public static Dictionary<string, string>? ToKeyValue(this object? obj)
    {
        if (obj == null) return null;
        Dictionary<string, string> fields = [];
        // Naming the runtime type includes the members of a derived class, which the static type
        // object would not show.
        Add(obj as JsonNode ?? JsonSerializer.SerializeToNode(obj, obj.GetType(), Jsonable.Options), fields);
        return fields;
    }

    public static FormUrlEncodedContent ToFormData(this object? obj) => new(ToKeyValue(obj) ?? []);

    private static void Add(JsonNode? node, Dictionary<string, string> fields)
    {
        if (node is JsonObject record) foreach ((string _, JsonNode? member) in record) Add(member, fields);
        else if (node is JsonArray list) foreach (JsonNode? item in list) Add(item, fields);
        else if (node != null) fields.Add(node.GetPath().TrimStart('$').TrimStart('.'), node.ToString());
    }
}
