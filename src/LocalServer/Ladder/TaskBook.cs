using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What players are asked to do at present, and how far they are. Whoever answers a request that somebody may be asked for says so:
/// <code>TaskBook.Count(player, ObjectiveType.UpgradeRooms);</code>
/// </summary>
internal static class TaskBook
{
    /// <summary>All tasks of the player. Those of a new day or week begin; what was reached before can still be collected.</summary>
    public static List<OvTask> Of(Player player)
    {
        // Their crews have tasks of their own.
        if (player.IsStarbase) return [];
        Dictionary<int, OvTask> held = player.All<OvTask>().DistinctBy(static task => task.TaskDesignId).ToDictionary(static task => task.TaskDesignId);
        foreach (TaskDesign design in player.World.Tables.All<TaskDesign>().Where(design => IsOpen(design, player.Now)))
        {
            OvTask task = held.GetValueOrDefault(design.TaskDesignId) ?? new() { TaskDesignId = design.TaskDesignId, UserId = player.Id };
            bool waits = !task.Collected && task.ProgressValue >= design.ObjectiveAmount;
            if (task.TaskId != 0 && (waits || player.Find<TaskRound>(task.TaskId)?.Begin >= design.AvailableFrom)) continue;
            task.ProgressValue = 0;
            task.Collected = false;
            player.Save(task);
            player.Save(new TaskRound { TaskRoundId = task.TaskId, Begin = design.AvailableFrom });
        }
        return player.All<OvTask>();
    }

    /// <summary>The player has done something, or so much of it.</summary>
    public static void Count(Player player, ObjectiveType deed, int amount = 1)
    {
        if (!HasTasks(player)) return;
        Change(player, deed, progress => progress + amount);
        FleetTasks.Count(player, deed, amount);
    }

    /// <summary>After a fight against another captain. One defeat ends a row of wins.</summary>
    public static void CountBattle(Player player, bool isWon)
    {
        if (isWon) Count(player, ObjectiveType.WinPVPBattles);
        if (HasTasks(player)) Change(player, ObjectiveType.WinPVPBattlesInARow, progress => isWon ? progress + 1 : 0);
    }

    /// <summary>In the league's games nothing is earned, and made-up captains have no tasks.</summary>
    private static bool HasTasks(Player player) => player.League == 0 && player.Find<OvUser>(player.Id) != null;

    private static void Change(Player player, ObjectiveType deed, Func<int, int> change)
    {
        foreach (OvTask task in Of(player))
        {
            if (task.Collected || player.World.Tables.Find<TaskDesign>(task.TaskDesignId) is not { } design || design.ObjectiveType != deed || !IsOpen(design, player.Now)) continue;
            if (task.ProgressValue >= design.ObjectiveAmount) continue;
            int progress = Math.Clamp(change(task.ProgressValue), 0, design.ObjectiveAmount);
            if (progress == task.ProgressValue) continue;
            task.ProgressValue = progress;
            player.Save(task);
        }
    }

    /// <summary>The season's tasks belong to its pass.</summary>
    private static bool IsOpen(TaskDesign design, DateTime now) => design is { IsBattlePassTask: false, IsThemeType: false } && design.AvailableFrom <= now && now < design.AvailableTo;
}
