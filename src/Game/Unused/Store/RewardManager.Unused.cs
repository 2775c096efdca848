/*
 * Passes the loading, parsing and lookup of reward designs on to the table, and answers questions
 * about season rewards. CanCollect decides row by row what can be collected, from the active
 * season, the player's points and their premium pass. Without an active season that list is empty.
 */
using Orvane.Game.SeasonPass;

namespace Orvane.Game.Store;

public sealed partial class RewardManager
{
    public void LoadRewardDesigns(Action<Outcome>? handler) => table.Load(handler);
    public void DownloadRewardDesigns(Action<Outcome>? handler) => table.Download(handler);
    public void ParseRewardDesigns(string xml) => table.Parse(xml);
    public void ParseRewardDesign(string xml) => table.ParseRow(xml);

    public RewardDesign? GetRewardDesignById(int id) => table.Find(id);
    public int SeasonRewardCount(int seasonDesignId) => GetAllRewardDesignsForSeason(seasonDesignId).Count;

    /// <summary>What the player can collect now.</summary>
    public List<RewardDesign> GetCurrentCollectableRewardDesignsForActiveSeason() =>
        SeasonManager.Instance is { CurrentActiveSeasonDesign: { } season, Points: var points, HasPremiumPass: var isPremium }
            ? table.Rows.FindAll(reward => CanCollect(reward, season, points, isPremium)) : [];
}
