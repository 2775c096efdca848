namespace Orvane.Game.Regional.League.Arena;

/// <summary>Who has won honor in an arena.</summary>
internal static class ArenaHonors
{
    /// <summary>The winners of an arena, the best first.</summary>
    public static List<ChinaAreaHonorInfoDesign> Of(int arena) =>
        [.. (ChinaLeagueManager.Instance.ChinaLeagueRankInfo?.AreaHonorInfos ?? []).Where(line => line.Area == arena)
            .OrderBy(static line => line.AreaRanking)];
}
