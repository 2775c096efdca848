using System.Globalization;

namespace Orvane.Game.Adventure.Story;

/// <summary>A mission that is told, and how the player came to it.</summary>
/// <param name="MessageId">The message that brought it.</param>
/// <param name="IsSurprise">It came by surprise, and looks so.</param>
/// <param name="TestEventId">A developer plays only this event of it.</param>
public sealed record ToldMission(MissionDesign Design, int? MessageId = null, bool IsSurprise = false, int? TestEventId = null)
{
    /// <summary>Somebody at the door. Null for a message about anything else.</summary>
    public static ToldMission? Of(OvMessage call) =>
        call.MessageType == MessageType.Mission && int.TryParse(call.Argument, CultureInfo.InvariantCulture, out int id)
        && MissionManager.Instance.GetMissionDesignById(id) is { } design ? new(design, call.MessageId, IsSurprise: true) : null;
}
