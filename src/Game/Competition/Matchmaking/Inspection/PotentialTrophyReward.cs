namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>What there is to win against what there is to lose. Players read the names.</summary>
public enum PotentialTrophyReward { EVEN, LOWER, HIGHER }
