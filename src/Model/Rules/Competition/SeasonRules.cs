using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;

namespace Orvane.Model.Rules.Competition;

/// <summary>What game and server agree on about seasons.</summary>
public static class SeasonRules
{
    /// <summary>How often all tasks of a day can be exchanged together.</summary>
    public const int MostRerollsOfAll = 3;

    /// <summary>Whoever has done as many has done the day's.</summary>
    public const int TasksOfDay = 3;

    /// <summary>The season that runs; of several, the one that began first.</summary>
    public static SeasonDesign? Active(this IReadOnlyList<SeasonDesign> seasons, DateTime now)
    {
        SeasonDesign? active = null;
        // By index, as enumerators would count: it is asked in each frame.
        for (int i = 0; i < seasons.Count; i++)
        {
            SeasonDesign season = seasons[i];
            if (season.FromDate < now && now < season.EndDate && (active == null || season.FromDate < active.FromDate)) active = season;
        }
        return active;
    }

    /// <summary>What it costs to exchange all of the day's tasks, in ridudiv. Those that are done already cost nothing.</summary>
    public static int PriceOfRerollingAll(this Setting setting, int completed) =>
        Math.Max(0, setting.TaskRerollMaxCount - completed) * setting.TaskRerollCost;

    /// <summary>The price of the points that somebody lacks to the next tier, in ridudiv.</summary>
    public static int PriceOfRush(this Setting setting, int missing) => missing * setting.RushTierCost;

    /// <summary>The rewards of a season, of both lanes, in the order in which points reach them.</summary>
    public static IEnumerable<RewardDesign> OnTrack(this IEnumerable<RewardDesign> rewards, int seasonDesignId) =>
        rewards.Where(reward => reward.IsOnTrack(seasonDesignId)).OrderBy(static reward => reward.BattlePassTierIndex);

    public static bool IsOnTrack(this RewardDesign reward, int seasonDesignId) =>
        reward.SeasonDesignId == seasonDesignId && reward.IsBattlePassReward;
}
