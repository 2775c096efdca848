using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Rewards of tasks and of long-term goals, each once.</summary>
internal static class TaskAnswers
{
    [Serves("/TaskService/CollectTaskCompletion")]
    private static Reply Collect(Player player, int taskDesignId)
    {
        TaskDesign design = player.World.Get<TaskDesign>(taskDesignId);
        OvTask task = TaskBook.Of(player).Find(task => task.TaskDesignId == taskDesignId) ?? throw new Refusal(World.Missing);
        if (task.Collected) throw new Refusal("You have collected this reward already.");
        int reached = design.TaskCategory switch
        {
            TaskCategory.Global => GlobalTasks.ProgressOf(player.World, design),
            TaskCategory.Fleet => FleetTasks.Of(player).Find(shared => shared.TaskDesignId == taskDesignId)?.ProgressValue ?? 0,
            _ => task.ProgressValue,
        };
        if (!task.CanCollect(reached))
            throw new Refusal(design.IsDone(reached) ? "This reward has expired." : "This task isn't done yet.");
        task.Collected = true;
        player.Save(task);
        // The game has asked whether what is too much for a store may be lost.
        OvShip ship = player.Ship;
        return ReplyWithRewards(player, [.. design.RewardItems.Select(reward =>
            new OvResourceGroup(reward) { quantity = reward.quantity - StoreRooms.Lost(ship, reward) })]);
    }

    /// <summary>Something was reached that the game has seen first. What else was by then comes along.</summary>
    [Serves("/AchievementService/CheckAchievement", Root = "SyncAchievement", Checksum = "accessToken achievementId clientDateTime key")]
    private static Reply Check(Player player, int achievementId)
    {
        List<OvAchievement> all = Goals.Of(player);
        OvAchievement asked = player.Get<OvAchievement>(achievementId);
        return new(all.Where(goal => goal.AchievementId == asked.AchievementId || !goal.Collected));
    }

    /// <summary>The next step of the chain comes along.</summary>
    [Serves("/AchievementService/CollectAchievement")]
    private static Reply CollectAchievement(Player player, string achievementKey)
    {
        AchievementDesign design = player.World.Tables.All<AchievementDesign>()
            .FirstOrDefault(goal => goal.AchievementKey == achievementKey) ?? throw new Refusal(World.Missing);
        OvAchievement own = Goals.Of(player).Find(own => own.AchievementDesignId == design.AchievementDesignId)
            ?? throw new Refusal("You aren't that far yet.");
        if (own.Collected) throw new Refusal("You have collected this reward already.");
        if (!own.CanCollect()) throw new Refusal("You aren't that far yet.");
        own.Collected = true;
        player.Save(own);
        Reply reply = ReplyWithRewards(player, design.RewardStringParsed);
        return reply.With(Goals.Of(player).Where(goal => goal == own || !goal.Collected));
    }

    private static Reply ReplyWithRewards(Player player, IEnumerable<OvResourceGroup> rewards) =>
        Reply.Of(player, player.ReceiveAll(rewards, Rest.Refused));
}
