namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>How full a victory makes the stores. Players read the names.</summary>
public enum PotentialResourceReward { BARREN, POOR, MEDIUM, WEALTHY, JACKPOT }
