namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Whether the server has taken a crew member's new tags.</summary>
public sealed class CharacterUpdateTagFlagResult : RegionalReply;
