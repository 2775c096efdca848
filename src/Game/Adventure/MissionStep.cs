namespace Orvane.Game.Adventure;

/// <summary>
/// What the server says to a choice in a mission: the battle that belongs to it, the event that follows, and how a vote stands.
/// </summary>
public sealed record MissionStep(OvBattle? Battle, OvMissionEvent? Event, List<VoteResult> VoteResults, Vote? PlayerVote);
