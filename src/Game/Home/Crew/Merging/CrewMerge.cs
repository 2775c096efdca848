namespace Orvane.Game.Home.Crew.Merging;

/// <summary>Two who meet on the stage: a member and the copy that they learn from, or two veterans who leave together.</summary>
public sealed record CrewMerge(OvCharacter consumingCharacter, OvCharacter consumedCharacter);
