namespace Orvane.Game.Adventure;

/// <summary>Where a choice in a mission leads: to a fight, to the next event, or to a vote of the fleet.</summary>
public sealed record MissionStep(OvBattle? Battle, OvMissionEvent? Event, List<VoteResult>? VoteResults, Vote? PlayerVote);
