using System.Xml.Linq;
using System.Xml;
using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Battle.Simulation;

/// <summary>A battle's commands as its record keeps them.</summary>
internal static class StoredCommands
{
    /// <summary>In the order in which they were given. A text that can't be read is refused whole: with half of its commands the battle would be another one.</summary>
    public static List<OvCommand> Read(string? text)
    {
        if (string.IsNullOrEmpty(text)) return [];
        try
        {
            return [.. XElement.Parse(text).DescendantsAndSelf("Command").Select(static element => OvObject.Deserialize<OvCommand>(element.ToString())).OfType<OvCommand>()];
        }
        catch (XmlException error)
        {
            throw new InvalidDataException("The commands of the battle can't be read.", error);
        }
    }
}
