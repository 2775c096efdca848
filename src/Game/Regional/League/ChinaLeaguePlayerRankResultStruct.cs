namespace Orvane.Game.Regional.League;

/// <summary>One side of a battle for a place in the ranks. The winner also has the place that was won.</summary>
public readonly record struct ChinaLeaguePlayerRankResultStruct(string playerName, int rankNumber, bool playerWon, int defenderRanking);
