using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules.Competition;

namespace Orvane.LocalServer;

/// <summary>How far players are with the goals that lead through the game. In each chain one step comes after the other.</summary>
internal static class Goals
{
    /// <summary>All that the player has collected, and the step that each chain is at. What was reached once stays reached.</summary>
    public static List<OvAchievement> Of(Player player)
    {
        if (player.ShipIfAny == null || player.IsStarbase) return [];
        using Player.Scope rules = player.Rules();
        Dictionary<int, OvAchievement> held = player.All<OvAchievement>().DistinctBy(static own => own.AchievementDesignId)
            .ToDictionary(static own => own.AchievementDesignId);
        foreach (AchievementDesign goal in player.World.Tables.All<AchievementDesign>())
        {
            if (goal.ParentAchievementDesignId != 0 && held.GetValueOrDefault(goal.ParentAchievementDesignId) is not { Collected: true })
                continue;
            OvAchievement own = held.GetValueOrDefault(goal.AchievementDesignId)
                ?? new() { AchievementDesignId = goal.AchievementDesignId, UserId = player.Id };
            if (own.Collected) continue;
            int reached = Math.Max(own.ProgressValue, goal.ReachedNow());
            if (own.AchievementId != 0 && reached == own.ProgressValue) continue;
            own.ProgressValue = reached;
            held[goal.AchievementDesignId] = player.Save(own);
        }
        return [.. held.Values];
    }
}
