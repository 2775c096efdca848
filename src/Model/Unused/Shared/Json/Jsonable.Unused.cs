/*
 * Turns XML into a JSON tree, from the root down through ToNode, under local names without their
 * namespaces.
 */
using System.Text.Json.Nodes;
using System.Xml.Linq;

namespace Orvane.Model.Shared.Json;

public abstract partial class Jsonable
{
    /// <summary>Attributes become "@name", text beside them "#text", and elements that repeat an array.</summary>
    public static JsonObject XmlToJson(string xml)
    {
        XElement root = XElement.Parse(xml);
        return new JsonObject { [root.Name.LocalName] = ToNode(root) };
    }

    private static JsonNode? ToNode(XElement element)
    {
        // A self-closed element becomes null, one with an end tag but no content an empty string.
        if (!element.HasAttributes && !element.HasElements) return element.IsEmpty ? null : JsonValue.Create(element.Value);

        JsonObject node = new();
        foreach (XAttribute attribute in element.Attributes()) node["@" + attribute.Name.LocalName] = attribute.Value;
        // Grouping gathers repeats even when other elements stand between them.
        foreach (IGrouping<string, XElement> same in element.Elements().GroupBy(child => child.Name.LocalName))
            node[same.Key] = same.Count() == 1 ? ToNode(same.First()) : new JsonArray([.. same.Select(ToNode)]);
        // Joins the text around child elements; mere indentation is then left out.
        string text = string.Concat(element.Nodes().OfType<XText>().Select(part => part.Value));
        if (!string.IsNullOrWhiteSpace(text)) node["#text"] = text;
        return node;
    }
}
