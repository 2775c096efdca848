using System.Xml;

namespace Orvane.Game.Engine.Core.Library;

public static class XMLHandler
{
    /// <summary>The first record with that element in a larger text; null without one.</summary>
    public static T? DeserializeXML<T>(string xmlText, string xmlTag) where T : OvObject, new()
    {
        using XmlReader reader = XmlReader.Create(new StringReader(xmlText));
        return reader.ReadToFollowing(xmlTag) ? OvObject.Deserialize<T>(reader.ReadOuterXml()) : null;
    }
}
