using System.Xml.Linq;

namespace Orvane.Headless;

/// <summary>What <see cref="Player.Ask"/> brings, for whoever looks at it.</summary>
public static class Replies
{
    /// <summary>Why the server has refused, in its own words; null when all went well.</summary>
    public static string? Refusal(this XElement reply) => (string?)reply.Attribute("errorMessage");
}
