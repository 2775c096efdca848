namespace Orvane.Model.Shared.Enums;

/// <summary>The two games of the league.</summary>
public enum ChinaLeagueGameType
{
    None = 0,
    LeagueGame = 1,
    BrawlGame = 2,
}
