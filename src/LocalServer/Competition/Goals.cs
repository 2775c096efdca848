using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>How far players are with the goals that lead through the game. In each chain one step comes after the other.</summary>
internal static class Goals
{
    /// <summary>All that the player has collected, and the step that each chain is at. What was reached once stays reached.</summary>
    public static List<OvAchievement> Of(Player player)
    {
        if (player.ShipIfAny == null || player.IsStarbase) return [];
        using Player.Scope rules = player.Rules();
        OvUser user = player.Get<OvUser>();
        Dictionary<int, OvAchievement> held = player.All<OvAchievement>().DistinctBy(static own => own.AchievementDesignId)
            .ToDictionary(static own => own.AchievementDesignId);
        foreach (AchievementDesign goal in player.World.Tables.All<AchievementDesign>())
        {
            if (goal.ParentAchievementDesignId != 0 && held.GetValueOrDefault(goal.ParentAchievementDesignId) is not { Collected: true })
                continue;
            OvAchievement own = held.GetValueOrDefault(goal.AchievementDesignId)
                ?? new() { AchievementDesignId = goal.AchievementDesignId, UserId = player.Id };
            if (own.Collected) continue;
            int reached = Math.Max(own.ProgressValue, Math.Max(goal.ReachedNow(), ReachedBefore(goal, user)));
            if (own.AchievementId != 0 && reached == own.ProgressValue) continue;
            own.ProgressValue = reached;
            held[goal.AchievementDesignId] = player.Save(own);
        }
        return [.. held.Values];
    }

    /// <summary>Trophies may be lost again before a step asks for them, and each fleet counts its gifts anew.</summary>
    private static int ReachedBefore(AchievementDesign goal, OvUser user) => goal.AchievementType switch
    {
        AchievementType.League => user.HighestTrophy,
        AchievementType.SupplyDonation => user.TotalSupplyDonation,
        _ => 0,
    };
}
