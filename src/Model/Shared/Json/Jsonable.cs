using System.Text.Json;
using System.Text.Json.Nodes;
using System.Xml.Linq;

namespace Orvane.Model.Shared.Json;

/// <summary>The base of what travels as JSON.</summary>
public abstract class Jsonable
{
    public virtual string ToJson() => JsonSerializer.Serialize(this, GetType(), GameJson.Options);

    /// <summary>A text that can't be read is a <see cref="JsonException"/>.</summary>
    public static T FromJson<T>(string text) =>
        JsonSerializer.Deserialize<T>(text, GameJson.Options) ?? throw new JsonException($"The text holds no {typeof(T).Name}.");

    /// <summary>Attributes become "@name", text beside them "#text", and elements that repeat an array.</summary>
    public static JsonObject XmlToJson(string xml)
    {
        XElement root = XElement.Parse(xml);
        return new JsonObject { [root.Name.LocalName] = ToNode(root) };
    }

    private static JsonNode? ToNode(XElement element)
    {
        if (!element.HasAttributes && !element.HasElements) return element.IsEmpty ? null : JsonValue.Create(element.Value);

        JsonObject node = new();
        foreach (XAttribute attribute in element.Attributes()) node["@" + attribute.Name.LocalName] = attribute.Value;
        foreach (IGrouping<string, XElement> same in element.Elements().GroupBy(child => child.Name.LocalName))
            node[same.Key] = same.Count() == 1 ? ToNode(same.First()) : new JsonArray([.. same.Select(ToNode)]);
        string text = string.Concat(element.Nodes().OfType<XText>().Select(part => part.Value));
        if (!string.IsNullOrWhiteSpace(text)) node["#text"] = text;
        return node;
    }
}
