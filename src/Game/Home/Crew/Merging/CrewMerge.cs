namespace Orvane.Game.Home.Crew.Merging;

/// <summary>A crew member who has learned from a copy of themselves, who retires.</summary>
public sealed record CrewMerge(OvCharacter consumingCharacter, OvCharacter consumedCharacter);
