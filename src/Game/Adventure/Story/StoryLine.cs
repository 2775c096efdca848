using System.Globalization;

namespace Orvane.Game.Adventure.Story;

/// <summary>One text of a story: "[portrait]Somebody: What they say." Portrait and speaker can be missing.</summary>
public sealed record StoryLine(string Portrait, string Speaker, string Words)
{
    private const string Captain = "userprofile", PlaceOfName = "[username]";

    /// <param name="playerName">Put in at the end: it may look like a portrait or a speaker.</param>
    public static StoryLine Parse(string text, string playerName)
    {
        string[] parts =
            MissionManager.SeparateSpecialCaseFromStoryText(text.Replace(PlaceOfName, "\0", StringComparison.OrdinalIgnoreCase));
        string portrait = parts.Length > 1 ? parts[0] : "";
        // Of more colons, the last one begins what is said.
        string[] pieces = parts[^1].Contains(": ", StringComparison.Ordinal) ? parts[^1].Split(':') : [parts[^1]];
        return new(portrait, pieces.Length > 1 ? Named(pieces[0]) : "", Named(pieces[^1].TrimStart()));

        string Named(string piece) => piece.Replace("\0", playerName);
    }

    public SpriteDesign? Picture =>
        Portrait.Equals(Captain, StringComparison.OrdinalIgnoreCase) ? My.ShipIfAny?.PlayerOvCharacter?.ProfileSprite
        : int.TryParse(Portrait, CultureInfo.InvariantCulture, out int id) ? SpriteManager.Instance.GetSpriteById(id)
        : SpriteManager.GetSpriteByKey(Portrait);
}
