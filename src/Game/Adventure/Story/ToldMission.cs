namespace Orvane.Game.Adventure.Story;

/// <summary>A mission that is told, and how the player came to it.</summary>
/// <param name="MessageId">The message that brought it.</param>
/// <param name="IsSurprise">It came by surprise, and looks so.</param>
/// <param name="TestEventId">A developer plays only this event of it.</param>
public sealed record ToldMission(MissionDesign Design, int? MessageId = null, bool IsSurprise = false, int? TestEventId = null);
